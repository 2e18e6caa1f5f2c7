import { maskedAmount } from '@/domain/money';
import type { AccountOverview, CustodyRow } from '@/domain/records/custody';
import { signedMoney } from '@/finance/widgets/signed-money';
import { custodyWaterfall } from './custody-waterfall';
import { byDay, chosenRows } from './feed/feed-rows';
import { summaryLines } from './summary-lines';

const m = maskedAmount(false, '');

/**
 * The defaults add up: 100 + 50 collected − 10 for pickups − 20 paid = 120, and flow.net is the
 * same 20. The changes are merged one level deep, so an override such as orders must be given
 * whole.
 */
const overview = (changes: Partial<AccountOverview> = {}): AccountOverview => ({
  balance: 120,
  opening: 100,
  closing: 120,
  flow: { in: 50, out: 30, net: 20 },
  orders: { collected: 50, value: 50, count: 1 },
  pickups: { deducted: 10, count: 1, net: 9, fees: 1 },
  payments: { total: 20, count: 1 },
  adjustments: { total: 0, count: 0 },
  wages: { delivery: 0, pickup: 1 },
  days: [],
  as_of: '',
  recent: [],
  ...changes,
});

/**
 * Covers an amount that arrives as a string and differs from the value of its orders, a deposit
 * total below zero with a count of 0, and a negative adjustment. The closing balance keeps its
 * default, so the last step still reads 120.
 */
const corrected = overview({
  orders: { collected: '50.00', value: 60, count: 1 },
  invest_deposits: { count: 0, total: -5 },
  adjustments: { total: -15, count: 2 },
});

test.each([
  ['+', '1,000', '\u200e+1,000'],
  ['−', '10', '\u200e−10'],
  ['+', '0', '\u200e0'],
  ['−', '0.5', '\u200e0.5'],
  ['−', '••••', '\u200e−••••'],
] as const)('the change %s%s is written %s', (sign, magnitude, text) => {
  expect(signedMoney(sign, magnitude)).toBe(text);
});

test('a period is told by what moved in it', () => {
  const lines = (of: AccountOverview) =>
    summaryLines(of, m).map(({ key, value, detail, kind }) => [key, value, detail, kind]);
  // Adjustments with a count of 0 and deposits that are absent give no line at all.
  expect(lines(overview())).toEqual([
    ['orders', '50', '1 طلب', 'collection'],
    ['pickups', '10', '1 مسلّم · للمسوّقات 9 · أجرتك 1', undefined],
    ['payments', '20', '1 تسديد معتمد', 'admin_payment'],
  ]);
  // The two minus signs are different characters: signedMoney puts '−' before the deposits, while
  // the adjustments carry the plain hyphen of a formatted negative number.
  expect(lines(corrected)).toEqual([
    ['orders', '50', '1 طلب · قيمتها 60', 'collection'],
    ['invest', '\u200e−5', 'خرج من عهدتك بقيد تصحيح من الإدارة', undefined],
    expect.anything(),
    expect.anything(),
    ['adjustments', '\u200e-15', '2 قيد', 'adjustment'],
  ]);
});

test('the way to the balance names its last day, and signs each step', () => {
  const steps = (of: AccountOverview, endsToday: boolean) =>
    custodyWaterfall(of, endsToday, m).map(({ label, text, kind }) => `${kind} ${label} ${text}`);
  expect(steps(overview(), true)).toEqual([
    'start رصيدك في بداية الفترة 100',
    'plus + تحصيل الطلبات المسلّمة \u200e+50',
    'minus − صرف طلبات القبض (الصافي + الأجرة) \u200e−10',
    'minus − ما سلّمته للإدارة \u200e−20',
    'total = المتبقي الآن 120',
  ]);
  // A step that can go either way is drawn as 'plus', yet its text keeps its own minus.
  expect(steps(corrected, false)).toEqual(
    expect.arrayContaining([
      'minus − تصحيح إيداعات المحفظة \u200e−5',
      'plus ± تسويات ومرتجعات \u200e-15',
      'total = رصيد نهاية الفترة 120',
    ]),
  );
});

test('movements stand under their Damascus day, and a chip keeps those of its kind', () => {
  const row = (seq: number, at: string, kind: CustodyRow['kind']): CustodyRow => ({
    seq,
    at,
    kind,
    title: '',
    amount: 1,
    before: 0,
    after: 1,
  });
  // Damascus is three hours ahead of UTC, so 21:30Z on the 5th is 00:30 on the 6th, while 20:30Z
  // is still 23:30 on the 5th. The last row is out of order: it belongs to the 6th too, but opens
  // a second group for that day, because byDay joins neighbours only.
  const rows = [
    row(4, '2025-03-05T21:30:00Z', 'peer_in'),
    row(3, '2025-03-05T20:30:00Z', 'invest_deposit_reversal'),
    row(2, '2025-03-05T08:00:00Z', 'peer_out'),
    row(1, '2025-03-05T22:00:00Z', 'collection'),
  ];
  expect(byDay(rows).map(({ day, rows: own }) => [day, own.map(({ seq }) => seq)])).toEqual([
    ['2025-03-06', [4]],
    ['2025-03-05', [3, 2]],
    ['2025-03-06', [1]],
  ]);
  const kept = (chip: Parameters<typeof chosenRows>[1]) => chosenRows(rows, chip).map(({ seq }) => seq);
  expect([kept('all'), kept('peer'), kept('invest'), kept('admin_payment')]).toEqual([
    [4, 3, 2, 1],
    [4, 2],
    [3],
    [],
  ]);
});
