/*
 * Shows the products that fit the search as a grid of tiles, where a press hands the product to
 * onAdd. The count on a tile is read from the invoice's lines by product id, so nothing is stored
 * here and a tile follows each change of the lines. At most MOST_TILES are drawn, and a text below
 * the grid tells when there are more.
 */
import { Pressable, useWindowDimensions, View } from 'react-native';
import type { CatalogProduct } from '@/domain/records/sale';
import type { StockInvoiceItem } from '@/domain/stock/stock-invoice';
import { ProductName } from '@/ui/controls/product-name';
import { ProductPicture } from '@/ui/controls/product-picture';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { isFullFor, MOST_TILES, piecesOf } from './invoice-lines';

interface Props {
  /** Every product that fits the search. */
  products: readonly CatalogProduct[];
  /**
   * The lines of the invoice, which give a tile its count and decide through isFullFor whether it
   * still takes a press.
   */
  lines: readonly StockInvoiceItem[];
  disabled: boolean;
  onAdd: (product: CatalogProduct) => void;
}

/** The catalogue's products; each press adds a piece. */
export function Gallery({ products, lines, disabled, onAdd }: Props) {
  const { s } = useTheme();
  // Follows the window, so turning the device can change the grid. Four columns make a tile 25%
  // wide, three make it a third. The padding of 4 around each tile is made up for by the grid's
  // margin of -4, which keeps the outer tiles in line with what is above and below.
  const columns = useWindowDimensions().width >= 600 ? 4 : 3;
  const shown = products.slice(0, MOST_TILES);
  if (products.length === 0) return <Text style={s.muted}>لا يوجد منتج مطابق.</Text>;
  // A product that is not on the invoice yet has no line, so piecesOf is given undefined for it.
  return (
    <>
      <View style={{ flexDirection: 'row-reverse', flexWrap: 'wrap', margin: -4 }}>
        {shown.map((product) => (
          <View key={product.id} style={{ width: `${100 / columns}%`, padding: 4 }}>
            <Tile
              product={product}
              pieces={piecesOf(lines.find(({ id }) => id === product.id))}
              disabled={disabled || isFullFor(lines, product.id)}
              onPress={() => onAdd(product)}
            />
          </View>
        ))}
      </View>
      {products.length > shown.length && (
        <Text style={[s.muted, { textAlign: 'center' }]}>
          {`يظهر ${shown.length} من ${products.length}. اكتب في البحث أو اختر تصنيفاً لتصل للباقي.`}
        </Text>
      )}
    </>
  );
}

interface TileProps {
  product: CatalogProduct;
  pieces: number;
  disabled: boolean;
  onPress: () => void;
}

function Tile({ product: { name, image }, pieces, disabled, onPress }: TileProps) {
  const { colors } = useTheme();
  const isChosen = pieces > 0;
  // Border and padding add up to 9 in both states, 2 + 7 when chosen and 1 + 8 when not, so the
  // picture and name don't move with the first piece. The badge is placed absolutely and takes no
  // room either. The spoken label includes the count, as the badge alone would not explain it.
  return (
    <Pressable
      role="button"
      aria-label={isChosen ? `${name}، المختار ${pieces}، أضف قطعة` : `إضافة ${name}`}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => ({
        flex: 1,
        alignItems: 'center',
        gap: 4,
        padding: isChosen ? 7 : 8,
        borderRadius: 16,
        borderWidth: isChosen ? 2 : 1,
        borderColor: isChosen ? colors.action : colors.border,
        backgroundColor: pressed ? colors.soft : colors.card,
        opacity: disabled ? 0.45 : 1,
      })}
    >
      <ProductPicture name={name} image={image} size={72} />
      <ProductName centered name={name} lines={2} style={{ fontSize: 12.5, lineHeight: 20 }} />
      {isChosen && (
        <View
          style={{
            position: 'absolute',
            top: 5,
            left: 5,
            minWidth: 26,
            height: 26,
            paddingHorizontal: 6,
            alignItems: 'center',
            justifyContent: 'center',
            borderRadius: 13,
            backgroundColor: colors.action,
          }}
        >
          <Text
            style={{ fontSize: 13, lineHeight: 20, fontWeight: '700', textAlign: 'center', color: '#FFFFFF' }}
          >
            {pieces}
          </Text>
        </View>
      )}
    </Pressable>
  );
}
