/*
 * Draws a track whose thumb is dragged from right to left to send a request, with fill, label and
 * dock changing along the way. The measured width gives the travel, `useSlide` turns gestures,
 * keys and props into a phase and animated values, and `slideLooks` turns those values into
 * styles. The phase picks the words and their insets. Outcomes come back through the `busy` and
 * `done` props, not through the answer of `onConfirm` as far as this component is concerned.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { withAlpha } from '@/kit/theme/colors';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { activationKeys } from './activation-keys';
import { PRIMED, type SlideHaptic, type SlidePhase } from './slide-control';
import { PAD, slideLooks, THUMB } from './slide-looks';
import { Chevron } from './slide-marks';
import { SlideThumb } from './slide-thumb';
import { useSlide } from './use-slide';

const HEIGHT = 56;
/**
 * Two less than `HEIGHT`: with its offset of 1 at the top and left, the ring keeps a gap of 1 on
 * both long sides of the track.
 */
const DOCK = 54;

interface Props {
  /**
   * Shown while idle. It has no default, so without it the resting track bears no words.
   */
  label?: string;
  armedLabel?: string;
  tappedLabel?: string;
  busyLabel?: string;
  doneLabel?: string;
  failedLabel?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  disabled?: boolean;
  /** The request is running. */
  busy?: boolean;
  /** The request has succeeded; only the next one leaves this state. */
  done?: boolean;
  /** Sends the request. How it goes is told by `busy` and `done`. */
  onConfirm: () => unknown;
  onHaptic?: (kind: SlideHaptic) => void;
  /**
   * Lands on the accessible button inside the track, not on the outermost view.
   */
  testID?: string;
  thumbTestID?: string;
  /**
   * Applied last, so it overrides the track's own width, colour and even the fading of a disabled
   * track.
   */
  style?: StyleProp<ViewStyle>;
}

/** Sends a request only after a slide into the ring at the left, or two taps on the thumb. */
export function SlideToConfirm({
  label,
  armedLabel = 'أفلتي للإرسال',
  tappedLabel = 'اضغطي مرة أخرى للإرسال',
  busyLabel = 'جارٍ إرسال الطلب…',
  doneLabel = 'أُرسل الطلب',
  failedLabel = 'تعذّر الإرسال، اسحبي مرة أخرى',
  accessibilityLabel,
  accessibilityHint,
  disabled = false,
  busy = false,
  done = false,
  onConfirm,
  onHaptic,
  testID,
  thumbTestID,
  style,
}: Props) {
  const theme = useUITheme();
  const still = useReduceMotion();
  // Zero until the first layout. Fill, sheen and wipe wait for a real width, because their styles
  // are worked out from it.
  const [trackWidth, setTrackWidth] = useState(0);
  // Distance the thumb can cover, with `PAD` kept free at both ends. The clamp stops an unmeasured
  // or very narrow track from giving a negative travel.
  const travel = Math.max(0, trackWidth - THUMB - 2 * PAD);
  // Built anew on each render; `useSlide` hands the newest set to its lasting controller after the
  // commit.
  const inputs = { travel, still, disabled, busy, done, onConfirm, onHaptic };
  const { phase, values, panHandlers, activate } = useSlide(inputs);
  const looks = slideLooks(values, trackWidth, travel);
  // `launch` and `busy` share their words, so the label doesn't change when one follows the other.
  const text: Record<SlidePhase, string | undefined> = {
    idle: label,
    armed: armedLabel,
    primed: tappedLabel,
    launch: busyLabel,
    busy: busyLabel,
    done: doneLabel,
    failed: failedLabel,
  };
  // Phases in which the words no longer need to leave room for the thumb at the right.
  const isLeft = phase === 'primed' || phase === 'launch' || phase === 'busy' || phase === 'done';
  // An inset of 60 clears the dock, which ends 55 from the left, or the resting thumb at the
  // right. When primed, the words also move right by the part of the travel still ahead: with a
  // `PRIMED` of 0.75 and a travel of 200, `left` would be 60 + 50 = 110.
  const face = {
    text: text[phase],
    left: 60 + (phase === 'primed' ? Math.round((1 - PRIMED) * travel) : 0),
    right: isLeft ? 16 : 60,
  };
  const isBusy = phase === 'launch' || phase === 'busy';

  // The thumb, train and docks stand outside the clipped button, so its rounded edge doesn't cut
  // them. Order matters: the thumb comes last and is drawn on top, while train and docks let
  // touches through. A track that is disabled because it is busy or done stays at full opacity.
  return (
    <View
      onLayout={({ nativeEvent }) => setTrackWidth(Math.round(nativeEvent.layout.width))}
      style={[
        styles.track,
        { backgroundColor: theme.brandSoft, opacity: disabled && !busy && !done ? 0.55 : 1 },
        style,
      ]}
    >
      <View
        accessible
        focusable={!disabled}
        role="button"
        aria-label={accessibilityLabel}
        accessibilityHint={accessibilityHint}
        aria-disabled={disabled || busy || done}
        aria-busy={busy}
        aria-valuetext={isBusy || phase === 'done' || phase === 'failed' ? text[phase] : undefined}
        aria-live="polite"
        accessibilityActions={[{ name: 'activate' }]}
        onAccessibilityAction={({ nativeEvent }) => {
          // The thumb is hidden from assistive technology, so this action and the activation keys
          // lead to `activate` without a drag.
          if (nativeEvent.actionName === 'activate') activate();
        }}
        {...activationKeys(activate)}
        testID={testID}
        style={styles.clip}
      >
        {trackWidth > 0 && (
          <Animated.View
            style={[StyleSheet.absoluteFill, { backgroundColor: theme.brandFill ?? theme.brand }, looks.fill]}
          />
        )}
        {trackWidth > 0 && isBusy && !still && (
          <Animated.View style={[styles.sheen, looks.sheen]}>
            <LinearGradient
              colors={[
                withAlpha(theme.onBrand, 0),
                withAlpha(theme.onBrand, 0.3),
                withAlpha(theme.onBrand, 0),
              ]}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 0 }}
              style={{ flex: 1 }}
            />
          </Animated.View>
        )}
        <Face {...face} color={theme.brand} />
        {trackWidth > 0 && (
          // The same letters once more, shown only where the fill has passed beneath them.
          <Animated.View aria-hidden style={[styles.wipe, looks.fill]}>
            <Animated.View style={[StyleSheet.absoluteFill, looks.inFill]}>
              <Face {...face} color={theme.onBrand} />
            </Animated.View>
          </Animated.View>
        )}
      </View>
      <Animated.View aria-hidden style={[rtlRow, styles.train, looks.train]}>
        {looks.trainDots.map((dot, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: three places that never change
          <Animated.View key={index} style={dot}>
            <Chevron size={14} color={theme.brand} />
          </Animated.View>
        ))}
      </Animated.View>
      <Animated.View style={[styles.dock, { borderColor: theme.gold }, looks.restingDock]} />
      <Animated.View style={[styles.dock, { borderColor: theme.goldInk }, looks.litDock]} />
      <SlideThumb looks={looks} isDone={phase === 'done'} panHandlers={panHandlers} testID={thumbTestID} />
    </View>
  );
}

interface FaceProps {
  text?: string;
  color: string;
  left: number;
  right: number;
}

/**
 * Drawn twice, in brand ink on the track and in `onBrand` ink within the fill. Both copies need
 * the same text and insets, or the letters would not meet at the edge of the fill.
 */
const Face = ({ text, color, left, right }: FaceProps) => (
  <View style={[styles.face, { left, right }]}>
    <T bold center numberOfLines={2} color={color}>
      {text}
    </T>
  </View>
);

const styles = StyleSheet.create({
  track: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 440,
    height: HEIGHT,
    borderRadius: HEIGHT / 2,
  },
  clip: {
    ...StyleSheet.absoluteFill,
    borderRadius: HEIGHT / 2,
    overflow: 'hidden',
  },
  sheen: { position: 'absolute', top: 0, bottom: 0, left: 0 },
  wipe: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  face: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  train: { position: 'absolute', top: 0, bottom: 0, right: 58, pointerEvents: 'none' },
  dock: {
    position: 'absolute',
    top: 1,
    left: 1,
    width: DOCK,
    height: DOCK,
    borderWidth: 2,
    borderRadius: DOCK / 2,
    pointerEvents: 'none',
  },
});
