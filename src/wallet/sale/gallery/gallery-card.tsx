/*
 * Draws one catalogue product as a card that can be pressed while pieces are left outside the
 * cart. Stock minus the cart's count decides the stock text, the hint, the opacity and whether a
 * press counts at all. A press first measures the picture in the window and then hands the product
 * and that place to `onAdd`; the card itself changes no cart and sees the result as a new `count`.
 */
import { useRef } from 'react';
import { Animated, Pressable, View } from 'react-native';
import type { Host } from '@/contract/host';
import type { Rectangle } from '@/contract/requests';
import { money } from '@/domain/money';
import { privateMaxProfit } from '@/domain/orders/sale-cart';
import type { CatalogProduct } from '@/domain/records/sale';
import { ProductName } from '@/ui/controls/product-name';
import { ProductPicture } from '@/ui/controls/product-picture';
import { Text } from '@/ui/text/text';
import { fitFont } from '@/ui/theme/fit-font';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * Taken off on both sides, with 2 more, for the picture's size: a card of 173 leaves 173 - 20 - 2
 * = 151.
 */
const PADDING = 10;

export interface GalleryCardProps {
  p: CatalogProduct;
  /** The card's width. */
  size: number;
  withProfit: boolean;
  currency: string;
  /** Pieces in the cart. */
  count: number;
  measure: Host['measure'];
  /** `from` is where the product's picture stands in the window. */
  onAdd: (product: CatalogProduct, from?: Rectangle) => void;
}

/** A card that gives way under the finger and comes back with a swing. */
function usePressSpring() {
  const motion = useMotion();
  const scale = useAnimatedValue(1);
  const spring = (toValue: number, speed: number, bounciness: number) => {
    // Without motion no spring starts and the scale stays at 1. Otherwise a release in the middle
    // of the press starts from the scale reached so far, because both springs drive the same
    // value.
    if (motion) Animated.spring(scale, { toValue, speed, bounciness, useNativeDriver: native }).start();
  };
  return { scale, touch: { onPressIn: () => spring(0.95, 40, 0), onPressOut: () => spring(1, 20, 8) } };
}

/**
 * Tells an empty stock from one that lies wholly in the cart: 0 available gives the first text, 3
 * available with 0 left the last, and 3 with 1 left names the 1.
 */
const leftOf = (available: number, left: number) => {
  if (available === 0) return 'نفد';
  return left > 0 ? `المتاح ${left}` : 'كلها في السلة';
};

/** One product for sale: a tap puts one piece into the cart. */
export function GalleryCard({ p, size, withProfit, currency, count, measure, onAdd }: GalleryCardProps) {
  const { s } = useTheme();
  // Points at the picture's wrapper, not at the card. The wrapper is marked as not collapsable,
  // since Android may otherwise drop a plain view and leave nothing to measure.
  const picture = useRef<View>(null);
  const { scale, touch } = usePressSpring();
  // Can be negative when the cart holds more than the stock now given, so the checks compare with
  // zero by order and not by equality.
  const left = p.available - count;
  const price = money(p.admin_price, currency);
  // Zero hides the profit line, both when profits are off and when the product allows none.
  const cap = withProfit ? privateMaxProfit(p) : 0;
  // Measured at the press and not earlier, because scrolling moves the picture. A null place
  // becomes undefined, and the product is still added.
  const add = async () => onAdd(p, (await measure(picture)) ?? undefined);

  return (
    <Pressable
      {...touch}
      role="button"
      aria-label={`${p.name}، ${price}، المتاح ${p.available}`}
      accessibilityHint={left > 0 ? 'يضيف قطعة إلى السلة' : 'لا كمية متاحة'}
      disabled={left <= 0}
      onPress={() => void add()}
    >
      <Animated.View
        style={[
          s.card,
          {
            width: size,
            // Both cards of a row are as high as the higher one.
            flexGrow: 1,
            gap: 6,
            padding: PADDING,
            opacity: left > 0 ? 1 : 0.55,
            transform: [{ scale }],
          },
        ]}
      >
        <View ref={picture} collapsable={false}>
          <ProductPicture name={p.name} image={p.image} size={size - 2 * PADDING - 2} radius={14} />
          {count > 0 && <InCart count={count} />}
        </View>
        <ProductName name={p.name} lines={2} style={{ fontSize: 15, lineHeight: 22, fontWeight: '700' }} />
        <Text style={{ fontSize: fitFont(price, 16), fontWeight: '700', fontVariant: ['tabular-nums'] }}>
          {price}
        </Text>
        <View
          style={[
            s.row,
            {
              flexWrap: 'wrap',
              justifyContent: 'space-between',
              columnGap: 6,
              rowGap: 0,
              marginTop: 'auto',
            },
          ]}
        >
          <Text style={[s.muted, { fontSize: 12 }]}>{leftOf(p.available, left)}</Text>
          {cap > 0 && <Text style={[s.muted, { fontSize: 12 }]}>{`ربح حتى ${money(cap, '')}`}</Text>}
        </View>
      </Animated.View>
    </Pressable>
  );
}

/**
 * Lies over the picture's corner. The least width equals the height, so a short number gets a
 * circle and a longer one widens it to a pill.
 */
function InCart({ count }: { count: number }) {
  const { colors } = useTheme();
  return (
    <View
      style={{
        position: 'absolute',
        top: 6,
        left: 6,
        minWidth: 24,
        height: 24,
        paddingHorizontal: 6,
        borderRadius: 12,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: colors.accent,
      }}
    >
      <Text style={{ fontSize: 13, fontWeight: '700', textAlign: 'center', color: colors.onAccent }}>
        {count}
      </Text>
    </View>
  );
}
