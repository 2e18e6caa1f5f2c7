/*
 * Draws one catalogue product with its picture, name and quantity control, and reports a new
 * quantity together with the product's id. The amount is held by the caller, and a quantity above
 * zero colours the border.
 */
import { memo } from 'react';
import { View } from 'react-native';
import type { Id } from '@/domain/records/vocabulary';
import { MOST_PIECES, type RequestedProduct } from '@/peers/rules/drafts';
import { QuantityControl } from '@/peers/widgets/quantity-control';
import { Card } from '@/ui/controls/card';
import { ProductPicture } from '@/ui/controls/product-picture';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface RequestProductProps {
  product: RequestedProduct;
  /**
   * Zero when the product is not in the basket.
   */
  qty: number;
  disabled: boolean;
  /** Stays the same function, so that a changed quantity draws one product and not fifty. */
  change: (product: Id, quantity: number) => void;
}

/**
 * `memo` compares props by identity, so `product` has to stay the same object as well; a fresh
 * copy on each draw would redraw the row. The arrow passed to the quantity control is made inside
 * and does not affect this.
 */
export const RequestProduct = memo(function RequestProduct({
  product: { id, name, image },
  qty,
  disabled,
  change,
}: RequestProductProps) {
  const { colors, s } = useTheme();
  return (
    <Card style={[{ gap: 10, padding: 12 }, qty > 0 && { borderColor: colors.primary }]}>
      <View style={[s.row, { gap: 12 }]}>
        <ProductPicture name={name} image={image} size={52} mark="box" />
        <Text style={{ flex: 1, fontWeight: '700' }}>{name}</Text>
      </View>
      <QuantityControl
        value={qty}
        most={MOST_PIECES}
        disabled={disabled}
        labels={{ more: `زيادة طلب ${name}`, field: `كمية طلب ${name}`, less: `تقليل طلب ${name}` }}
        hint="الكمية المطلوبة"
        onChange={(quantity) => change(id, quantity)}
      />
    </Card>
  );
});
