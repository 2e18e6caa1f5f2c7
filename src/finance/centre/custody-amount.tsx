/*
 * Draws the balance in one of three forms: a waiting logo while there is none, a fixed mask while
 * amounts are hidden, and otherwise a rolling number. The last two share one style, so hiding the
 * amount changes neither its size nor its line height.
 */
import { useWindowDimensions, View } from 'react-native';
import { hiddenAmount, maskedAmount, money } from '@/domain/money';
import type { Numeric } from '@/domain/records/vocabulary';
import { figures } from '@/kit/finance/figures';
import { AnimatedLogo } from '@/kit/logo/animated-logo';
import { RollingNumber } from '@/ui/controls/rolling-number';
import { Text } from '@/ui/text/text';

const WIDEST = 760;
const MARGINS = 80;
/** Of a character's height. */
const CHARACTER = 0.62;

/** As large as the card allows on one line. */
const sizeFor = (text: string, width: number): number =>
  Math.min(40, Math.max(26, Math.floor((Math.min(width, WIDEST) - MARGINS) / (CHARACTER * text.length))));

interface Props {
  balance?: Numeric;
  hidden: boolean;
  currency: string;
}

/** The one figure that the finance centre is about. */
export function CustodyAmount({ balance, hidden, currency }: Props) {
  const { width } = useWindowDimensions();
  if (balance === undefined)
    return (
      <View style={{ alignItems: 'flex-end', paddingTop: 8 }}>
        <AnimatedLogo size={44} mode="wait" label="جارٍ تحميل المركز المالي" />
      </View>
    );

  // Fitted to the unmasked text even while hidden. On a screen 390 wide, 16 characters give 310 /
  // (0.62 × 16) = 31.25, so 31; ten characters would give 50 and are held to 40.
  const fontSize = sizeFor(money(balance, currency), width);
  const style = {
    fontSize,
    lineHeight: Math.round(1.4 * fontSize),
    fontWeight: '700',
    color: '#fff',
  } as const;
  return hidden ? (
    <Text aria-label="المبلغ مخفي" style={style}>
      {hiddenAmount}
    </Text>
  ) : (
    <RollingNumber
      testID="custody-balance"
      value={Number(balance)}
      format={maskedAmount(false, currency)}
      style={[style, { ...figures }]}
    />
  );
}
