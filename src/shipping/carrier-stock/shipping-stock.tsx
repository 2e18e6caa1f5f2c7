/*
 * Fetches the stock and picks one of four views: loading, error, empty or the content. useAnswer
 * supplies the answer, the error, whether a request is running, and `again`, which both the pull
 * gesture and the retry button call. A stock already at hand wins over an error, so a failed
 * refresh leaves the list up and marks it stale.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useAnswer } from '@/core/answers/use-answer';
import { api } from '@/core/backend/client';
import { stockPieces } from '@/domain/carriers/carrier-stock';
import type { CarrierStock } from '@/domain/records/shipping';
import type { Id } from '@/domain/records/vocabulary';
import { BackBar } from '@/ui/controls/back-bar';
import { Pull } from '@/ui/lists/pull';
import { useTheme } from '@/ui/theme/use-theme';
import { StockContent } from './stock-content';
import { StockEmpty, StockError, StockLoading } from './stock-state';

interface ShippingStockProps {
  readonly: boolean;
  onBack: () => void;
  onOpenOrder: (id: Id) => void;
}

/**
 * Both must hold: a stock with no pieces that still lists orders goes to the content view.
 */
const isEmpty = (stock: CarrierStock) => stockPieces(stock) === 0 && stock.orders.length === 0;

/** The captain's goods that lie with the carriers now: handed over, and neither delivered nor back. */
export function ShippingStock({ readonly, onBack, onOpenOrder }: ShippingStockProps) {
  const { s } = useTheme();
  // Kept apart from `isAsking`, so the pull spinner turns for a pull alone and not for the first
  // load or the retry button.
  const [isPulled, setPulled] = useState(false);
  const {
    answer: stock,
    error: failure,
    isAsking,
    again,
  } = useAnswer(readonly ? null : 'stock', () => api.captainShippingStock());
  // The readonly message goes ahead of whatever the hook reports. Otherwise an empty string means
  // no error, which is what `isStale` tests below.
  const error = readonly ? 'الجرد يحتاج اتصالاً بالخادم' : failure;

  // The spinner is taken down only after `again` has finished.
  const pull = async () => {
    setPulled(true);
    await again();
    setPulled(false);
  };

  return (
    <Pull refresh={{ refreshing: isPulled, onRefresh: () => void pull() }}>
      <ScrollView
        testID="shipping-stock"
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={[s.content, { paddingTop: 4 }]}
      >
        <BackBar label="رجوع إلى طلبات الشحن" title="جرد الشحن" onPress={onBack} />
        {!stock && isAsking && <StockLoading />}
        {!stock && !isAsking && <StockError error={error} readonly={readonly} onRetry={() => void again()} />}
        {stock && isEmpty(stock) && <StockEmpty />}
        {stock && !isEmpty(stock) && (
          <View style={{ gap: 12 }}>
            <StockContent stock={stock} isStale={error !== ''} onOpenOrder={onOpenOrder} />
          </View>
        )}
      </ScrollView>
    </Pull>
  );
}
