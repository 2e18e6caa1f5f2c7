/*
 * Turns an overview into the rows of the period card. Orders, pickups and payments are listed even
 * at zero; deposits and adjustments appear only when there are some. The order of the pushes is
 * the order on screen.
 */
import { investSummary } from '@/domain/account/account';
import type { IconName } from '@/domain/looks';
import type { AmountFormat } from '@/domain/money';
import { numberOr } from '@/domain/received-values';
import type { AccountOverview, LedgerKind } from '@/domain/records/custody';
import { signedMoney } from '@/finance/widgets/signed-money';

export interface SummaryLine {
  /**
   * Serves as the React key, so no two lines may share one, and the card looks for 'pickups' to
   * choose where a press leads.
   */
  key: 'orders' | 'invest' | 'pickups' | 'payments' | 'adjustments';
  icon: IconName;
  title: string;
  value: string;
  detail: string;
  /** The movements behind it; without one all of them. */
  kind?: LedgerKind;
}

/** What a period was made of, in the order in which a captain asks for it. */
export function summaryLines(overview: AccountOverview, m: AmountFormat): SummaryLine[] {
  const { orders, pickups, payments, adjustments, invest_deposits } = overview;
  const deposits = investSummary(invest_deposits);
  // Compared as numbers, so "100" and "100.00" count as equal and add no needless note about the
  // value.
  const worth = Number(orders.collected) === Number(orders.value) ? '' : ` · قيمتها ${m(orders.value)}`;
  const lines: SummaryLine[] = [
    {
      key: 'orders',
      icon: 'box',
      title: 'الطلبات المسلّمة',
      value: m(orders.collected),
      detail: `${orders.count} طلب${worth}`,
      kind: 'collection',
    },
  ];
  if (deposits) {
    const { title, sign, amount, detail } = deposits;
    const value = sign ? signedMoney(sign, m(amount)) : m(amount);
    // With a sign the row opens all movements, without one only the deposits.
    const kind = sign ? undefined : 'invest_deposit';
    lines.push({ key: 'invest', icon: 'walletin', title, value, detail, kind });
  }
  lines.push(
    {
      key: 'pickups',
      icon: 'cash',
      title: 'طلبات القبض',
      value: m(pickups.deducted),
      detail: `${pickups.count} مسلّم · للمسوّقات ${m(pickups.net)} · أجرتك ${m(pickups.fees)}`,
    },
    {
      key: 'payments',
      icon: 'wallet',
      title: 'المسلّم للإدارة',
      value: m(payments.total),
      detail: `${payments.count} تسديد معتمد`,
      kind: 'admin_payment',
    },
  );
  // The count decides, not the total: three adjustments that cancel out to 0 still get their row.
  if (numberOr(adjustments.count, 0) > 0)
    lines.push({
      key: 'adjustments',
      icon: 'undo',
      title: 'تسويات ومرتجعات',
      value: m(adjustments.total),
      detail: `${adjustments.count} قيد`,
      kind: 'adjustment',
    });
  return lines;
}
