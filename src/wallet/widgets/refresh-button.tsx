/*
 * Draws a button that asks for a refresh and words its state as running, failed or idle. The
 * caller owns that state; the button picks the words, blocks presses and turns its icon while
 * busy. The turning pauses when motion is off or the app is in the background, while the words
 * still tell that work is running.
 */
import { useEffect } from 'react';
import { Animated, Easing, Pressable } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { rtlRow } from '@/kit/text/layout';
import { useForeground } from '@/ui/hooks/use-foreground';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';

interface RefreshButtonProps {
  /** What it reads again. */
  what: string;
  busy: boolean;
  disabled: boolean;
  /** The last refresh failed. */
  retry: boolean;
  onPress: () => void;
}

/**
 * The shown words stay short for the button; the spoken ones are its aria-label and, except for
 * retry, name what is refreshed.
 */
const words = {
  busy: { shown: 'جارٍ التحديث', spoken: (what: string) => `جارٍ تحديث ${what}` },
  retry: { shown: 'إعادة المحاولة', spoken: () => 'إعادة محاولة التحديث' },
  idle: { shown: 'تحديث', spoken: (what: string) => `تحديث ${what}` },
};

export function RefreshButton({ what, busy, disabled, retry, onPress }: RefreshButtonProps) {
  // Running work blocks presses too, but only disabled dims the button.
  const isBlocked = disabled || busy;
  // Busy wins over retry, so a new attempt after a failure reads as running, not as failed.
  const { shown, spoken } = words[busy ? 'busy' : retry ? 'retry' : 'idle'];
  return (
    <Pressable
      role="button"
      aria-label={spoken(what)}
      aria-busy={busy}
      aria-disabled={isBlocked}
      disabled={isBlocked}
      onPress={onPress}
      style={({ pressed }) => [
        rtlRow,
        {
          flexShrink: 0,
          minHeight: 48,
          gap: 8,
          paddingHorizontal: 16,
          borderRadius: 24,
          backgroundColor: 'rgba(255,255,255,0.14)',
          opacity: disabled ? 0.5 : pressed ? 0.75 : 1,
        },
      ]}
    >
      <Spinning on={busy}>
        <Icon name="refresh" size={18} color="#fff" />
      </Spinning>
      <Text numberOfLines={1} style={{ fontSize: 14, fontWeight: '700', color: '#fff' }}>
        {shown}
      </Text>
    </Pressable>
  );
}

/** Turns while the work runs and the captain looks. */
function Spinning({ on, children }: { on: boolean; children: React.ReactNode }) {
  const isForeground = useForeground();
  const plays = useMotion() && on && isForeground;
  const turn = useAnimatedValue(0);
  useEffect(() => {
    if (!plays) return;
    // One turn takes 800 ms at an even pace; 0 and 360 degrees look the same, so the loop shows no
    // seam.
    const spin = Animated.loop(glide(turn, 1, 800, Easing.linear));
    spin.start();
    // Back to 0, so that the icon rests upright and the next spin starts from the beginning.
    return () => {
      spin.stop();
      turn.setValue(0);
    };
  }, [plays, turn]);
  return (
    <Animated.View style={{ transform: [{ rotate: between(turn, '0deg', '360deg') }] }}>
      {children}
    </Animated.View>
  );
}
