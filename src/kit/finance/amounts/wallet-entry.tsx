/*
 * Draws a pressable card in the hero colours with a title row and, beneath it, an optional figure
 * and note. Entrance opacity and press feedback come from two hooks and meet on the inner animated
 * view, while the outer Pressable handles the touch and carries the name for screen readers. That
 * name is built from the same props that are drawn, unless the caller passes its own. Optional
 * texts that are missing or empty leave out their whole block, so no blank row takes up a gap.
 */
import type { ReactNode } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { figures } from '@/kit/finance/figures';
import { duration } from '@/kit/motion/timing';
import { useEntrance } from '@/kit/motion/use-entrance';
import { useSinking } from '@/kit/motion/use-sinking';
import { Chevron } from '@/kit/text/chevron';
import { rtlRow, touch } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';

interface Props {
  title: string;
  caption?: string;
  /** Names the figure. */
  figureLabel?: string;
  /**
   * Already formatted text. The label is drawn only inside the figure's row, so a figureLabel
   * without a figure shows nothing.
   */
  figure?: string;
  note?: string;
  /**
   * Called with the theme's gold, so the icon should draw itself in the colour it is given.
   */
  icon?: (color: string) => ReactNode;
  onPress?: () => void;
  /**
   * Replaces the composed name entirely, so it has to carry the figure too if that should be
   * heard.
   */
  accessibilityLabel?: string;
  accessibilityHint?: string;
  testID?: string;
}

/** A card that leads on to a wallet. */
export function WalletEntry({
  title,
  caption,
  figureLabel,
  figure,
  note,
  icon,
  onPress,
  accessibilityLabel,
  accessibilityHint,
  testID,
}: Props) {
  // heroEdge may be missing from a theme; the border then takes heroTo, the fill colour, and keeps
  // its width without being seen.
  const { gold, heroEdge, heroTo, onHero, radius } = useUITheme();
  const opacity = useEntrance();
  // The handlers in sinking.touch go on the Pressable and sinking.style on the view inside it.
  // Both halves are needed for the card to respond to a press.
  const sinking = useSinking(0.98, duration.feedback);
  // Falsy entries are filtered out before joining, so an absent note leaves no stray comma. Title
  // "A", label "B" and figure "C" are read as "A، B C". The figure is read only together with its
  // label, and the caption is not part of the name.
  const spoken = [title, figureLabel && figure && `${figureLabel} ${figure}`, note];
  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel ?? spoken.filter(Boolean).join('، ')}
      accessibilityHint={accessibilityHint}
      onPress={onPress}
      testID={testID}
      {...sinking.touch}
    >
      <Animated.View
        style={[
          {
            minHeight: touch,
            gap: 10,
            padding: 16,
            borderWidth: 1,
            borderColor: heroEdge ?? heroTo,
            borderRadius: radius.lg,
            backgroundColor: heroTo,
            overflow: 'hidden',
            opacity,
          },
          sinking.style,
        ]}
      >
        <View
          style={{
            position: 'absolute',
            top: 0,
            bottom: 0,
            right: 0,
            width: 4,
            backgroundColor: gold,
            opacity: 0.9,
            pointerEvents: 'none',
          }}
        />
        <View style={[rtlRow, { gap: 12 }]}>
          {icon && (
            <View
              style={{
                width: 40,
                height: 40,
                alignItems: 'center',
                justifyContent: 'center',
                borderRadius: radius.sm,
                backgroundColor: 'rgba(255,255,255,0.12)',
              }}
            >
              {icon(gold)}
            </View>
          )}
          <View style={{ flex: 1 }}>
            <T bold size={17} color={onHero} numberOfLines={1}>
              {title}
            </T>
            {caption ? (
              <T size={12} color={onHero} numberOfLines={2} style={{ opacity: 0.82 }}>
                {caption}
              </T>
            ) : null}
          </View>
          <Chevron color={onHero} />
        </View>
        {figure ? (
          <View style={{ flexDirection: 'row-reverse', alignItems: 'baseline', gap: 12 }}>
            <T size={12} color={onHero} style={{ flex: 1, opacity: 0.82 }}>
              {figureLabel}
            </T>
            <T bold size={18} color={onHero} numberOfLines={1} style={figures}>
              {figure}
            </T>
          </View>
        ) : null}
        {note ? (
          <T size={12} color={gold}>
            {note}
          </T>
        ) : null}
      </Animated.View>
    </Pressable>
  );
}
