/*
 * Draws a card with the amount the carrier collects on a parcel and, below a rule, what follows
 * from it. Amounts go through the formatter m only for display, while the tests and the
 * subtraction use the unformatted values. The fee lines and the owed line are decided separately,
 * so one can show without the other.
 */
import { View } from 'react-native';
import { twoDecimals } from '@/domain/cents';
import type { AmountFormat } from '@/domain/money';
import type { CarrierOrder } from '@/domain/records/carrier';
import { Line } from '@/finance/carriers/widgets/line';
import { figures } from '@/kit/finance/figures';
import { Text } from '@/ui/text/text';
import { fitFont } from '@/ui/theme/fit-font';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  parcel: CarrierOrder;
  m: AmountFormat;
}

/** What the carrier takes from the customer, and what becomes of it. */
export function ParcelMoney({ parcel, m }: Props) {
  const { colors, s } = useTheme();
  const { cod_amount, expected_fee: fee, owed_amount, state, status } = parcel;
  const collected = m(cod_amount);
  // A fee of 0 still counts, as only null and undefined are ruled out. The net stops at zero: 5
  // collected with a fee of 8 shows 0 and not -3.
  const isDue = state === 'due' && fee != null;
  // A missing amount becomes NaN or 0 here, and neither is above 0, so the line stays away.
  const isOwed = Number(owed_amount) > 0 && status === 'delivered';
  return (
    <View style={{ padding: 16, borderRadius: 20, backgroundColor: colors.soft }}>
      <Text style={s.muted}>تحصّله الشركة من الزبون</Text>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.6}
        style={{ fontSize: fitFont(collected, 30), fontWeight: '700', ...figures }}
      >
        {collected}
      </Text>
      {(isDue || isOwed) && <View style={s.hr} />}
      {isDue && (
        <>
          <Line label="رسوم الشركة المتوقعة" value={m(fee)} />
          <Line strong label="صافي متوقع لك" value={m(Math.max(0, twoDecimals(Number(cod_amount) - fee)))} />
        </>
      )}
      {isOwed && <Line label="على رصيد الشحن للإدارة" value={m(owed_amount)} />}
    </View>
  );
}
