/*
 * Draws one shipping operation as a pressable card and reports the choice to its parent. When
 * motion is allowed, a press only sets isPicked; an effect then runs the fill beside a timer of
 * the same length, and the timer calls onChoose. When motion is to be still, the press reports at
 * once. Texts, glyph and tone come from tables keyed by the operation, and whether the card may be
 * pressed is decided by the parent.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, View } from 'react-native';
import { type ShippingOp, shippingOpRules } from '@/domain/shipping/steps';
import { glide } from '@/kit/motion/glide';
import { rtlRow } from '@/kit/text/layout';
import { opTitles } from '@/shipping/step-sheet/step-texts';
import { buzz } from '@/shipping/widgets/buzz';
import { Touchable } from '@/shipping/widgets/touchable';
import { Icon } from '@/ui/icons/icon';
import { shippingMotion } from '@/ui/motion/shipping-motion';
import { useStill } from '@/ui/motion/use-still';
import { ShippingGlyph } from '@/ui/shipping/shipping-glyph';
import { Text } from '@/ui/text/text';
import type { Palette } from '@/ui/theme/palettes';
import { toneColors } from '@/ui/theme/tone-colors';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useTheme } from '@/ui/theme/use-theme';

interface OpCardProps {
  op: ShippingOp;
  /** The step that comes next. */
  main?: boolean;
  /**
   * A minimum: a title with two lines of hint may push the card taller.
   */
  height: number;
  disabled: boolean;
  onChoose: (op: ShippingOp) => void;
}

/**
 * The main card is checked first, so it is white on the action colour whatever the operation, even
 * for cancel_by_customer. On other cards the glyph takes the ink of the operation's tone, and only
 * that cancellation gets a red frame and title.
 */
function faceOf(colors: Palette, op: ShippingOp, main: boolean) {
  const { action, card, border, text, muted, red } = colors;
  if (main) return { fill: action, frame: action, glyph: '#fff', title: '#fff', hint: '#fff' };
  const isCancel = op === 'cancel_by_customer';
  const { ink } = toneColors(colors, shippingOpRules[op].tone);
  return {
    fill: card,
    frame: isCancel ? red : border,
    glyph: ink,
    title: isCancel ? red : text,
    hint: muted,
  };
}

/** A step to choose. It fills before it opens, so that the finger sees what it hit. */
export function OpCard({ op, main = false, height, disabled, onChoose }: OpCardProps) {
  const { colors } = useTheme();
  const still = useStill();
  const filled = useAnimatedValue(0);
  const [isPicked, setPicked] = useState(false);
  const { glyph, tone, hint } = shippingOpRules[op];
  const face = faceOf(colors, op, main);

  const pick = () => {
    // Further taps during the fill are ignored, so one pick leads to one onChoose.
    if (isPicked) return;
    buzz('select');
    if (still) onChoose(op);
    else setPicked(true);
  };
  // As an effect event this reads the latest op and onChoose when the timer fires. Neither has to
  // be a dependency of the effect, where a new callback from the parent would restart the timer.
  // Clearing isPicked lets a card that stays mounted be picked again.
  const choose = useEffectEvent(() => {
    setPicked(false);
    onChoose(op);
  });
  useEffect(() => {
    if (!isPicked) return;
    const filling = glide(filled, 1, shippingMotion.select);
    filling.start();
    const timer = setTimeout(() => choose(), shippingMotion.select);
    // A card that unmounts before the timer fires drops its pick: onChoose is not called for it.
    return () => {
      clearTimeout(timer);
      filling.stop();
    };
  }, [isPicked, filled]);

  return (
    <Touchable
      testID={`shipping-op-${op}`}
      aria-label={`${opTitles[op]}. ${hint}`}
      disabled={disabled}
      onPress={pick}
      style={{
        ...rtlRow,
        gap: 12,
        minHeight: height,
        overflow: 'hidden',
        paddingHorizontal: 14,
        paddingVertical: 8,
        borderWidth: 1,
        borderRadius: 18,
        borderColor: face.frame,
        backgroundColor: face.fill,
      }}
    >
      {!main && (
        <Animated.View
          style={{
            position: 'absolute',
            inset: 0,
            backgroundColor: toneColors(colors, tone).fill,
            transformOrigin: 'right',
            transform: [{ scaleX: filled }],
          }}
        />
      )}
      <ShippingGlyph name={glyph} size={28} color={face.glyph} play={isPicked} />
      <View style={{ flex: 1 }}>
        <Text style={{ fontWeight: '700', color: face.title }}>{opTitles[op]}</Text>
        <Text numberOfLines={2} style={{ fontSize: 13, lineHeight: 20, color: face.hint }}>
          {hint}
        </Text>
      </View>
      <View style={{ transform: [{ rotate: '90deg' }] }}>
        <Icon name="chev" size={18} color={face.hint} />
      </View>
    </Touchable>
  );
}
