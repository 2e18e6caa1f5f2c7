/*
 * Draws one product as a card with its picture, its stock and a quantity control. The quantity is
 * not kept here: it comes in as value, and a change goes out through onChange together with the
 * product's id, which lets one function serve a whole list of cards.
 */
import { memo } from 'react';
import { View } from 'react-native';
import type { PeerProduct } from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';
import { QuantityControl } from '@/peers/widgets/quantity-control';
import { Card } from '@/ui/controls/card';
import { ProductPicture } from '@/ui/controls/product-picture';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface ProductSelectorProps {
  product: PeerProduct;
  value: number;
  /**
   * The upper limit as the parent worked it out; during a correction it can be higher than
   * product.available.
   */
  most: number;
  disabled: boolean;
  /** Stays the same function, so that a changed quantity draws one product and not fifty. */
  onChange: (product: Id, quantity: number) => void;
}

/**
 * The hint tells what would remain: with most 5 and value 2 it says 3. It stops at 0 if the value
 * is above the limit.
 */
export const ProductSelector = memo(function ProductSelector({
  product: { id, name, image, reserved },
  value,
  most,
  disabled,
  onChange,
}: ProductSelectorProps) {
  const { colors, s } = useTheme();
  return (
    <Card style={[{ gap: 10, padding: 12 }, value > 0 && { borderColor: colors.primary }]}>
      <View style={[s.row, { gap: 12 }]}>
        <ProductPicture name={name} image={image} size={56} mark="box" />
        <View style={{ flex: 1 }}>
          <Text style={{ fontWeight: '700' }}>{name}</Text>
          <Text style={s.muted}>{`متاح ${most} · محجوز ${reserved}`}</Text>
        </View>
      </View>
      <QuantityControl
        value={value}
        most={most}
        disabled={disabled}
        labels={{ more: `زيادة كمية ${name}`, field: `كمية ${name}`, less: `تقليل كمية ${name}` }}
        hint={value > 0 ? `يبقى ${Math.max(0, most - value)}` : 'قطعة'}
        onChange={(quantity) => onChange(id, quantity)}
      />
    </Card>
  );
});
