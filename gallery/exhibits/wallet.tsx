/*
 * Draws the wallet's deposit and withdrawal widgets from a few fixed records. The records build on
 * one another by spreading: the confirmed deposit extends the pending one, and the receipt extends
 * the confirmed one, so a change to the first reaches the others unless they override it. The
 * handlers do nothing, so a press leaves the data as it was. Variants of a state are made inline,
 * by overriding single fields where a widget is drawn.
 */
import { maskedAmount } from '@/domain/money';
import { defaults } from '@/domain/preferences';
import type { DepositReceipt, InvestDeposit, Withdrawal } from '@/domain/records/wallet';
import { Card } from '@/ui/controls/card';
import { DoneRow } from '@/wallet/deposits/list/done-row';
import { Summary } from '@/wallet/deposits/list/summary';
import { TaskCard } from '@/wallet/deposits/list/task-card';
import { ReceiptTicket } from '@/wallet/deposits/receipt/receipt-ticket';
import { WithdrawalCard } from '@/wallet/withdrawals/card/withdrawal-card';
import { WithdrawalTicket } from '@/wallet/withdrawals/withdrawal-ticket';
import type { Exhibit } from '../exhibit';

const currency = 'ل.س';
const ignore = () => undefined;
const m = maskedAmount(false, currency);

const deposit: InvestDeposit = {
  id: 'd1',
  deposit_no: 402,
  name: 'عبد الرحمن بن عبد الله الحاج إبراهيم الدمشقي',
  phone: '0900512402',
  area: 'كفرسوسة',
  note: 'الباب الأيسر في الطابق الثاني، بعد الرابعة',
  amount: 1_250_000,
  currency,
  status: 'pending',
  revision: 1,
  created_at: '2026-03-01T08:00:00Z',
};

/**
 * The amounts agree with each other: of 1,250,000 asked for, 1,200,000 was received, and custody
 * grew by exactly that, from 800,000 to 2,000,000. Change one and the others must follow.
 */
const confirmed: InvestDeposit = {
  ...deposit,
  status: 'confirmed',
  received: 1_200_000,
  difference_reason: 'كان معها أقل، والباقي يوم الخميس',
  custody_before: 800_000,
  custody_after: 2_000_000,
  confirmed_at: '2026-03-01T10:00:00Z',
};

/**
 * The difference is received minus requested: 1,200,000 - 1,250,000 = -50,000, negative when less
 * came in. The received amount, custody and time are written again here and override the spread,
 * so a change in `confirmed` has to be repeated.
 */
const receipt: DepositReceipt = {
  ...confirmed,
  requested: 1_250_000,
  received: 1_200_000,
  difference: -50_000,
  custody_before: 800_000,
  custody_after: 2_000_000,
  confirmed_at: '2026-03-01T10:00:00Z',
  reversed: false,
};

/**
 * The net is the amount less the fee: 64,000 - 2,000 = 62,000.
 */
const withdrawal: Withdrawal = {
  id: 'w1',
  request_no: 302,
  name: 'سحر الأتاسي',
  phone: '0900512302',
  area: 'المزة',
  amount: 64_000,
  net: 62_000,
  fee: 2_000,
  stage: 'no_answer',
  stage_note: 'تردّ مساءً',
  state: 'no_answer',
  requested_at: '2026-03-01T08:00:00Z',
  handoff_from: 'لمى الحسن',
  handoff_note: 'بيتها في منطقتك',
  revision: 1,
};

const summary = { status: 'المطلوب استلامه\n1,250,000 ل.س', disabled: false, onRefresh: ignore };
/**
 * Async, so that a caller can await it like a real change; it resolves at once and alters nothing.
 */
const change = async () => undefined;

export const exhibits: Exhibit[] = [
  {
    name: 'deposit-summary',
    // Props after the spread win, which is how the second summary replaces the shared status text
    // while its counts are still null. Date.UTC counts months from zero, so the failure's 2 is
    // March, and the moment is 08:00 UTC on the first, the same as the deposit's created_at.
    draw: () => (
      <>
        <Summary {...summary} counts={{ open: 2, done: 5 }} refreshing={false} failure={null} />
        <Summary {...summary} counts={null} status="جارٍ جلب الإيداعات…" refreshing failure={null} />
        <Summary
          {...summary}
          counts={{ open: 2, done: 5 }}
          refreshing={false}
          failure={{ isNetwork: true, at: Date.UTC(2026, 2, 1, 8) }}
        />
      </>
    ),
  },
  {
    name: 'deposit-cards',
    // Returns an array and not a fragment, so each card needs a key; the density is unique among
    // the three.
    draw: () =>
      (['comfortable', 'compact', 'dense'] as const).map((density) => (
        <TaskCard
          key={density}
          contacts
          task={deposit}
          currency={currency}
          density={density}
          onOpen={ignore}
          amountRef={null}
        />
      )),
  },
  {
    name: 'deposit-rows',
    // The declined row starts from the pending deposit, not the confirmed one, so it carries no
    // received amount or custody.
    draw: () => (
      <>
        <DoneRow row={confirmed} {...{ currency, m }} onOpen={ignore} />
        <DoneRow row={{ ...confirmed, reversed: true }} {...{ currency, m }} onOpen={ignore} />
        <DoneRow
          row={{ ...deposit, status: 'declined', decline_reason: 'لم تردّ على الاتصال' }}
          {...{ currency, m }}
          onOpen={ignore}
        />
      </>
    ),
  },
  {
    name: 'deposit-receipt',
    // The first ticket shows an entered amount, 1,250,000, that differs from the 1,200,000
    // received; the second is a reversed receipt with neither stamp nor entered amount.
    draw: () => (
      <>
        <Card>
          <ReceiptTicket stamp r={receipt} {...{ currency, m }} entered={1_250_000} headRef={null} />
        </Card>
        <Card>
          <ReceiptTicket
            stamp={false}
            r={{ ...receipt, reversed: true }}
            {...{ currency, m }}
            headRef={null}
          />
        </Card>
      </>
    ),
  },
  {
    name: 'withdrawal-card',
    // Custody here, 40,000, is below both the amount and the net of the withdrawal, so the card is
    // drawn for a captain who holds too little to pay it out.
    draw: () => (
      <WithdrawalCard
        w={withdrawal}
        custody={40_000}
        currency={currency}
        prefs={defaults}
        readonly={false}
        busy={false}
        onStage={change}
        onCancel={change}
        onAssign={change}
        onDeliver={change}
      />
    ),
  },
  {
    name: 'withdrawal-ticket',
    // Custody falls by the full amount and not by the net: 120,000 - 64,000 = 56,000.
    draw: () => (
      <Card>
        <WithdrawalTicket
          r={{ ...withdrawal, custody_before: 120_000, custody_after: 56_000 }}
          currency={currency}
        />
      </Card>
    ),
  },
];
