/*
 * Turns the steps that custodySteps derives from an overview into labelled and formatted steps for
 * the waterfall. Each one gets its words from labelOf and its amount from textOf, while the order
 * and the numeric value stay as custodySteps gives them.
 */
import { type CustodyStep, custodySteps } from '@/domain/account/account';
import type { AmountFormat } from '@/domain/money';
import type { AccountOverview } from '@/domain/records/custody';
import { signedMoney } from '@/finance/widgets/signed-money';
import type { WaterfallStep } from '@/kit/finance/waterfall';

/**
 * The kind matters for 'invest' alone, where a minus means a correction, and endsToday for
 * 'closing' alone.
 */
function labelOf({ key, kind }: CustodyStep, endsToday: boolean): string {
  switch (key) {
    case 'opening':
      return 'رصيدك في بداية الفترة';
    case 'orders':
      return '+ تحصيل الطلبات المسلّمة';
    case 'invest':
      return kind === 'minus' ? '− تصحيح إيداعات المحفظة' : '+ استلام إيداعات المحفظة';
    case 'pickups':
      return '− صرف طلبات القبض (الصافي + الأجرة)';
    case 'payments':
      return '− ما سلّمته للإدارة';
    case 'fees':
      return '− أجور طلبات مدفوعة من الرصيد';
    case 'adjust':
      return '± تسويات ومرتجعات';
    case 'closing':
      return `= ${endsToday ? 'المتبقي الآن' : 'رصيد نهاية الفترة'}`;
  }
}

/**
 * For 'plus' and 'minus' the sign comes from the kind, not from the value. Other kinds go through
 * m as they are, so a signed step of −15 brings its own minus.
 */
function textOf({ kind, value }: CustodyStep, m: AmountFormat): string {
  if (kind === 'plus') return signedMoney('+', m(value));
  return kind === 'minus' ? signedMoney('−', m(value)) : m(value);
}

/** The way from the opening to the closing balance of a period, ready to be drawn. */
export const custodyWaterfall = (
  overview: AccountOverview,
  endsToday: boolean,
  m: AmountFormat,
): WaterfallStep[] =>
  custodySteps(overview).map((step) => ({
    key: step.key,
    value: step.value,
    kind: step.kind === 'signed' ? 'plus' : step.kind,
    label: labelOf(step, endsToday),
    text: textOf(step, m),
  }));
