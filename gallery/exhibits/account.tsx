/*
 * Draws the custody card, the rows of custody movements and the receipt of one entry, all from
 * fixed sample records. The records are built once and shared by the exhibits, so the same
 * movements appear both as feed rows and as ledger rows. Presses lead nowhere, apart from the
 * retry of `Failure`, which keeps its own state. The gallery gathers the `exhibits` of each file
 * in this folder, so the list has to be exported under that name.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { maskedAmount } from '@/domain/money';
import type { AccountOverview, CustodyEntry, CustodyRow } from '@/domain/records/custody';
import { CustodyCard } from '@/finance/centre/custody-card';
import { FeedRow } from '@/finance/centre/feed/feed-row';
import { WaitingTransfer } from '@/finance/centre/feed/waiting-transfer';
import { LedgerRow } from '@/finance/log/ledger-row';
import { LoadFailure } from '@/finance/widgets/load-failure';
import { ReceiptTicket } from '@/finance/widgets/receipt/receipt-ticket';
import { Card } from '@/ui/controls/card';
import type { Exhibit } from '../exhibit';

const nothing = () => undefined;
const m = maskedAmount(false, 'ل.س');

/**
 * The base adds up: 1,046,499.5 + 84,000 = 1,130,499.5. Changes are laid over it as they are, so a
 * new amount leaves `before` and `after` alone.
 */
const row = (changes: Partial<CustodyRow>): CustodyRow => ({
  seq: 57,
  at: '2025-03-05T09:12:00Z',
  kind: 'collection',
  title: 'تحصيل',
  amount: 84_000,
  before: 1_046_499.5,
  after: 1_130_499.5,
  order_no: 1009,
  party: 'كوثر رمضان',
  ...changes,
});

/**
 * Between them the rows have a long name, amounts above, below and at zero, a fraction, and
 * missing order and party. Each `seq` differs because it also serves as the React key.
 */
const rows: CustodyRow[] = [
  row({}),
  row({ seq: 58, scope: 'shipping', party: 'سيرين عبد الرحمن المخول الحلبية' }),
  row({ seq: 59, kind: 'peer_out', title: 'تحويل كابتن صادر', amount: -50_000, peer_reference: 'OV-TR-501' }),
  row({ seq: 60, kind: 'adjustment', title: 'تسوية وعكس', amount: 0, order_no: null, party: null }),
  row({ seq: 61, kind: 'invest_deposit_reversal', title: 'تصحيح إيداع محفظة', amount: -1_250_000.25 }),
  row({ seq: 62, kind: 'admin_payment', title: 'تسديد للإدارة', amount: -120_000, source: 'backfill' }),
];

const entry: CustodyEntry = {
  ...row({ kind: 'pickup_payout', title: 'صرف قبض', amount: -85_000, order_no: null, request_no: 301 }),
  why: 'دفعت الطلب من العهدة، فنقصت بقيمته كاملة مرة واحدة.',
  backfilled: false,
  net: 83_000,
  fee: 0,
};

/**
 * The parts agree with the balance of 1,130,499.5: it is 1,030,499.5 available plus 100,000
 * reserved, and also 1,250,499.5 for delivery less 120,000 for shipping.
 */
const overview: AccountOverview = {
  balance: 1_130_499.5,
  opening: 0,
  closing: 0,
  peer_available: 1_030_499.5,
  peer_reserved: 100_000,
  flow: { in: 0, out: 0, net: 0 },
  orders: { collected: 0, value: 0, count: 0 },
  pickups: { deducted: 0, count: 0, net: 0, fees: 0 },
  payments: { total: 0, count: 0 },
  adjustments: { total: 0, count: 0 },
  wages: { delivery: 0, pickup: 0 },
  days: [],
  scopes: { delivery: 1_250_499.5, shipping: -120_000, shipping_officer: true },
  as_of: '2025-03-05T09:12:00Z',
  recent: [],
};

interface CustodyProps {
  overview?: AccountOverview;
  isLoading?: boolean;
  hasFailed?: boolean;
  hidden?: boolean;
}

/**
 * `hidden` goes to the card and into its amount formatter alike, so the two cannot disagree.
 */
const Custody = ({ overview, isLoading = false, hasFailed = false, hidden = false }: CustodyProps) => (
  <CustodyCard
    overview={overview}
    isLoading={isLoading}
    hasFailed={hasFailed}
    hidden={hidden}
    currency="ل.س"
    m={maskedAmount(hidden, 'ل.س')}
    onFormed={nothing}
    onShippingAccounts={nothing}
  />
);

/** Every second try fails. */
function Failure() {
  // Starting at 1, an odd number, shows the error at once. A retry leads to 2 and no error,
  // another one to 3 and the error again.
  const [tries, setTries] = useState(1);
  const [isAsking, setAsking] = useState(false);
  return (
    <LoadFailure
      boxed
      error={!isAsking && tries % 2 === 1 ? 'تعذّر الاتصال بالخادم' : ''}
      isAsking={isAsking}
      onRetry={() => {
        // Asking empties the error for the 800 ms of the wait.
        setAsking(true);
        setTimeout(() => {
          // Counts from the number at the time of the press, so two presses during one wait add
          // one try, not two.
          setTries(tries + 1);
          setAsking(false);
        }, 800);
      }}
    />
  );
}

const Stack = ({ children }: { children: ReactNode }) => <View style={{ gap: 12 }}>{children}</View>;

export const exhibits: Exhibit[] = [
  {
    name: 'custody-card',
    // From top to bottom: loading without data, loaded, failed with earlier data and hidden
    // amounts, and a failure to retry.
    draw: () => (
      <Stack>
        <Custody isLoading />
        <Custody overview={overview} />
        <Custody overview={overview} hasFailed hidden />
        <Failure />
      </Stack>
    ),
  },
  {
    name: 'custody-rows',
    draw: () => (
      <Stack>
        <WaitingTransfer
          m={m}
          onPress={nothing}
          transfer={{ receiver_name: 'لمى الحسن', amount: 75_000, created_at: '2025-03-05T09:12:00Z' }}
        />
        <Card style={{ padding: 0, overflow: 'hidden' }}>
          {rows.map((one) => (
            <FeedRow key={one.seq} r={one} m={m} onPress={nothing} />
          ))}
        </Card>
        {rows.map((one) => (
          <LedgerRow key={one.seq} r={one} m={m} onPress={nothing} />
        ))}
      </Stack>
    ),
  },
  {
    name: 'entry-receipt',
    draw: () => (
      <Card>
        <ReceiptTicket entry={entry} m={m} />
      </Card>
    ),
  },
];
