/*
 * Edits the money side of an order in one of two modes: new prices per item, or another total to
 * be requested with a reason. Inputs stay raw strings in state and are parsed when a sum is shown
 * or a save is made. Typed prices are laid over the order's current ones, and saving compares the
 * result with the order to find the changes. The same edit object goes to onSave in both modes,
 * and the caller picks the parts it needs.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { amount, money } from '@/domain/money';
import { productName } from '@/domain/orders/order-items';
import type { Order } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';
import { fonts } from '@/platform/fonts';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { NoteField } from '@/ui/fields/note-field';
import { TextField } from '@/ui/fields/text-field';
import { useSheetContents } from '@/ui/sheet/sheet-contents';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { changedPrices, type PriceEdit, type PriceTexts, productsTotal, storedPrices } from './price-edit';

interface PriceFormProps {
  order: Order;
  /** Asks the administration for another total, or sets the prices itself. */
  mode: 'request' | 'direct';
  /** A rejection shows in the form. */
  onSave: (edit: PriceEdit) => Promise<unknown>;
  busy: boolean;
  currency: string;
}

export function PriceForm({ order, mode, onSave, busy, currency }: PriceFormProps) {
  // Read from the order once, on mount; unlike the item prices, it does not follow the order
  // afterwards.
  const [total, setTotal] = useState(String(order.total));
  const [reason, setReason] = useState('');
  // Holds only the items whose field was edited. Starting it filled with the stored prices would
  // freeze them, and a price changed elsewhere would then look like an edit made here.
  const [typed, setTyped] = useState<PriceTexts>({});
  const [error, setError] = useState('');
  useSheetContents([total, reason, typed]);
  // A price that was not touched stays what it has become since.
  const texts = { ...storedPrices(order), ...typed };
  const isDirect = mode === 'direct';

  // Checks the input, then hands it over. A reason is needed in both modes and a blank one is
  // refused first; at least one changed price is needed in direct mode only.
  const save = () => {
    // Compares text with text, so "1500" typed over a stored 1500 is no change. A price that can't
    // be read still counts as one and is passed on as NaN.
    const prices = changedPrices(order, texts);
    if (reason.trim() === '') return setError('اكتب سبب التعديل');
    if (isDirect && prices.length === 0) return setError('لم تغيّر أي سعر');
    // Clears the previous message, so that an old refusal does not stay on screen while the new
    // save runs.
    setError('');
    // The promise is not awaited; a rejection puts its message in the alert line, and the typed
    // values stay for another try.
    onSave({ total, reason, prices }).catch((failure: Error) => setError(failure.message));
  };

  return (
    <View testID="price-form" style={{ gap: 14 }}>
      <CurrentTotal order={order} currency={currency} />
      {isDirect ? (
        <ItemPrices
          order={order}
          currency={currency}
          texts={texts}
          onChange={(item, text) => setTyped({ ...typed, [item]: text })}
        />
      ) : (
        <RequestedTotal order={order} currency={currency} text={total} onChange={setTotal} />
      )}
      <NoteField
        label="سبب تعديل السعر"
        testID="price-reason"
        placeholder="سبب التعديل (مطلوب)"
        value={reason}
        onChange={setReason}
      />
      <AlertLine text={error} />
      <Button label={isDirect ? 'حفظ السعر' : 'إرسال الطلب للإداري'} disabled={busy} onPress={save} />
    </View>
  );
}

/**
 * Shows the order's stored amounts, so it keeps the old total for comparison while new figures are
 * typed below.
 */
function CurrentTotal({ order, currency }: { order: Order; currency: string }) {
  const { s } = useTheme();
  const parts = `منتجات ${money(order.items_total, currency)} + توصيل ${money(order.delivery_fee, currency)}`;
  return (
    <Card>
      <Text style={s.muted}>إجمالي الفاتورة الحالي (شامل التوصيل)</Text>
      <Text style={{ fontSize: 25, fontWeight: '700', fontVariant: ['tabular-nums'] }}>
        {money(order.total, currency)}
      </Text>
      <Text style={s.muted}>{parts}</Text>
    </Card>
  );
}

interface ItemPricesProps {
  order: Order;
  currency: string;
  texts: PriceTexts;
  onChange: (item: Id, text: string) => void;
}

/**
 * Works on the raw texts and reports edits by item id. The sum at the bottom is recomputed on
 * every render and counts an unreadable price as 0, so it drops while a field is empty.
 */
function ItemPrices({ order, currency, texts, onChange }: ItemPricesProps) {
  return (
    <>
      {order.order_items.map((item) => (
        <View key={item.id} style={{ gap: 6 }}>
          <Text>{`${productName(item)} × ${item.qty}`}</Text>
          <TextField
            label={`سعر ${productName(item)}`}
            inputMode="decimal"
            value={texts[item.id] ?? ''}
            onChange={(text) => onChange(item.id, text)}
          />
        </View>
      ))}
      <Text style={{ fontWeight: '700' }}>
        {`إجمالي المنتجات: ${money(productsTotal(order, texts), currency)}`}
      </Text>
    </>
  );
}

interface RequestedTotalProps {
  order: Order;
  currency: string;
  text: string;
  onChange: (text: string) => void;
}

function RequestedTotal({ order, currency, text, onChange }: RequestedTotalProps) {
  const { colors } = useTheme();
  // Requested minus current: 4500 typed against a total of 5000 gives -500. An empty or unreadable
  // text counts as 0 and so shows -5000.
  const difference = (amount(text) ?? 0) - Number(order.total);
  return (
    <View style={{ gap: 6 }}>
      <Text style={{ fontWeight: '700' }}>الإجمالي المطلوب</Text>
      <TextField
        label="الإجمالي المطلوب"
        testID="requested-total"
        inputMode="decimal"
        value={text}
        onChange={onChange}
        style={{ fontSize: 22, fontFamily: fonts.bold }}
      />
      <Text style={{ color: colors.primary }}>{`الفرق: ${money(difference, currency)}`}</Text>
    </View>
  );
}
