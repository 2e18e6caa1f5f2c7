/*
 * Shows a logo, a label and an optional detail line while an answer is awaited. The block is a
 * polite live region marked busy, and the logo is hidden from screen readers, so that only the
 * words are read out. The logo is active only while useForegroundMotion reports the foreground.
 */
import { View } from 'react-native';
import { AnimatedLogo } from '@/ui/loading/animated-logo';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { useForegroundMotion } from './peer-motion';

interface PeerWaitingProps {
  label: string;
  detail?: string;
}

/** Takes the place of what can't be touched until the server has answered. */
export function PeerWaiting({ label, detail }: PeerWaitingProps) {
  const { s } = useTheme();
  const { foreground } = useForegroundMotion();
  return (
    <View aria-live="polite" aria-busy style={{ alignItems: 'center', gap: 6, paddingVertical: 8 }}>
      <View aria-hidden importantForAccessibility="no-hide-descendants">
        <AnimatedLogo size={56} active={foreground} />
      </View>
      <Text style={{ fontWeight: '700', textAlign: 'center' }}>{label}</Text>
      {detail && <Text style={[s.muted, { maxWidth: 320, textAlign: 'center' }]}>{detail}</Text>}
    </View>
  );
}
