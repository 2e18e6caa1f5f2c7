/*
 * Confirms an uploaded notice with a green card: a thumbnail, the words of success and a button
 * for another picture. It draws only what its props give it and loads nothing from the server
 * itself.
 */
import { Image, View } from 'react-native';
import { PillButton } from '@/shipping/widgets/pill-button';
import { Row } from '@/shipping/widgets/row';
import { Entrance } from '@/ui/motion/entrance';
import { ShippingGlyph } from '@/ui/shipping/shipping-glyph';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface StoredNoticeProps {
  /**
   * ShippingReceiptCapture passes the file on this phone, not an address of the server's copy.
   */
  uri: string;
  readonly: boolean;
  /**
   * There this runs takeAnother, which clears the value first, so the card is gone before a new
   * picture exists.
   */
  onRetake: () => void;
}

/** The server has the picture. */
export function StoredNotice({ uri, readonly, onRetake }: StoredNoticeProps) {
  const { colors, s } = useTheme();
  // The accessible view gives thumbnail and texts one label. The button stands outside it and can
  // be reached on its own.
  return (
    <Entrance
      distance={16}
      style={{
        gap: 12,
        padding: 12,
        borderWidth: 1,
        borderRadius: 20,
        borderColor: colors.green,
        backgroundColor: colors.successFill,
      }}
    >
      <View accessible aria-label="تم رفع إشعار الشحن" aria-live="polite" style={[s.row, { gap: 12 }]}>
        <Image
          source={{ uri }}
          aria-label="صورة إشعار الشحن"
          style={{ width: 72, height: 72, borderRadius: 12, backgroundColor: colors.soft }}
        />
        <View style={{ flex: 1 }}>
          <Row>
            <ShippingGlyph name="check" size={22} color={colors.green} />
            <Text style={{ fontWeight: '700', color: colors.green }}>تم رفع إشعار الشحن</Text>
          </Row>
          <Text style={s.muted}>الصورة محفوظة ويراها المسوّق.</Text>
        </View>
      </View>
      <PillButton kind="outline" icon="camera" label="إعادة التصوير" disabled={readonly} onPress={onRetake} />
    </Entrance>
  );
}
