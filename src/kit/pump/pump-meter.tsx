/*
 * Shows what a request leaves of an available amount, as a card with a counter and a gauge. The
 * model works out the remainder and whether the request goes over; the warning hook turns that
 * into movement, tint and a look, which picks the colours handed to counter and gauge. Hiding the
 * amount overrules the warning and shortens the card to one line. The card speaks as a single
 * element, so its contents are hidden from screen readers.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { duration } from '@/kit/motion/timing';
import { useEntrance } from '@/kit/motion/use-entrance';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { meaningColors } from '@/kit/theme/meaning';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { pumpFigure } from './figure';
import { Gauge } from './gauge';
import { type MeterMark, pumpMeterModel } from './meter-model';
import { PumpCounter } from './pump-counter';
import { useWarning } from './use-warning';

interface Props {
  available: number;
  requested?: number;
  /** Amounts to compare the request with. */
  marks?: readonly MeterMark[];
  /**
   * Also takes the amounts out of the spoken text.
   */
  hidden?: boolean;
  /**
   * Shows changes without motion, and the card without its entrance.
   */
  still?: boolean;
  /** One line. */
  compact?: boolean;
  label?: string;
  currency?: string;
  /**
   * Used in the spoken text, where the drawn currency is a short form.
   */
  spokenCurrency?: string;
  onHaptic?: (kind: 'warning') => void;
  /** Rises into its place when first shown. */
  enter?: boolean;
  enterDelay?: number;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** What a request would leave of the available amount. */
export function PumpMeter({
  available,
  requested,
  marks,
  hidden = false,
  still = false,
  compact = false,
  label = 'المتاح للقبض',
  currency = 'ل.س',
  spokenCurrency = 'ليرة سورية',
  onHaptic,
  enter = true,
  enterDelay = 60,
  testID,
  style,
}: Props) {
  const theme = useUITheme();
  // One switch for the user's setting and the prop, shared by warning, pulse, counter and gauge.
  const calm = useReduceMotion() || still;
  const model = pumpMeterModel({ available, requested, marks });
  // A warning would tell something about a hidden amount, so hiding ends it.
  const warned = model.isOver && !hidden;
  const { tint, blink, shake, look, isBlinking } = useWarning({ warned, calm, onHaptic });
  // A hidden meter takes the one-line layout even if it isn't compact, because the line with the
  // total would show an amount.
  const isLine = compact || hidden;
  const entry = useEntrance({ plays: enter && !still, delay: enterDelay });
  const pulse = usePulse(isLine, calm);

  const warning = meaningColors(theme, 'attention');
  // The colours follow the look from the warning hook, whereas the spoken text follows the request
  // directly. The check for hidden takes the warning colours away in the same render.
  const isWarning = look && !hidden;
  const ink = isWarning ? warning.ink : theme.onHero;
  // Hidden comes first so that no amount is spoken. With 1000 available and 1200 requested, the
  // text names the 200 that are too much, since the remainder is just 0.
  const spoken = () => {
    if (hidden) return `${label} مخفي`;
    if (warned) return `المبلغ المطلوب أكثر من المتاح بـ ${pumpFigure(model.over)} ${spokenCurrency}`;
    return `${label} ${pumpFigure(model.remaining)} ${spokenCurrency}`;
  };

  const caption = (
    <T bold size={13} numberOfLines={1} color={ink} style={{ flexShrink: isLine ? 1 : 0 }}>
      {label}
    </T>
  );
  // The shade takes the card's own colour at the moment, so it must change along with the warning
  // look.
  const counter = (
    <PumpCounter
      drum
      value={model.remaining}
      hidden={hidden}
      color={ink}
      size={isLine ? 22 : 26}
      shade={isWarning ? warning.fill : theme.heroFrom}
      currency={currency}
      accessible={false}
      still={calm}
    />
  );

  // Shake and rise move the outer view, while the inner one clips the layers to the round corners.
  // Blink, pulse and entrance are multiplied, so that each can run without overwriting the opacity
  // of another. While blinking, the contents are faded as one layer; otherwise overlapping parts
  // would show through each other. In one line the gauge's wrapper has no padding and, as the
  // compact gauge is positioned absolutely, no height, which puts the bar on the card's lower
  // edge.
  return (
    <Animated.View
      accessible
      role="group"
      aria-label={spoken()}
      testID={testID}
      style={[
        {
          alignSelf: 'stretch',
          borderRadius: theme.radius.md,
          borderWidth: theme.heroEdge ? 1 : 0,
          borderColor: theme.heroEdge,
          // What shines through at the corners must not stand out from the colours above it.
          backgroundColor: isWarning ? warning.fill : theme.heroTo,
          transform: [{ translateX: shake }, { translateY: between(entry, 10, 0) }],
        },
        style,
      ]}
    >
      <View aria-hidden style={{ borderRadius: theme.radius.md, overflow: 'hidden' }}>
        <LinearGradient
          colors={[theme.heroFrom, theme.heroTo]}
          start={{ x: 1, y: 0 }}
          end={{ x: 0, y: 1 }}
          style={StyleSheet.absoluteFill}
        />
        {!hidden && (
          <Animated.View
            style={[StyleSheet.absoluteFill, { backgroundColor: theme.warningSoft, opacity: tint }]}
          />
        )}
        <View style={[styles.glass, { backgroundColor: theme.onHero }]} />
        <Animated.View
          needsOffscreenAlphaCompositing={isBlinking}
          renderToHardwareTextureAndroid={isBlinking}
          style={{ opacity: Animated.multiply(Animated.multiply(blink, pulse), entry) }}
        >
          {isLine ? (
            <View style={[rtlRow, styles.apart, { paddingHorizontal: 16, paddingVertical: 10 }]}>
              {caption}
              {counter}
            </View>
          ) : (
            <View style={{ gap: 10, paddingHorizontal: 16, paddingTop: 12 }}>
              <View style={[rtlRow, styles.apart]}>
                {caption}
                <T
                  size={12}
                  numberOfLines={1}
                  color={ink}
                  style={{ flexShrink: 1, textAlign: 'left', opacity: 0.78 }}
                >
                  من أصل {pumpFigure(available)} {currency}
                </T>
              </View>
              {counter}
            </View>
          )}
          <View style={!isLine && { paddingHorizontal: 16, paddingTop: 12, paddingBottom: 14 }}>
            <Gauge
              ratio={warned ? 0 : model.ratio}
              ticks={hidden || warned ? [] : model.tickMarks}
              hidden={hidden}
              ink={ink}
              fill={theme.gold}
              calm={calm}
              compact={isLine}
            />
          </View>
        </Animated.View>
      </View>
    </Animated.View>
  );
}

/** The contents come up again when their layout has changed. */
function usePulse(isLine: boolean, calm: boolean) {
  // Starts at 1: the first layout appears without a pulse.
  const [pulse] = useState(() => new Animated.Value(1));
  // The layout last dealt with, in a ref because noting it needs no render.
  const shown = useRef(isLine);
  useEffect(() => {
    // The effect also runs when calm changes, which is no reason for a pulse.
    if (shown.current === isLine) return;
    // Noted before the check for calm; otherwise a layout changed without motion would pulse
    // later, when motion is allowed again.
    shown.current = isLine;
    if (calm) return;
    // Drops at once to 0.35, hiding part of the jump between the layouts, and rises from there.
    pulse.setValue(0.35);
    const rise = glide(pulse, 1, duration.feedback);
    rise.start();
    return () => rise.stop();
  }, [isLine, calm, pulse]);
  return pulse;
}

const styles = StyleSheet.create({
  apart: { justifyContent: 'space-between', gap: 12 },
  glass: {
    position: 'absolute',
    top: 0,
    left: 12,
    right: 12,
    height: StyleSheet.hairlineWidth,
    opacity: 0.22,
  },
});
