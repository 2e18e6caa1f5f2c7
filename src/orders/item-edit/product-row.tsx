/*
 * Draws one catalog product as a row with its picture, name, price and available count, and the
 * whole row is the button that adds it. The row neither works out the price nor touches the order:
 * the finder passes in the price for the order at hand and the handler to run.
 */
import { Pressable, View } from 'react-native';
import { money } from '@/domain/money';
import type { CatalogProduct } from '@/domain/records/sale';
import { ProductPicture } from '@/ui/controls/product-picture';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface ProductRowProps {
  product: CatalogProduct;
  /** Of an added piece; null while the marketer has to set hers. */
  price: number | null;
  currency: string;
  onPress: () => void;
}

export function ProductRow({ product, price, currency, onPress }: ProductRowProps) {
  const { colors, s } = useTheme();
  const { id, name, image, available } = product;
  // Compared with null and not by truthiness, so a price of 0 is written as a sum. Null gives the
  // notice that the marketer still has to agree to her profit.
  const priceText = price === null ? 'يحتاج موافقة المسوّقة على ربحها' : money(price, currency);
  return (
    <Pressable
      role="button"
      aria-label={`إضافة ${name}`}
      testID={`add-${id}`}
      onPress={onPress}
      style={({ pressed }) => [
        s.row,
        {
          gap: 10,
          padding: 10,
          borderWidth: 1,
          borderColor: colors.border,
          borderRadius: 14,
          backgroundColor: pressed ? colors.soft : colors.card,
        },
      ]}
    >
      <ProductPicture name={name} image={image} size={40} />
      <View style={{ flex: 1 }}>
        <Text style={{ fontSize: 15, fontWeight: '700' }}>{name}</Text>
        <Text style={s.muted}>{`${priceText} · المتاح ${available}`}</Text>
      </View>
      <Icon name="plus" size={20} color={colors.primary} />
    </Pressable>
  );
}
