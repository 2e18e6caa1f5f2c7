/*
 * Shows the sum of a parcel under its headline, with a text on who collects it. The block is one
 * accessible element with a label of its own, so a screen reader gets one statement instead of
 * three separate texts.
 */
import { View } from 'react-native';
import type { ShippingAmounts } from '@/domain/shipping/amounts';
import { Text } from '@/ui/text/text';
import { fitFont } from '@/ui/theme/fit-font';
import { useTheme } from '@/ui/theme/use-theme';

interface AmountBlockProps {
  amounts: ShippingAmounts;
  amountText: string;
}

/**
 * `paid` counts only for a prepaid parcel; without prepayment it is not looked at.
 */
function explanation({ prepaid, paid }: ShippingAmounts): string {
  if (!prepaid) return 'لا تستلمه ولا يُسجَّل في عهدتك؛ تحصّله الشركة وتحوّله للإدارة.';
  return paid
    ? 'أكّدت الإدارة الدفع؛ لا تحصّل الشركة شيئاً من الزبون.'
    : 'يحوّله الزبون لرمز شام كاش الإدارة، وتؤكده الإدارة قبل تسليم الشحنة للشركة. لا تحصّل الشركة شيئاً.';
}

/** The sum of the parcel, and that none of it passes through the captain's hands. */
export function AmountBlock({ amounts, amountText }: AmountBlockProps) {
  const { colors, s } = useTheme();
  const { headline, prepaid } = amounts;
  // The spoken, shorter counterpart of explanation(). It does not tell paid from unpaid, and a
  // change to either text has to be matched in the other.
  const consequence = prepaid ? 'لا تحصّل الشركة شيئاً.' : 'لا تستلمه ولا يُسجَّل في عهدتك.';
  return (
    <View
      accessible
      aria-label={`${headline} ${amountText}. ${consequence}`}
      style={{ gap: 2, padding: 14, borderRadius: 18, backgroundColor: colors.soft }}
    >
      <Text style={[s.muted, { fontWeight: '700' }]}>{headline}</Text>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.7}
        style={{ fontSize: fitFont(amountText, 22), fontWeight: '700', fontVariant: ['tabular-nums'] }}
      >
        {amountText}
      </Text>
      <Text style={s.muted}>{explanation(amounts)}</Text>
    </View>
  );
}
