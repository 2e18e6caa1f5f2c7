/*
 * Draws one product line as a card whose header toggles the list of orders behind it. The card
 * keeps no state: the parent says whether it is open and hears of a press through `onToggle`. The
 * orders come not as data but through the function `ordersOf`, which runs when the list inside the
 * Collapsible renders. Each row there reports its press through `onOpenOrder`.
 */
import { Pressable, View } from 'react-native';
import type { Id } from '@/domain/records/vocabulary';
import { Collapsible } from '@/shipping/switcher/collapsible';
import { Row } from '@/shipping/widgets/row';
import { Card } from '@/ui/controls/card';
import { RollingNumber } from '@/ui/controls/rolling-number';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { OrderRow } from './order-row';
import type { CarrierStockLine, OrderOfProduct } from './stock-lines';

/**
 * Shared by the card and the list inside it; the card passes both on unchanged.
 */
interface Orders {
  /**
   * Called during render with the product's id, so it must have no side effects. An empty array
   * simply leaves the list without rows.
   */
  ordersOf: (product: Id) => OrderOfProduct[];
  onOpenOrder: (id: Id) => void;
}

interface ProductCardProps extends Orders {
  /**
   * Its figures are for the present choice, all carriers or one. Inside one company `companies` is
   * empty, and the row of company pills is then left out altogether.
   */
  line: CarrierStockLine;
  /**
   * Held by the parent, which can therefore keep a single card open at a time.
   */
  isOpen: boolean;
  onToggle: () => void;
}

/** A product at the carriers; it opens to the orders that carry it. */
export function ProductCard({ line, isOpen, ordersOf, onToggle, onOpenOrder }: ProductCardProps) {
  // `orders` is a number for the header, not the list itself. It may come straight from the stock
  // record while the rows are filtered from the stock's orders, so don't use it as the length of
  // the list.
  const { id, name, qty, orders, companies } = line;
  const { colors, s } = useTheme();
  return (
    <Card testID={`stock-product-${id}`} style={{ padding: 0, overflow: 'hidden' }}>
      <Pressable
        role="button"
        aria-expanded={isOpen}
        aria-label={`${name}: ${qty} قطعة في ${orders} طلب`}
        accessibilityHint="اعرض الطلبات التي تحمل هذا المنتج"
        onPress={onToggle}
        style={({ pressed }) => [{ gap: 8, padding: 14 }, pressed && { backgroundColor: colors.soft }]}
      >
        <Row gap={12}>
          <View style={{ flex: 1 }}>
            <Text numberOfLines={2} style={{ fontWeight: '700' }}>
              {name}
            </Text>
            <Text style={s.muted}>{`${orders} طلب`}</Text>
          </View>
          <View style={{ alignItems: 'center' }}>
            <RollingNumber
              value={qty}
              format={String}
              style={{
                fontSize: 24,
                lineHeight: 32,
                fontWeight: '700',
                textAlign: 'center',
                fontVariant: ['tabular-nums'],
                color: colors.primary,
              }}
            />
            <Text style={s.muted}>قطعة</Text>
          </View>
          <View style={{ transform: [{ rotate: isOpen ? '-90deg' : '90deg' }] }}>
            <Icon name="chev" size={14} color={colors.muted} />
          </View>
        </Row>
        {companies.length > 0 && (
          <Row wrap gap={6}>
            {companies.map((company) => (
              <View
                key={company.id}
                style={{
                  maxWidth: '100%',
                  paddingHorizontal: 10,
                  paddingVertical: 2,
                  borderRadius: 12,
                  backgroundColor: colors.soft,
                }}
              >
                <Text style={{ fontSize: 12 }}>{`${company.name} · ${company.qty}`}</Text>
              </View>
            ))}
          </Row>
        )}
      </Pressable>
      <Collapsible open={isOpen}>
        <Carrying product={id} ordersOf={ordersOf} onOpenOrder={onOpenOrder} />
      </Collapsible>
    </Card>
  );
}

/** Drawn only while the card is open: until then nobody has to look for the orders. */
const Carrying = ({ product, ordersOf, onOpenOrder }: Orders & { product: Id }) => (
  <View style={{ gap: 8, paddingHorizontal: 14, paddingBottom: 14 }}>
    {ordersOf(product).map((order) => (
      <OrderRow key={order.order_id} o={order} onOpen={onOpenOrder} />
    ))}
  </View>
);
