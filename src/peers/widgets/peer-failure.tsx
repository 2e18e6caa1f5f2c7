/*
 * Shows an error in a coloured box, with a retry button if the caller can retry. The text has the
 * alert role, and the icon beside it swells once for attention. `Pop` is keyed by the message, so
 * a different text mounts it afresh and plays the movement again, while the same text drawn again
 * stays still.
 */
import { type ReactNode, useEffect } from 'react';
import { Animated, Easing, type LayoutChangeEvent, View } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { Button } from '@/ui/controls/button';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useTheme } from '@/ui/theme/use-theme';
import { landing, useForegroundMotion } from './peer-motion';

interface PeerFailureProps {
  /** Nothing shows without one. */
  message: string;
  /**
   * Without it no button is drawn.
   */
  onRetry?: () => void;
  /**
   * Disables the button and changes its label, which keeps a second retry from starting while one
   * runs.
   */
  busy?: boolean;
  /** Told where it stands. */
  onPlace?: (event: LayoutChangeEvent) => void;
}

export function PeerFailure({ message, onRetry, busy = false, onPlace }: PeerFailureProps) {
  const { colors, s } = useTheme();
  // An empty message hides the retry button as well.
  if (message === '') return null;
  return (
    <View
      onLayout={onPlace}
      style={{ gap: 10, padding: 14, borderRadius: 16, backgroundColor: colors.dangerFill }}
    >
      <View style={[s.row, { alignItems: 'flex-start' }]}>
        {/* A new message makes itself known. */}
        <Pop key={message}>
          <Icon name="xc" size={22} color={colors.red} />
        </Pop>
        <Text role="alert" style={{ flex: 1, color: colors.red }}>
          {message}
        </Text>
      </View>
      {onRetry && (
        <Button
          outline
          icon="refresh"
          label={busy ? 'جارٍ التحقق…' : 'إعادة المحاولة'}
          disabled={busy}
          onPress={onRetry}
        />
      )}
    </View>
  );
}

function Pop({ children }: { children: ReactNode }) {
  const { motion } = useForegroundMotion();
  const scale = useAnimatedValue(1);
  // The message isn't among the dependencies: the key on `Pop` starts this again. It grows to 1.1
  // in 100 ms and returns in 160.
  useEffect(() => {
    // Back to full size first, since a stopped pop may have left it in between.
    scale.setValue(1);
    if (!motion) return;
    const pop = Animated.sequence([
      glide(scale, 1.1, 100, Easing.out(Easing.quad)),
      glide(scale, 1, 160, landing),
    ]);
    pop.start();
    return () => pop.stop();
  }, [motion, scale]);
  return <Animated.View style={{ paddingTop: 3, transform: [{ scale }] }}>{children}</Animated.View>;
}
