/*
 * Shows the headline figures of the stock: pieces and orders for the present choice, products and
 * companies for the whole. The parent computes them all, and this card only puts them into words.
 * They sit in one accessible group, whose label gives pieces, orders and place as a single phrase.
 */
import { View } from 'react-native';
import { Row } from '@/shipping/widgets/row';
import { Card } from '@/ui/controls/card';
import { RollingNumber } from '@/ui/controls/rolling-number';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface TotalsCardProps {
  /**
   * For the chosen company, or for all when `company` is missing; the same goes for `orders`.
   */
  pieces: number;
  orders: number;
  /** The chosen company; missing for all. */
  company?: string;
  /** Counted over the whole stock, whichever company is chosen. */
  products: number;
  companies: number;
}

export function TotalsCard({ pieces, orders, company, products, companies }: TotalsCardProps) {
  const { colors, s } = useTheme();
  // Used in both the visible caption and the spoken label, so the two name the same place.
  const where = `عند ${company ?? 'شركات الشحن'}`;
  return (
    <Card testID="stock-totals">
      <View role="group" accessible aria-label={`${pieces} قطعة في ${orders} طلب ${where}`}>
        <Row gap={12}>
          <View style={{ flex: 1 }}>
            <RollingNumber
              value={pieces}
              format={String}
              style={{
                fontSize: 34,
                lineHeight: 44,
                fontWeight: '700',
                fontVariant: ['tabular-nums'],
                color: colors.primary,
              }}
            />
            <Text style={s.muted}>{`قطعة ${where} ولم تُسلَّم`}</Text>
          </View>
          <View style={{ flexShrink: 0 }}>
            <Text style={{ fontSize: 18, fontWeight: '700' }}>{`${orders} طلب`}</Text>
            <Text style={s.muted}>{`${products} منتج · ${companies} شركة`}</Text>
          </View>
        </Row>
      </View>
    </Card>
  );
}
