/*
 * Shows a centred notice that no action is available now, with the caller's reason beneath it, in
 * a polite live region so that a screen reader can announce it without interrupting.
 */
import { View } from 'react-native';
import { StateGlyph } from '@/kit/feedback/state-glyph';
import { PillButton } from '@/shipping/widgets/pill-button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface NoStepsProps {
  reason: string;
  /**
   * Without a handler the close button is left out.
   */
  onClose?: () => void;
}

export function NoSteps({ reason, onClose }: NoStepsProps) {
  const { s } = useTheme();
  return (
    <View aria-live="polite" style={{ alignItems: 'center', gap: 8, paddingVertical: 12 }}>
      <StateGlyph meaning="info" size={44} />
      <Text style={{ fontWeight: '700', textAlign: 'center' }}>لا إجراءات متاحة الآن</Text>
      <Text style={[s.muted, { textAlign: 'center' }]}>{reason}</Text>
      {onClose && <PillButton kind="outline" label="إغلاق" onPress={onClose} />}
    </View>
  );
}
