/*
 * Lists the products already on the invoice, each with its picture and name, two buttons for one
 * piece less or more, and a field to type the quantity. It keeps no quantities itself: an edit
 * goes to onChange as a function from the present lines to the new ones, built with changedBy or
 * withQuantity for the product's id.
 */
import { View } from 'react-native';
import type { StockInvoiceItem } from '@/domain/stock/stock-invoice';
import { touch } from '@/kit/text/layout';
import { ProductPicture } from '@/ui/controls/product-picture';
import { QuantityButton } from '@/ui/controls/quantity-button';
import { TextField } from '@/ui/fields/text-field';
import { Text } from '@/ui/text/text';
import { useTextScale } from '@/ui/theme/use-text-scale';
import { useTheme } from '@/ui/theme/use-theme';
import { changedBy, piecesOf, typedQuantity, withQuantity } from './invoice-lines';

/** Two lines of this width hold the name of nearly every product. */
const NAME = 92;

interface Props {
  lines: readonly StockInvoiceItem[];
  disabled: boolean;
  /**
   * Takes a function rather than a finished list, so that an edit can be worked out from the lines
   * as they are when it is applied. Two quick presses then build on each other, even if both came
   * from the same render.
   */
  onChange: (change: (lines: readonly StockInvoiceItem[]) => StockInvoiceItem[]) => void;
}

/** What is on the invoice so far. */
export function ChosenLines({ lines, disabled, onChange }: Props) {
  const { colors, s } = useTheme();
  // Where less is left beside the buttons, they go under the name.
  const nameRoom = NAME * useTextScale();
  // Stands below the hooks, since they have to run in every render, with or without lines.
  if (lines.length === 0) return null;
  return (
    <View style={{ gap: 8 }}>
      <Text role="heading" style={{ fontWeight: '700' }}>{`المختارة · ${lines.length}`}</Text>
      {lines.map((line) => {
        // The id is both the key of the row and what an edit finds its line by, so it has to be
        // unique on the invoice. The field shows quantity as it is, while the icon goes by
        // piecesOf: minus from two pieces up, x below that.
        const { id, name, image, quantity } = line;
        return (
          <View
            key={id}
            style={[
              s.row,
              {
                flexWrap: 'wrap',
                gap: 6,
                padding: 8,
                borderRadius: 16,
                borderWidth: 1,
                borderColor: colors.border,
              },
            ]}
          >
            <ProductPicture name={name} image={image} size={44} />
            <Text
              numberOfLines={2}
              style={{ flexGrow: 1, flexShrink: 1, flexBasis: nameRoom, fontSize: 14, lineHeight: 22 }}
            >
              {name}
            </Text>
            <View style={[s.row, { gap: 6, marginRight: 'auto' }]}>
              <QuantityButton
                icon={piecesOf(line) > 1 ? 'minus' : 'x'}
                label={`إنقاص ${name}`}
                disabled={disabled}
                onPress={() => onChange((now) => changedBy(now, id, -1))}
              />
              <TextField
                label={`كمية ${name}`}
                value={quantity}
                filter={typedQuantity}
                onChange={(text) => onChange((now) => withQuantity(now, id, text))}
                disabled={disabled}
                inputMode="numeric"
                selectTextOnFocus
                style={{
                  width: 64,
                  minHeight: touch,
                  paddingHorizontal: 2,
                  paddingVertical: 0,
                  textAlign: 'center',
                  fontVariant: ['tabular-nums'],
                }}
              />
              <QuantityButton
                icon="plus"
                label={`زيادة ${name}`}
                disabled={disabled}
                onPress={() => onChange((now) => changedBy(now, id, 1))}
              />
            </View>
          </View>
        );
      })}
    </View>
  );
}
