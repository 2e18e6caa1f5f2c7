/*
 * Draws a floating button with the cash the captain holds, plus labels that rise from it when the
 * amount grows or falls. The parent passes the value and the two move records; two hooks turn the
 * records into animated styles, and the component places the results. Both hooks work on one scale
 * value, so either move makes the same button swell. Hidden balances mask the amount on the button
 * and in its spoken label, while the moving labels still show their sums.
 */
import type { Ref } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { money } from '@/domain/money';
import { rtlRow } from '@/kit/text/layout';
import { shadow } from '@/kit/theme/shadow';
import { touchThrough } from '@/kit/theme/touch-through';
import { useFoot } from '@/ui/controls/foot';
import { Text } from '@/ui/text/text';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useTheme } from '@/ui/theme/use-theme';
import type { CustodyDrop, CustodyGain } from './custody-move';
import { GainPill } from './gain-pill';
import { Odometer } from './odometer';
import { useDrop } from './use-drop';
import { useGain } from './use-gain';

interface CustodyFabProps {
  /**
   * May be negative: the odometer puts a minus before the digits.
   */
  value: number;
  currency: string;
  /** The captain hides balances: only what moves still shows. */
  hidden: boolean;
  /**
   * A new object starts the animation, and a new `id` lets the label show again after an earlier
   * one has finished, so a further rise needs both.
   */
  gain?: CustodyGain | null;
  /**
   * Keep the same object until the next fall: null takes the label away at once, even in the
   * middle of its flight.
   */
  drop?: CustodyDrop | null;
  onPress: () => void;
  /** Amounts fly to it. */
  nodeRef?: Ref<View>;
}

/** The cash that the captain holds for the company, over a screen where it changes. */
export function CustodyFab({
  value,
  currency,
  hidden,
  gain = null,
  drop = null,
  onPress,
  nodeRef,
}: CustodyFabProps) {
  const { colors } = useTheme();
  // Both hooks animate this one value, and each puts it back to 1 when it stops its own animation.
  const scale = useAnimatedValue(1);
  useFoot();
  // Formatted before the hooks run, because they put the same strings into their announcements.
  const gained = money(gain?.amount, currency);
  const dropped = money(drop?.amount, currency);
  const rise = useGain(gain, gained, scale);
  // Unlike the rise, a fall has no end flag: its label stays mounted, faded to opacity 0 when
  // motion is on, until the record goes.
  const fall = useDrop(drop, dropped, scale);
  const small = { fontSize: 13, color: 'rgba(255,255,255,0.8)' };
  return (
    // High enough for the round button in the middle of the tab bar.
    <View style={[{ position: 'absolute', left: 16, bottom: 32 }, touchThrough]}>
      {rise.isShown && (
        <Animated.View
          aria-hidden
          style={[{ position: 'absolute', left: 6, bottom: 56, pointerEvents: 'none' }, rise.style]}
        >
          <GainPill testID="custody-gain" text={`\u200E+${gained}`} />
        </Animated.View>
      )}
      {drop && (
        <Animated.View style={[{ position: 'absolute', left: 10, bottom: 54, pointerEvents: 'none' }, fall]}>
          <Text
            testID="custody-drop"
            numberOfLines={1}
            style={{
              paddingHorizontal: 10,
              borderRadius: 16,
              overflow: 'hidden',
              fontSize: 18,
              fontWeight: '700',
              textAlign: 'left',
              fontVariant: ['tabular-nums'],
              color: colors.red,
              // It stands over the texts of the list.
              backgroundColor: colors.dangerFill,
            }}
          >
            {`\u200E\u2212${dropped}`}
          </Text>
        </Animated.View>
      )}
      <Animated.View style={{ transform: [{ scale }] }}>
        <Pressable
          ref={nodeRef}
          testID="custody-fab"
          role="button"
          aria-label={hidden ? 'عهدتك مخفية، افتح حسابي' : `عهدتك الآن ${money(value, currency)}، افتح حسابي`}
          onPress={onPress}
          style={({ pressed }) => [
            rtlRow,
            {
              minHeight: 48,
              gap: 8,
              paddingHorizontal: 18,
              borderRadius: 24,
              borderWidth: colors.dark ? 1 : 0,
              borderColor: colors.border,
              backgroundColor: colors.navy,
              opacity: pressed ? 0.9 : 1,
            },
            shadow({ color: colors.navy, opacity: 0.3, blur: 18, drop: 6, elevation: 8 }),
          ]}
        >
          <Text style={small}>عهدتك</Text>
          {hidden ? (
            <Text style={{ fontSize: 19, fontWeight: '700', color: '#fff' }}>••••</Text>
          ) : (
            <Odometer value={value} ink="#fff" />
          )}
          {!hidden && currency !== '' && <Text style={small}>{currency}</Text>}
        </Pressable>
      </Animated.View>
    </View>
  );
}
