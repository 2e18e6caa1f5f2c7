import type { PeerTransferKind, PeerTransferStatus } from '@/domain/records/peer';
import { book } from '../rules/ledger';
import { notify } from '../rules/notices';
import { acceptTransfer } from '../rules/peers';
import { payOut, receiveDeposit } from '../rules/wallet';
import type { Acts } from '../steering/acts';
import type { DepositRow, PeerTransferRow, WithdrawalRow } from '../world/rows';
import type { World } from '../world/world';
import type { Calendar, Moment } from './history';
import { captains } from './people';
import { productId } from './products';
import { stableId } from './stable-id';

function askForPayout(
  world: World,
  no: number,
  name: string,
  amount: number,
  more: Partial<WithdrawalRow> = {},
) {
  const fee = 2_000;
  return world.withdrawals.insert({
    id: stableId(`withdrawal ${no}`),
    captain_id: captains.me,
    request_no: no,
    name,
    phone: `0900512${no}`,
    area: 'المزة',
    amount,
    net: amount - fee,
    fee,
    stage: null,
    state: 'new',
    requested_at: world.clock.instant(),
    revision: 1,
    ...more,
  });
}

function askToDeposit(world: World, no: number, name: string, amount: number): Readonly<DepositRow> {
  notify(world, captains.me, {
    kind: 'invest_deposit_new',
    title: 'إيداع محفظة بانتظارك',
    body: `${name} · ${amount}`,
  });
  return world.deposits.insert({
    id: stableId(`deposit ${no}`),
    captain_id: captains.me,
    deposit_no: no,
    reference: `OV-DEP-${no}`,
    name,
    phone: `0900512${no}`,
    area: 'كفرسوسة',
    note: null,
    amount,
    currency: 'ل.س',
    status: 'pending',
    revision: 1,
    created_at: world.clock.instant(),
  });
}

interface Sending {
  no: number;
  kind: PeerTransferKind;
  from: string;
  to: string;
  amount?: number;
  items?: [code: string, qty: number][];
  status?: PeerTransferStatus;
}

function send(world: World, { no, kind, from, to, amount = 0, items = [], status = 'pending' }: Sending) {
  const at = world.clock.instant();
  const transfer: PeerTransferRow = {
    id: stableId(`transfer ${no}`),
    reference: `OV-TR-${no}`,
    kind,
    status,
    sender_id: from,
    receiver_id: to,
    amount,
    items: items.map(([code, qty]) => ({ product_id: productId(code), qty })),
    created_at: at,
    updated_at: at,
    handed_over: false,
    revision: 1,
    note: null,
    events: [{ revision: 1, action: 'send', actor: world.captains.get(from)?.name ?? '', date: at }],
  };
  notify(world, to, {
    kind: 'peer_transfer',
    title: 'تحويل بانتظارك',
    body: transfer.reference,
    peer_transfer_id: transfer.id,
  });
  return world.peerTransfers.insert(transfer);
}

function askForStock(world: World, no: number, from: string, to: string, items: [string, number][]) {
  const request = world.stockRequests.insert({
    id: stableId(`stock request ${no}`),
    reference: `OV-SR-${no}`,
    status: 'requested',
    requester_id: from,
    provider_id: to,
    items: items.map(([code, qty]) => ({ product_id: productId(code), qty })),
    created_at: world.clock.instant(),
    revision: 1,
    note: null,
    transfer_id: null,
  });
  notify(world, to, {
    kind: 'peer_stock_request',
    title: 'طلب بضاعة من زميل',
    body: request.reference,
    peer_stock_request_id: request.id,
  });
}

/** The captain's cash and goods of the last days: what came in, what went out, what waits. */
export function cashAndGoods(world: World, act: Acts, { daysAgo, today }: Calendar): Moment[] {
  const { me, colleague } = captains;
  return [
    {
      at: daysAgo(20, 8),
      happens: () =>
        book(world, me, {
          kind: 'adjustment',
          amount: 350_000,
          why: 'رصيد مرحّل من السجل السابق',
          source: 'backfill',
          backfilled: true,
        }),
    },
    { at: daysAgo(5, 18), happens: () => act.book_payment({ amount: 300_000, note: 'تسديد أسبوعي' }) },
    { at: daysAgo(1, 17), happens: () => act.book_payment({ amount: 120_000.5, note: 'تسديد جزئي' }) },
    {
      at: daysAgo(3, 16),
      happens: () => payOut(world, askForPayout(world, 301, 'نور الهاشمي', 85_000)),
    },
    { at: today(0.1), happens: () => askForPayout(world, 302, 'سحر الأتاسي', 64_000) },
    {
      at: today(0.15),
      happens: () =>
        askForPayout(world, 303, 'ميس الريم', 150_000, { stage: 'no_answer', state: 'no_answer' }),
    },
    {
      at: daysAgo(2, 15),
      happens: () => receiveDeposit(world, askToDeposit(world, 401, 'أم رامي', 200_000), 200_000, null),
    },
    { at: today(0.28), happens: () => askToDeposit(world, 402, 'هالة المصري', 250_000) },
    {
      at: daysAgo(4, 18),
      happens: () =>
        acceptTransfer(
          world,
          send(world, { no: 501, kind: 'cash', from: me, to: colleague, amount: 50_000 }),
        ),
    },
    {
      at: daysAgo(2, 18),
      happens: () =>
        acceptTransfer(
          world,
          send(world, { no: 502, kind: 'stock', from: colleague, to: me, items: [['H2', 3]] }),
        ),
    },
    {
      at: today(0.31),
      happens: () => send(world, { no: 503, kind: 'cash', from: colleague, to: me, amount: 75_000 }),
    },
    {
      at: today(0.33),
      happens: () => send(world, { no: 504, kind: 'stock', from: me, to: colleague, items: [['S1', 2]] }),
    },
    { at: today(0.36), happens: () => askForStock(world, 601, colleague, me, [['B1', 4]]) },
    { at: today(0.37), happens: () => askForStock(world, 602, me, colleague, [['K2', 2]]) },
  ];
}
