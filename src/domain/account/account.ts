/*
 * Turns the figures of a custody period into lines that lead from the opening to the closing
 * balance, and checks that they add up. Figures may come as text or be absent, so the line
 * builders read them through one helper that falls back to 0. The checks compare whole cents,
 * which keeps binary fractions from showing up as differences. Steps carry their direction in a
 * kind, whereas round rows carry it in the sign of the amount, so the two cannot be summed alike.
 */
import { cents } from '@/domain/cents';
import { numberOr } from '@/domain/received-values';
import type { AccountOverview, RoundMoney } from '@/domain/records/custody';
import type { Numeric } from '@/domain/records/vocabulary';

/** One step of the way from the opening to the closing balance. */
export interface CustodyStep {
  key: 'opening' | 'orders' | 'invest' | 'pickups' | 'payments' | 'fees' | 'adjust' | 'closing';
  /**
   * Decides how stepsGap counts the value: minus subtracts, total is the target to reach, and the
   * other kinds add. A signed value may itself be negative.
   */
  kind: 'start' | 'plus' | 'minus' | 'signed' | 'total';
  value: number;
}

/** The wallet deposits of a period in one line. */
export interface InvestSummary {
  title: string;
  sign: '' | '−';
  /** Never negative. */
  amount: number;
  detail: string;
}

export type RoundMoneyRow = [label: string, amount: number];

interface CustodyFigures {
  opening: Numeric;
  closing: Numeric;
  orders: Pick<AccountOverview['orders'], 'collected'>;
  pickups: Pick<AccountOverview['pickups'], 'deducted'>;
  payments: Pick<AccountOverview['payments'], 'total'>;
  adjustments?: Pick<AccountOverview['adjustments'], 'total'> | null;
  invest_deposits?: AccountOverview['invest_deposits'];
  wallet_fees?: AccountOverview['wallet_fees'];
}

const figure = (value: Numeric | null | undefined): number => numberOr(value, 0);

export function custodySteps(overview: CustodyFigures): CustodyStep[] {
  // Corrections can outweigh deposits; a total of −20 then becomes a minus step of 20, so the sign
  // is not counted twice.
  const invest = figure(overview.invest_deposits?.total);
  const steps: CustodyStep[] = [
    { key: 'opening', kind: 'start', value: figure(overview.opening) },
    { key: 'orders', kind: 'plus', value: figure(overview.orders.collected) },
    { key: 'invest', kind: invest < 0 ? 'minus' : 'plus', value: Math.abs(invest) },
    { key: 'pickups', kind: 'minus', value: figure(overview.pickups.deducted) },
    { key: 'payments', kind: 'minus', value: figure(overview.payments.total) },
    { key: 'fees', kind: 'minus', value: figure(overview.wallet_fees) },
    { key: 'adjust', kind: 'signed', value: figure(overview.adjustments?.total) },
    { key: 'closing', kind: 'total', value: figure(overview.closing) },
  ];
  // These steps drop out at 0. The others stay even at 0, so the way from opening to closing keeps
  // its fixed points.
  const optional = ['invest', 'fees', 'adjust'];
  return steps.filter((step) => step.value !== 0 || !optional.includes(step.key));
}

/** By how much the closing balance differs from the sum of the steps. */
export function stepsGap(steps: readonly CustodyStep[]): number {
  let sum = 0;
  let total = 0;
  // Whole cents are added and divided by 100 once at the end. Without a total step the closing
  // balance counts as 0.
  for (const { kind, value } of steps) {
    if (kind === 'total') total = cents(value);
    else sum += kind === 'minus' ? -cents(value) : cents(value);
  }
  return (total - sum) / 100;
}

/** Whether the movements explain the closing balance to the cent. */
export const balanced = (totals: {
  /**
   * Number is applied before adding because a figure may be text, and + would join '100' and '5'
   * to '1005'.
   */
  opening: Numeric;
  closing: Numeric;
  day: { in: Numeric; out: Numeric };
}): boolean =>
  cents(Number(totals.opening) + Number(totals.day.in) - Number(totals.day.out)) === cents(totals.closing);

export function investSummary(deposits: AccountOverview['invest_deposits']): InvestSummary | null {
  const count = figure(deposits?.count);
  const amount = figure(deposits?.total);
  // Deposits that corrections cancel out still get a line: a count of 2 with a total of 0 passes
  // this check.
  if (count === 0 && amount === 0) return null;
  if (amount >= 0) {
    const detail = `${count} إيداع · صافي ما دخل عهدتك منها`;
    return { title: 'إيداعات المحفظة المستلمة', sign: '', amount, detail };
  }
  return {
    title: 'تصحيح إيداعات المحفظة',
    sign: '−',
    amount: -amount,
    detail: count
      ? `${count} إيداع استلمته، والتصحيحات أكبر منه في هذه الفترة`
      : 'خرج من عهدتك بقيد تصحيح من الإدارة',
  };
}

/** What a cash round adds to the custody, signed, from its opening balance on. */
export function roundMoneyRows(money: RoundMoney): RoundMoneyRow[] {
  // Subtracting from 0 keeps an empty row from reading −0.
  const taken = (value: Numeric | null | undefined): number => 0 - figure(value);
  const deposits = figure(money.invest_deposits);
  const rows: RoundMoneyRow[] = [
    ['رصيد بداية الجولة', figure(money.opening)],
    ['+ التحصيل الفعلي', figure(money.collections)],
  ];
  if (deposits > 0) rows.push(['+ إيداعات المحفظة المستلمة', deposits]);
  // The amount keeps its minus although the label has one too, because the rows must add up to the
  // closing balance.
  if (deposits < 0) rows.push(['− تصحيح إيداعات المحفظة', deposits]);
  // peer_in alone decides about both transfer rows; a 0 shows them, null or undefined leaves them
  // out.
  if (money.peer_in != null) {
    rows.push(['+ تحويلات الكباتن الواردة', figure(money.peer_in)]);
    rows.push(['− تحويلات الكباتن الصادرة', taken(money.peer_out)]);
  }
  rows.push(
    ['− طلبات القبض المنفذة', taken(money.pickups)],
    ['− التسديدات', taken(money.payments)],
    ['− أجور طلبات مدفوعة من الرصيد', taken(money.wallet_fees)],
    ['± التسويات', figure(money.adjustments)],
  );
  return rows;
}
