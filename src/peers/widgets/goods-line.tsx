/*
 * Lays out one product as picture, name and count in a row, where the name takes the room that is
 * left and the count never shrinks.
 */
import { View } from 'react-native';
import { ProductPicture } from '@/ui/controls/product-picture';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface GoodsLineProps {
  /**
   * The picture gets the name as well as the image, which may be null or left out.
   */
  product: { name: string; image?: string | null };
  qty: number;
  /** Stands under the name. */
  detail?: string;
}

/** A product of a transfer, and how many of it. */
export function GoodsLine({ product: { name, image }, qty, detail }: GoodsLineProps) {
  const { s } = useTheme();
  return (
    <View style={[s.row, { gap: 12 }]}>
      <ProductPicture name={name} image={image} size={48} mark="box" />
      <View style={{ flex: 1 }}>
        <Text style={{ fontWeight: '700' }}>{name}</Text>
        {detail && <Text style={s.muted}>{detail}</Text>}
      </View>
      <Text style={{ flexShrink: 0, fontSize: 20, fontWeight: '700', fontVariant: ['tabular-nums'] }}>
        {qty}
      </Text>
    </View>
  );
}
