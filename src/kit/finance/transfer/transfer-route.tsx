/*
 * Draws two account cards with a band between them and slides them past each other when the
 * direction turns. The cards keep their place in the tree; one animated value, 0 or 1 at rest,
 * moves them and turns the arrows of the swap button. The direction belongs to the caller: a press
 * only calls onSwap, and nothing moves until reversed comes back changed. Once the transfer is
 * busy or done, dots take the button's place.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { StateGlyph } from '@/kit/feedback/state-glyph';
import { between } from '@/kit/motion/between';
import { Dots } from '@/kit/motion/dots';
import { glide } from '@/kit/motion/glide';
import { duration, ease } from '@/kit/motion/timing';
import { useFlow } from '@/kit/motion/use-flow';
import { useSinking } from '@/kit/motion/use-sinking';
import { rtlRow, touch } from '@/kit/text/layout';
import { LineGlyph } from '@/kit/text/line-glyph';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';

/** Between the two cards. */
const BAND = 44;

/**
 * One card's content; title and value of both accounts are also read out as part of the route.
 */
export interface TransferAccount {
  icon?: (color: string) => ReactNode;
  title: string;
  caption: string;
  /** Shown large. */
  value: string;
}

interface Props {
  /**
   * The order is fixed: to change direction set reversed and leave the tuple alone, since swapping
   * both would cancel out and the cards wouldn't slide.
   */
  accounts: readonly [first: TransferAccount, second: TransferAccount];
  /** From the second account to the first. */
  reversed?: boolean;
  /**
   * Should flip reversed in the caller. Without it there is no button and the band shows the dots.
   */
  onSwap?: () => void;
  swapLabel?: string;
  /** The transfer is being carried out. */
  busy?: boolean;
  /**
   * Marks the destination card with a success border and a glyph, which is the first card when
   * reversed and the second otherwise.
   */
  done?: boolean;
  /** The dots flow only while it is set. */
  active?: boolean;
  testID?: string;
}

/** From which account to which: the source stands above the destination. */
export function TransferRoute({
  accounts,
  reversed = false,
  onSwap,
  swapLabel = 'عكس اتجاه التحويل',
  busy = false,
  done = false,
  active = true,
  testID,
}: Props) {
  const [first, second] = accounts;
  // Used for the spoken texts only; the cards below are drawn from first and second, so that each
  // keeps its own view while it slides.
  const [source, destination] = reversed ? [second, first] : [first, second];
  // Height of the first card, 0 until it is laid out. The slide is a transform and doesn't affect
  // the layout, so moving the card doesn't change this measure.
  const [height, setHeight] = useState(0);
  const swap = useSwap(reversed);
  // How far each card travels. At a height of 100 it is 144: the first card goes down 144 and the
  // second up 144. Only the first is measured, so the band between them stays 44 high after a swap
  // only if both cards are equally tall.
  const way = height + BAND;

  // With onSwap the group must not be a single accessible element, or the button inside couldn't
  // be reached. The source card gets the higher zIndex and passes in front of the other.
  return (
    <View
      accessible={!onSwap}
      role="group"
      aria-label={`التحويل من ${source.title}، ${source.value}، إلى ${destination.title}، ${destination.value}`}
      testID={testID}
    >
      <Caption text="من" />
      <Animated.View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={{ zIndex: reversed ? 0 : 1, transform: [{ translateY: between(swap, 0, way) }] }}
      >
        <AccountCard account={first} isReached={done && reversed} />
      </Animated.View>
      <View style={{ height: BAND, alignItems: 'center', justifyContent: 'center' }}>
        <View style={{ position: 'absolute', right: 0, bottom: 2 }}>
          <Caption text="إلى" />
        </View>
        {onSwap && !busy && !done ? (
          <SwapButton
            swap={swap}
            label={swapLabel}
            hint={`الاتجاه الحالي: من ${source.title} إلى ${destination.title}`}
            onPress={onSwap}
            testID={testID && `${testID}-swap`}
          />
        ) : (
          <Flow isFlowing={busy && active} isBusy={busy} />
        )}
      </View>
      <Animated.View
        style={{ zIndex: reversed ? 1 : 0, transform: [{ translateY: between(swap, 0, -way) }] }}
      >
        <AccountCard account={second} isReached={done && !reversed} />
      </Animated.View>
    </View>
  );
}

/** 0 while the first account stands above, 1 while the second does. */
function useSwap(reversed: boolean) {
  const still = useReduceMotion();
  // Starts at the side that reversed asks for, so a route that opens reversed doesn't slide first.
  const [swap] = useState(() => new Animated.Value(reversed ? 1 : 0));
  useEffect(() => {
    const to = reversed ? 1 : 0;
    // With reduced motion the cards change places at once.
    if (still) {
      swap.setValue(to);
      return;
    }
    const change = glide(swap, to, duration.screen, ease.inOut);
    change.start();
    // A second swap midway ends the first slide, so two animations don't pull at the same value.
    return () => change.stop();
  }, [reversed, still, swap]);
  return swap;
}

function Caption({ text }: { text: string }) {
  const { inkSoft } = useUITheme();
  return (
    <T bold size={12} color={inkSoft}>
      {text}
    </T>
  );
}

/**
 * Knows nothing of source or destination; the parent works out isReached from done and reversed.
 */
function AccountCard({ account, isReached }: { account: TransferAccount; isReached: boolean }) {
  const { brand, brandSoft, inkSoft, line, radius, success, surface } = useUITheme();
  const { icon, title, caption, value } = account;
  return (
    <View
      style={{
        gap: 8,
        padding: 14,
        borderWidth: 1,
        borderColor: isReached ? success : line,
        borderRadius: radius.md,
        backgroundColor: surface,
      }}
    >
      <View style={[rtlRow, { gap: 10 }]}>
        {icon && (
          <View style={[styles.tile, { borderRadius: radius.sm, backgroundColor: brandSoft }]}>
            {icon(brand)}
          </View>
        )}
        <View style={{ flex: 1 }}>
          <T bold numberOfLines={1}>
            {title}
          </T>
          <T size={12} color={inkSoft} numberOfLines={1}>
            {caption}
          </T>
        </View>
        {isReached && <StateGlyph meaning="done" size={24} />}
      </View>
      <T bold size={17} numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.8}>
        {value}
      </T>
    </View>
  );
}

interface SwapButtonProps {
  /**
   * The same value that moves the cards, so the arrows make their half turn in step with the
   * slide.
   */
  swap: Animated.Value;
  label: string;
  /**
   * Tells the current direction, since the label only names the action.
   */
  hint: string;
  onPress: () => void;
  testID?: string;
}

function SwapButton({ swap, label, hint, onPress, testID }: SwapButtonProps) {
  // The fallback ink applies when the theme defines no onGold.
  const { gold, onGold = '#14301f' } = useUITheme();
  // Sinking sits on an outer view and the rotation on an inner one. Both may set a transform, and
  // in one style array the later would replace the earlier.
  const sinking = useSinking(0.95, duration.feedback);
  return (
    <Pressable
      role="button"
      aria-label={label}
      accessibilityHint={hint}
      hitSlop={6}
      onPress={onPress}
      testID={testID}
      style={{ width: touch, height: touch, alignItems: 'center', justifyContent: 'center' }}
      {...sinking.touch}
    >
      <Animated.View style={sinking.style}>
        <Animated.View
          style={[
            styles.swap,
            { backgroundColor: gold, transform: [{ rotate: between(swap, '0deg', '180deg') }] },
          ]}
        >
          <LineGlyph d="M7 4v16M3 16l4 4 4-4M17 20V4M13 8l4-4 4 4" color={onGold} />
        </Animated.View>
      </Animated.View>
    </Pressable>
  );
}

/**
 * The two flags differ when a busy transfer is not active: the dots still count as moving, but
 * their flow is halted. Reduced motion switches off both.
 */
function Flow({ isFlowing, isBusy }: { isFlowing: boolean; isBusy: boolean }) {
  const { brand } = useUITheme();
  const still = useReduceMotion();
  const flow = useFlow(isFlowing && !still);
  return (
    <View style={{ width: 12, height: BAND }}>
      <Dots
        axis="y"
        flow={flow}
        moving={isBusy && !still}
        length={32}
        color={brand}
        size={5}
        apart={{ resting: 11, moving: 9 }}
      />
    </View>
  );
}

/**
 * Only measures that don't depend on the theme; colours, and the tile's radius, are added where
 * the styles are used.
 */
const styles = StyleSheet.create({
  tile: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
  swap: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
});
