/*
 * Draws a button that swaps its label and icon while busy and lets a light band sweep across it.
 * The caller owns busy; WaitButton measures its own width and gives it to Sweep, which animates
 * just while the app is in the foreground and motion is allowed.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Pressable } from 'react-native';
import type { IconName } from '@/domain/looks';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { duration } from '@/kit/motion/timing';
import { useForeground } from '@/ui/hooks/use-foreground';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

interface WaitButtonProps {
  label: string;
  waitLabel: string;
  icon: IconName;
  busy: boolean;
  disabled?: boolean;
  color?: string;
  testID?: string;
  onPress: () => void;
}

/** A button that shows that its work is under way. */
export function WaitButton({
  label,
  waitLabel,
  icon,
  busy,
  disabled = false,
  color,
  testID,
  onPress,
}: WaitButtonProps) {
  const { colors, s } = useTheme();
  // Zero until the first layout. The Sweep waits for a real width, since its band and its path are
  // both computed from it.
  const [width, setWidth] = useState(0);
  // Busy blocks presses just as disabled does, which keeps a second press from starting the work
  // twice. The dimming applies to disabled alone, so a busy button stays at full strength.
  const isBlocked = disabled || busy;
  return (
    <Pressable
      testID={testID}
      role="button"
      aria-label={busy ? waitLabel : label}
      aria-disabled={isBlocked}
      aria-busy={busy}
      disabled={isBlocked}
      onPress={onPress}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={({ pressed }) => [
        s.button,
        { overflow: 'hidden', backgroundColor: color ?? colors.action },
        pressed && { opacity: 0.85 },
        disabled && !busy && { opacity: 0.45 },
      ]}
    >
      {busy && width > 0 && <Sweep width={width} />}
      <Icon name={busy ? 'hourglass' : icon} size={20} color="#fff" />
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.75}
        style={[s.buttonText, { color: '#fff' }]}
      >
        {busy ? waitLabel : label}
      </Text>
    </Pressable>
  );
}

/** A band of light that passes over the button while the captain looks. */
function Sweep({ width }: { width: number }) {
  const motion = useMotion();
  // Turns false when the app leaves the foreground or motion is off; the effect below then cleans
  // up, so no loop runs unseen.
  const plays = useForeground() && motion;
  const progress = useAnimatedValue(0);
  // For a width of 200 the band is 70 wide and travels from 200 to -70, so it starts and ends
  // fully outside the button, whose overflow is hidden.
  const band = width * 0.35;
  // The cleanup stops the loop and sets progress back to 0, so the next run begins at the starting
  // edge and not where the last one halted.
  useEffect(() => {
    if (!plays) return;
    const sweep = Animated.loop(glide(progress, 1, duration.brand, Easing.linear));
    sweep.start();
    return () => {
      sweep.stop();
      progress.setValue(0);
    };
  }, [plays, progress]);

  // This return has to stay below the hooks, which must run in the same order on every render.
  if (!plays) return null;
  return (
    <Animated.View
      style={{
        position: 'absolute',
        left: 0,
        top: 0,
        bottom: 0,
        width: band,
        pointerEvents: 'none',
        backgroundColor: 'rgba(255,255,255,0.22)',
        transform: [{ translateX: between(progress, width, -band) }],
      }}
    />
  );
}
