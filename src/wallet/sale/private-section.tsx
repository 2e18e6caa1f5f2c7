/*
 * Keeps the list of open private sales on screen, including those that have just closed, until
 * their cards have left. New orders are merged into the entries during render; a missing order is
 * marked as leaving, its card reports when it is gone, and only then is the entry removed. With no
 * entries nothing is drawn, so the section mounts anew, and can make its entrance, when the next
 * sale comes.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, LayoutAnimation, View } from 'react-native';
import type { Host } from '@/contract/host';
import type { Order } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { PrivateCard, type PrivateCardActions } from './private-card';
import { mergeEntries, openEntries, type PrivateEntry } from './private-entries';

interface PrivateSectionProps extends PrivateCardActions {
  /** The open private sales. */
  orders: readonly Order[];
  currency: string;
  /** The order just made, and the place it flies from. */
  landing: Host['landing'];
  onLanded: () => void;
  measure: Host['measure'];
}

function Heading({ count }: { count: number }) {
  const { colors, s } = useTheme();
  return (
    <View style={s.row}>
      <Icon name="cart" size={20} color={colors.dark ? colors.accent : colors.primary} />
      <Text role="heading" style={{ flex: 1, fontSize: 17, fontWeight: '700' }}>
        طلباتي الخاصة
      </Text>
      <Text style={[s.muted, { fontWeight: '700' }]}>{`${count} طلب`}</Text>
    </View>
  );
}

interface ShownProps extends Omit<PrivateSectionProps, 'orders'> {
  entries: readonly PrivateEntry[];
  /** It comes down into its place instead of standing there at once. */
  enters: boolean;
  onGone: (id: Id) => void;
}

function ShownSection({ entries, enters, currency, landing, onLanded, onGone, ...card }: ShownProps) {
  const motion = useMotion();
  // Starts hidden only for an entrance with motion. Otherwise it starts at 1, and the glide to 1
  // shows no change.
  const shown = useAnimatedValue(enters && motion ? 0 : 1);
  useEffect(() => {
    const entrance = glide(shown, 1, 350, Easing.out(Easing.cubic));
    entrance.start();
    return () => entrance.stop();
  }, [shown]);
  return (
    <Animated.View
      testID="private-section"
      style={{ gap: 10, opacity: shown, transform: [{ translateY: between(shown, -16, 0) }] }}
    >
      <Heading count={entries.filter(({ isLeaving }) => !isLeaving).length} />
      {entries.map(({ order, isLeaving }) => (
        <PrivateCard
          {...card}
          key={order.id}
          order={order}
          currency={currency}
          isLeaving={isLeaving}
          landing={landing?.id === order.id ? landing : undefined}
          onLanded={onLanded}
          onGone={() => onGone(order.id)}
        />
      ))}
    </Animated.View>
  );
}

/** The captain's own open sales, on top of the orders. */
export function PrivateSection({ orders, ...props }: PrivateSectionProps) {
  const motion = useMotion();
  // The array merged last, compared by identity. Setting it along with the entries during render
  // makes React render again before the cards are drawn, and the comparison then holds, which ends
  // the loop.
  const [known, setKnown] = useState(orders);
  const [entries, setEntries] = useState(() => openEntries(orders));
  // Orders there from the start stand at once; a section that starts or becomes empty brings in
  // its next sale with an entrance.
  const [enters, setEnters] = useState(entries.length === 0);
  if (orders !== known) {
    setKnown(orders);
    setEntries(mergeEntries(entries, orders));
  }
  if (entries.length === 0 && !enters) setEnters(true);
  if (entries.length === 0) return null;

  // The layout animation must be set up before the state changes, as it applies to the next
  // layout. An entry that is no longer leaving stays even if its card reports late.
  const remove = (id: Id) => {
    if (motion) LayoutAnimation.configureNext(LayoutAnimation.create(300, 'easeInEaseOut', 'opacity'));
    setEntries((now) => now.filter(({ order, isLeaving }) => !isLeaving || order.id !== id));
  };
  return <ShownSection {...props} entries={entries} enters={enters} onGone={remove} />;
}
