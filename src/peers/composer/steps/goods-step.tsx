/*
 * Lists goods with a quantity control for each and sums up the basket below them. Two lists take
 * turns: the server's answer for the present search, and the draft's products that were in the
 * basket when the view last turned. Quantities live in the draft and change through
 * composition.setQuantity, while the parent holds which list shows. The step itself keeps only the
 * ids with which the basket opened.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { PeerProduct } from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';
import { chosen, peerUnits } from '@/peers/rules/drafts';
import { Fact } from '@/peers/widgets/fact';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { Empty } from '@/ui/controls/empty';
import { SearchField } from '@/ui/fields/search-field';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { ProductSelector } from './product-selector';
import type { StepProps } from './step-props';

export interface GoodsStepProps extends StepProps {
  /** Only what was chosen shows. */
  isBasket: boolean;
  onBasket: (isBasket: boolean) => void;
}

/** Which goods change hands: found by their names, kept in the basket. */
export function GoodsStep({ isBasket, onBasket, ...props }: GoodsStepProps) {
  const { composition, state, context, correction } = props;
  const { s } = useTheme();
  const { draft, products } = state;
  const basket = chosen(products, draft);
  /** What the basket opened with: a quantity that is typed anew is nothing for a moment, and its field has to stay. */
  const [opened, setOpened] = useState<readonly Id[]>([]);
  // The basket draws from state.products and not from the answer, so chosen goods that the present
  // search does not match can still show.
  const shown = isBasket ? products.filter(({ id }) => opened.includes(id)) : (context?.products ?? []);
  const units = peerUnits(draft);
  const turn = () => {
    // Taken at the turn, so the basket opens with what has a quantity above 0 at that moment. A
    // product set to 0 in the basket keeps its card until the next turn.
    setOpened(basket.map(({ id }) => id));
    onBasket(!isBasket);
  };
  // Pieces already in the transfer under correction count on top of what is available: with 3
  // available and 2 in that transfer, up to 5 can be chosen. Without a correction the map is empty
  // and adds 0.
  const held = new Map(correction?.items.map(({ product_id, qty }) => [product_id, qty]));
  return (
    <>
      <View style={[s.row, { justifyContent: 'space-between' }]}>
        <Text role="heading" style={s.heading}>
          اختر المنتجات
        </Text>
        <Button outline label={`السلة (${units})`} onPress={turn} />
      </View>
      <SearchField
        label="ابحث عن منتج من مستودعك"
        value={props.search}
        onChange={props.onSearch}
        disabled={state.isRunning}
      />
      {!isBasket && context && context.products_total > context.products.length && (
        <Text style={s.muted}>
          {`تظهر أول 50 نتيجة من ${context.products_total} منتجاً. ابحث بالاسم للوصول إلى المنتج المطلوب.`}
        </Text>
      )}
      {shown.map((product: PeerProduct) => (
        <ProductSelector
          key={product.id}
          product={product}
          value={draft.quantities[product.id] ?? 0}
          most={Number(product.available) + (held.get(product.id) ?? 0)}
          disabled={state.isRunning}
          onChange={composition.setQuantity}
        />
      ))}
      {isBasket && shown.length === 0 && (
        <Empty title="السلة فارغة" detail="أضف منتجات من المتاح في مستودعك." />
      )}
      {!isBasket && !props.isLoading && context?.products.length === 0 && (
        <Empty title="لا منتجات مطابقة" detail="جرّب اسماً آخر. المنتجات المحجوزة لا تُتاح للمناقلة." />
      )}
      <Card>
        <Fact strong name="سلة المناقلة" value={`${basket.length} منتجات · ${units} قطعة`} />
      </Card>
    </>
  );
}
