/*
 * Pictures a transfer in its four phases and gives it one spoken label. `PeerTransferMark` picks
 * the scene: `Received` draws a ring and a tick, while `Road` shows a badge between two places,
 * moved by `useTravel`. Each scene owns its animated values, so turning accepted unmounts the road
 * and starts the drawing from nothing. All measures are fractions of `size`, apart from small
 * fixed margins. Without motion each scene stands at its final state.
 */
import { useEffect } from 'react';
import { Animated, Easing, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import type { IconName } from '@/domain/looks';
import type { PeerTransferKind } from '@/domain/records/peer';
import { between } from '@/kit/motion/between';
import { DrawnCircle, DrawnPath } from '@/kit/motion/drawn-stroke';
import { glide, redraw } from '@/kit/motion/glide';
import { Icon } from '@/ui/icons/icon';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useTheme } from '@/ui/theme/use-theme';
import { landing, peerMotion, useForegroundMotion } from './peer-motion';

type Phase = 'idle' | 'waiting' | 'sent' | 'accepted';

interface PeerTransferMarkProps {
  kind: PeerTransferKind;
  phase: Phase;
  size?: number;
}

/**
 * Keyed by the type, as `spoken` is, so a new kind or phase doesn't compile until it has its
 * words.
 */
const nouns: Record<PeerTransferKind, string> = { cash: 'التحويل المالي', stock: 'المناقلة المخزنية' };

const spoken: Record<Phase, (noun: string) => string> = {
  idle: (noun) => noun,
  waiting: (noun) => `جارٍ إرسال طلب ${noun}`,
  sent: (noun) => `أُرسل طلب ${noun} وبانتظار المستلم`,
  accepted: (noun) => `تم اعتماد ${noun}`,
};

/** A transfer as a picture: on its way from the sender at the right to the receiver at the left, or received. */
export function PeerTransferMark({ kind, phase, size = 88 }: PeerTransferMarkProps) {
  return (
    <View
      accessible
      role="img"
      aria-label={spoken[phase](nouns[kind])}
      aria-busy={phase === 'waiting'}
      style={{ alignSelf: 'center', width: size * 1.8, height: size + 12, justifyContent: 'center' }}
    >
      {phase === 'accepted' ? <Received size={size} /> : <Road {...{ kind, phase, size }} />}
    </View>
  );
}

/**
 * Gives two values: `progress` is the place along the road, from 0 at the sender to 1 at the
 * receiver, and `bob` is the lift while waiting. The badge rests at 0.5, halfway, until the
 * transfer is sent.
 */
function useTravel(phase: Phase, kind: PeerTransferKind) {
  const { motion } = useForegroundMotion();
  const progress = useAnimatedValue(0.5);
  const bob = useAnimatedValue(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another kind travels anew
  useEffect(() => {
    // A wave that was stopped may have left the badge lifted.
    bob.setValue(0);
    const isSent = phase === 'sent';
    // `Number(!motion)` is 0 with motion, the start of the trip, and 1 without, its end.
    progress.setValue(isSent ? Number(!motion) : 0.5);
    if (!motion || phase === 'idle') return;
    const wave = Easing.inOut(Easing.sin);
    // Sent travels once. Waiting rises and sinks in rounds of 1.5 seconds with no end of its own,
    // so only the cleanup stops it.
    const travel = isSent
      ? glide(progress, 1, peerMotion.send, Easing.inOut(Easing.cubic))
      : Animated.loop(Animated.sequence([glide(bob, 1, 750, wave), glide(bob, 0, 750, wave)]));
    travel.start();
    return () => travel.stop();
  }, [phase, kind, motion, progress, bob]);

  return { progress, bob };
}

function Road({ kind, phase, size }: Required<PeerTransferMarkProps>) {
  const { colors } = useTheme();
  const { progress, bob } = useTravel(phase, kind);
  // Level at both ends and tilted by 8 degrees halfway. It is used only for goods that are sent:
  // the badge rests at 0.5 in the other phases and would otherwise stand crooked. At size 88 the
  // badge shifts from 42.24 right of the middle to 42.24 left of it.
  const tilt = progress.interpolate({ inputRange: [0, 0.5, 1], outputRange: ['0deg', '-8deg', '0deg'] });
  return (
    <>
      <View
        style={{
          position: 'absolute',
          left: size * 0.18,
          right: size * 0.18,
          borderTopWidth: 1.5,
          borderStyle: 'dashed',
          borderColor: colors.field,
        }}
      />
      <Place icon="user" size={size} side="right" />
      <Place icon="inbox" size={size} side="left" />
      <Animated.View
        style={{
          alignSelf: 'center',
          width: size * 0.66,
          height: size * 0.66,
          alignItems: 'center',
          justifyContent: 'center',
          borderWidth: 1.5,
          borderRadius: size * 0.2,
          borderColor: colors.primary,
          backgroundColor: colors.card,
          transform: [
            { translateX: between(progress, size * 0.48, size * -0.48) },
            { translateY: between(bob, 0, -3) },
            { rotate: kind === 'stock' && phase === 'sent' ? tilt : '0deg' },
          ],
        }}
      >
        <Icon name={kind === 'cash' ? 'cash' : 'box'} size={size * 0.32} color={colors.primary} />
      </Animated.View>
      {phase === 'sent' && (
        <View
          style={{
            position: 'absolute',
            left: size * 0.18,
            bottom: 0,
            width: 26,
            height: 26,
            alignItems: 'center',
            justifyContent: 'center',
            borderRadius: 13,
            backgroundColor: colors.warningFill,
          }}
        >
          <Icon name="hourglass" size={15} color={colors.warning} />
        </View>
      )}
    </>
  );
}

/**
 * `side` becomes the style key itself, which pins the spot to that edge of the picture.
 */
function Place({ icon, size, side }: { icon: IconName; size: number; side: 'left' | 'right' }) {
  const { colors } = useTheme();
  return (
    <View
      style={{
        position: 'absolute',
        [side]: 0,
        width: size * 0.54,
        height: size * 0.54,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: size * 0.17,
        backgroundColor: colors.soft,
      }}
    >
      <Icon name={icon} size={size * 0.22} color={colors.muted} />
    </View>
  );
}

function Received({ size }: { size: number }) {
  const { colors } = useTheme();
  const { motion } = useForegroundMotion();
  // The ring and the tick have a value each, so that one can wait for the other.
  const ring = useAnimatedValue(0);
  const tick = useAnimatedValue(0);

  useEffect(() => {
    // Without motion both are fully drawn at once; with it both are emptied, so a replay starts
    // clean.
    ring.setValue(Number(!motion));
    tick.setValue(Number(!motion));
    if (!motion) return;
    // The ring closes in 200 ms and the tick follows in 270.
    const drawing = Animated.sequence([redraw(ring, 1, 200, landing), redraw(tick, 1, 270, landing)]);
    drawing.start();
    return () => drawing.stop();
  }, [motion, ring, tick]);

  // The centre of the drawing, which is `size * 1.8` wide and `size + 12` high: for 88 that is
  // (79.2, 50). The ring is turned by −90 degrees about this point, because an SVG circle starts
  // at the right and should be drawn from the top.
  const [x, y] = [size * 0.9, size / 2 + 6];
  // Shared by both strokes. The tick's `length` repeats the fractions of its path, about 42.9 at
  // size 88; change one and the other must follow, or the drawing no longer matches the line.
  const stroke = { stroke: colors.green, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
  return (
    <Svg width={size * 1.8} height={size + 12}>
      <Circle cx={x} cy={y} r={size * 0.33 + 8} fill={colors.successFill} />
      <DrawnCircle
        {...stroke}
        drawn={ring}
        cx={x}
        cy={y}
        r={size * 0.33}
        strokeWidth={2.5}
        transform={`rotate(-90 ${x} ${y})`}
      />
      <DrawnPath
        {...stroke}
        drawn={tick}
        d={`M${x - size * 0.16} ${y} l${size * 0.11} ${size * 0.11} l${size * 0.23} ${size * -0.24}`}
        length={size * (Math.hypot(0.11, 0.11) + Math.hypot(0.23, 0.24))}
        strokeWidth={3.5}
      />
    </Svg>
  );
}
