/*
 * Pins down how custody figures become display lines and whether they add up, with amounts given
 * partly as text and partly as numbers. The step tests share one base overview and feed the built
 * steps straight into the gap, while the other tables trace deposit signs, cent rounding and the
 * rows of a cash round.
 */
import { balanced, custodySteps, investSummary, roundMoneyRows, stepsGap } from './account';

/**
 * Balances exactly: 100.10 + 300 − 50 − 100 = 250.10, so a test that spreads this object and adds
 * figures gets a gap from those figures alone.
 */
const overview = {
  opening: '100.10',
  closing: 250.1,
  orders: { collected: 300 },
  pickups: { deducted: '50' },
  payments: { total: 100 },
};

test('the steps lead from the opening to the closing balance', () => {
  const steps = custodySteps(overview);
  expect(steps.map(({ key }) => key)).toEqual(['opening', 'orders', 'pickups', 'payments', 'closing']);
  expect(stepsGap(steps)).toBe(0);
});

test('deposits, fees and adjustments show when there are any', () => {
  const steps = custodySteps({
    ...overview,
    invest_deposits: { count: 0, total: -20 },
    wallet_fees: 5,
    adjustments: { total: '-3.5' },
  });
  expect(steps).toEqual(
    expect.arrayContaining([
      { key: 'invest', kind: 'minus', value: 20 },
      { key: 'fees', kind: 'minus', value: 5 },
      { key: 'adjust', kind: 'signed', value: -3.5 },
    ]),
  );
  // The closing balance stays 250.1 while the steps now reach 250.1 − 20 − 5 − 3.5 = 221.6, which
  // leaves 28.5.
  expect(stepsGap(steps)).toBe(28.5);
});

test.each([
  [100.004, 100, true],
  [100, 100.01, false],
  [0.1 + 0.2, '0.30', true],
])('%d against %s balances: %s', (opening, closing, result) => {
  expect(balanced({ opening, closing, day: { in: 0, out: 0 } })).toBe(result);
});

test.each([
  [undefined, null],
  [{ count: 0, total: 0 }, null],
  [{ count: 0, total: -50 }, ['تصحيح إيداعات المحفظة', '−', 50, 'خرج من عهدتك بقيد تصحيح من الإدارة']],
  [
    { count: 2, total: '-50' },
    ['تصحيح إيداعات المحفظة', '−', 50, '2 إيداع استلمته، والتصحيحات أكبر منه في هذه الفترة'],
  ],
  [{ count: 2, total: 0 }, ['إيداعات المحفظة المستلمة', '', 0, '2 إيداع · صافي ما دخل عهدتك منها']],
])('the wallet deposits %j in one line', (deposits, line) => {
  const summary = investSummary(deposits);
  expect(summary && [summary.title, summary.sign, summary.amount, summary.detail]).toEqual(line);
});

test('the rows of a round add up to its closing balance', () => {
  const round = {
    opening: 100,
    collections: '300',
    invest_deposits: -20,
    peer_in: 0,
    peer_out: 30,
    pickups: 40,
    payments: 0,
    adjustments: 7,
    closing: 317,
  };
  // With the omitted wallet fees read as 0, the amounts give 100 + 300 − 20 − 30 − 40 + 7 = 317,
  // the closing value above.
  expect(roundMoneyRows(round)).toEqual([
    ['رصيد بداية الجولة', 100],
    ['+ التحصيل الفعلي', 300],
    ['− تصحيح إيداعات المحفظة', -20],
    ['+ تحويلات الكباتن الواردة', 0],
    ['− تحويلات الكباتن الصادرة', -30],
    ['− طلبات القبض المنفذة', -40],
    ['− التسديدات', 0],
    ['− أجور طلبات مدفوعة من الرصيد', 0],
    ['± التسويات', 7],
  ]);
  // Without deposits one row goes, and without peer_in both transfer rows go: 9 − 3 = 6.
  expect(roundMoneyRows({ ...round, peer_in: null, invest_deposits: null })).toHaveLength(6);
});
