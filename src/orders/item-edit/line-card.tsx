/*
 * Draws one product of an order under edit as a card, with the name and a remove button on top and
 * the stepper and unit price below. The card keeps no quantity of its own: the cross and the
 * stepper both report through `onQuantity`, and the new number comes back with the next `line`.
 */
import { Pressable, View } from 'react-native';
import { money } from '@/domain/money';
import type { EditLine } from '@/domain/orders/order-edits';
import { touch } from '@/kit/text/layout';
import { Card } from '@/ui/controls/card';
import { Stepper } from '@/ui/controls/stepper';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface LineCardProps {
  line: EditLine;
  currency: string;
  /** 0 takes the line out. */
  onQuantity: (qty: number) => void;
}

export function LineCard({ line, currency, onQuantity }: LineCardProps) {
  const { colors, s } = useTheme();
  // `unit_price` is null while the marketer has not priced the product, and a waiting text then
  // takes the place of the sum. A price of 0 is not null, so it is still written as money.
  const { product_id, name, qty, unit_price } = line;
  return (
    <Card testID={`edit-line-${product_id}`} style={{ gap: 4, paddingVertical: 10, paddingLeft: 8 }}>
      <View style={s.row}>
        <Text style={{ flex: 1, fontWeight: '700' }}>{name}</Text>
        <Pressable
          role="button"
          aria-label={`إزالة ${name}`}
          onPress={() => onQuantity(0)}
          style={{ width: touch, height: touch, alignItems: 'center', justifyContent: 'center' }}
        >
          <Icon name="x" size={20} color={colors.red} />
        </Pressable>
      </View>
      <View style={[s.row, { flexWrap: 'wrap', justifyContent: 'space-between', paddingLeft: 12 }]}>
        <Stepper value={qty} label={name} onChange={onQuantity} />
        <Text style={s.muted}>
          {unit_price === null ? 'بانتظار تسعير المسوّقة' : `${money(unit_price, currency)} للقطعة`}
        </Text>
      </View>
    </Card>
  );
}
