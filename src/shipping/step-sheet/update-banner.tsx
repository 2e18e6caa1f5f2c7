/*
 * Draws a warning card with a single action, photographing the amended notice. It holds no state
 * and does not decide when it is due: the parent renders it and handles the press.
 */
import { View } from 'react-native';
import { PillButton } from '@/shipping/widgets/pill-button';
import { ShippingGlyph } from '@/ui/shipping/shipping-glyph';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface UpdateBannerProps {
  /**
   * Disables the button only; the text stays, so the captain can still read what has to be done.
   */
  readonly: boolean;
  onPress: () => void;
}

/** The parcel came from another order, whose customer the carrier would still ask for. */
export function UpdateBanner({ readonly, onPress }: UpdateBannerProps) {
  const { colors, s } = useTheme();
  // 'flex-start' keeps the glyph level with the first line when the text beside it wraps.
  return (
    <View
      role="alert"
      testID="shipping-update-banner"
      style={{ gap: 10, padding: 14, borderRadius: 18, backgroundColor: colors.warningFill }}
    >
      <View style={[s.row, { alignItems: 'flex-start' }]}>
        <ShippingGlyph name="parcel" size={26} color={colors.warning} />
        <View style={{ flex: 1, gap: 2 }}>
          <Text style={{ fontWeight: '700', color: colors.warning }}>
            حدّث اسم المستلم عند الشركة ثم صوّر الإشعار المعدّل
          </Text>
          <Text style={{ fontSize: 13 }}>
            هذه الشحنة أُخذت من طلب آخر. اسم المستلم على إشعار الشركة ما زال القديم.
          </Text>
        </View>
      </View>
      <PillButton icon="camera" label="صوّر الإشعار المعدّل" disabled={readonly} onPress={onPress} />
    </View>
  );
}
