/*
 * Draws the notice field while it has no picture: a dashed box with a title, a hint and a button
 * that opens the camera. It holds no state.
 */
import { View } from 'react-native';
import { PillButton } from '@/shipping/widgets/pill-button';
import { ShippingGlyph } from '@/ui/shipping/shipping-glyph';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface NoticePanelProps {
  title: string;
  hint: string;
  /**
   * Only turns the border red. The words of the error stand below the panel, put there by
   * ShippingReceiptCapture.
   */
  hasError: boolean;
  readonly: boolean;
  onOpen: () => void;
}

/** Asks for the picture. */
export function NoticePanel({ title, hint, hasError, readonly, onOpen }: NoticePanelProps) {
  const { colors, s } = useTheme();
  return (
    <View
      style={{
        alignItems: 'center',
        gap: 8,
        padding: 16,
        borderWidth: 1.5,
        borderStyle: 'dashed',
        borderRadius: 20,
        borderColor: hasError ? colors.red : colors.field,
      }}
    >
      <ShippingGlyph name="parcel" size={32} />
      <Text style={{ fontWeight: '700', textAlign: 'center' }}>{title}</Text>
      <Text style={[s.muted, { textAlign: 'center' }]}>{hint}</Text>
      <PillButton kind="outline" icon="camera" label="افتح الكاميرا" disabled={readonly} onPress={onOpen} />
    </View>
  );
}
