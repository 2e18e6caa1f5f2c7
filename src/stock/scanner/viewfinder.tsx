/*
 * Stacks the camera's picture, four dark strips, a frame, a line of text and a torch switch in a
 * box of fixed height. Codes and errors go from the camera straight to the caller, and so does a
 * press on the torch. The phase only steers the looks: the colour of the corners, the text, a
 * short pulse when a lookup begins and a line that sweeps while scanning.
 */
import { useEffect } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { duration, ease, native } from '@/kit/motion/timing';
import { touch } from '@/kit/text/layout';
import { Camera } from '@/platform/camera';
import { useIsBehindCard } from '@/platform/card';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import type { Palette } from '@/ui/theme/palettes';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { Corners } from './corners';
import type { ScanPhase } from './scan-phase';

const HEIGHT = 248;
/** The frame in the middle of the picture: what is read is not bound to it. */
const FRAME = { top: '22%', bottom: '22%', left: '9%', right: '9%' } as const;
/**
 * The share left between the two 22% margins of FRAME: 1 - 0.44 = 0.56, so 0.56 × 248 = 138.88.
 * Changing FRAME's top or bottom means changing this too, or the sweeping line misses the frame's
 * edges.
 */
const FRAME_HEIGHT = 0.56 * HEIGHT;
const SHADE = 'rgba(0,0,0,0.46)';

interface Props {
  phase: ScanPhase['kind'];
  torch: boolean;
  onTorch: (on: boolean) => void;
  onCode: (text: string) => void;
  onError: () => void;
}

/**
 * Only 'looking' follows the theme; the others are fixed, as they lie on a picture and not on the
 * theme's background. The lookup covers each kind, so a new phase needs a colour here before it
 * compiles.
 */
const markColor = (phase: ScanPhase['kind'], colors: Palette): string =>
  ({
    scanning: '#FFFFFF',
    looking: colors.accent,
    added: '#4ADE80',
    missing: '#FBBF24',
    failed: '#FBBF24',
  })[phase];

/** The camera's picture, with a frame that shows where to hold the barcode. */
export function Viewfinder({ phase, torch, onTorch, onCode, onError }: Props) {
  const { colors } = useTheme();
  const scale = useFramePulse(phase === 'looking');
  // While this is true the camera is not mounted at all; the black box with its frame, text and
  // switch stays, so the layout does not move.
  const isBehindCard = useIsBehindCard();
  // Later children lie on top, so the camera has to come first. The strips and the frame let
  // touches through.
  return (
    <View style={{ height: HEIGHT, borderRadius: 20, overflow: 'hidden', backgroundColor: '#000' }}>
      {!isBehindCard && (
        <Camera torch={torch} onCode={onCode} onError={onError} style={StyleSheet.absoluteFill} />
      )}
      <Shade />
      <Animated.View style={[{ position: 'absolute', pointerEvents: 'none', transform: [{ scale }] }, FRAME]}>
        <Corners color={markColor(phase, colors)} />
        {phase === 'scanning' && <SweepingLine color={colors.accent} />}
      </Animated.View>
      <Text
        style={{
          position: 'absolute',
          top: 12,
          left: 16,
          right: 16,
          fontSize: 14,
          fontWeight: '700',
          textAlign: 'center',
          color: '#FFFFFF',
        }}
      >
        {phase === 'looking' ? 'تمت القراءة، جارٍ البحث…' : 'وجّه الكاميرا إلى الباركود'}
      </Text>
      <TorchSwitch on={torch} onChange={onTorch} />
    </View>
  );
}

/** Darkens what lies outside the frame. */
const Shade = () => (
  <>
    {[
      { top: 0, left: 0, right: 0, height: FRAME.top },
      { bottom: 0, left: 0, right: 0, height: FRAME.bottom },
      { top: FRAME.top, bottom: FRAME.bottom, left: 0, width: FRAME.left },
      { top: FRAME.top, bottom: FRAME.bottom, right: 0, width: FRAME.right },
    ].map((place) => (
      <View
        key={JSON.stringify(place)}
        style={[{ position: 'absolute', backgroundColor: SHADE, pointerEvents: 'none' }, place]}
      />
    ))}
  </>
);

/** The frame snaps shut for a moment when a code was read. */
function useFramePulse(isLooking: boolean): Animated.Value {
  const motion = useMotion();
  const scale = useAnimatedValue(1);
  useEffect(() => {
    // Runs once as a lookup begins, not in a loop: down to 0.94, then a spring back to 1.
    if (!isLooking || !motion) return;
    const pulse = Animated.sequence([
      glide(scale, 0.94, duration.press),
      Animated.spring(scale, { toValue: 1, speed: 18, bounciness: 10, useNativeDriver: native }),
    ]);
    pulse.start();
    return () => {
      pulse.stop();
      // A lookup can end in the middle of the pulse; without this the frame would stay at the size
      // it had just then.
      scale.setValue(1);
    };
  }, [isLooking, motion, scale]);
  return scale;
}

function SweepingLine({ color }: { color: string }) {
  const motion = useMotion();
  const place = useAnimatedValue(0);
  useEffect(() => {
    if (!motion) {
      // Without motion the line rests halfway, at (10 + 126.88) / 2 = 68.44 from the frame's top.
      place.setValue(0.5);
      return;
    }
    // The value may still be at 0.5 from a time without motion; each sweep starts at the top.
    place.setValue(0);
    const sweep = Animated.loop(
      Animated.sequence([
        glide(place, 1, duration.breathe, ease.inOut),
        glide(place, 0, duration.breathe, ease.inOut),
      ]),
    );
    sweep.start();
    return () => sweep.stop();
  }, [motion, place]);

  // Turns 0 to 1 into 10 to 126.88. The line is 2 high, so at its lowest it ends 10 above the
  // frame's bottom, the same gap as at the top.
  const translateY = place.interpolate({ inputRange: [0, 1], outputRange: [10, FRAME_HEIGHT - 12] });
  return (
    <Animated.View
      style={{
        position: 'absolute',
        top: 0,
        left: 14,
        right: 14,
        height: 2,
        borderRadius: 1,
        backgroundColor: color,
        transform: [{ translateY }],
      }}
    />
  );
}

/**
 * Keeps no state: a press asks for the opposite of `on`, and the look changes only once the caller
 * passes the new value back.
 */
function TorchSwitch({ on, onChange }: { on: boolean; onChange: (on: boolean) => void }) {
  const { colors } = useTheme();
  return (
    <Pressable
      role="switch"
      aria-label="ضوء الكاميرا"
      aria-checked={on}
      onPress={() => onChange(!on)}
      style={{
        position: 'absolute',
        bottom: 8,
        left: 8,
        width: touch,
        height: touch,
        borderRadius: touch / 2,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: on ? colors.accent : 'rgba(0,0,0,0.55)',
      }}
    >
      <Icon name="flash" size={20} color={on ? colors.onAccent : '#FFFFFF'} />
    </Pressable>
  );
}
