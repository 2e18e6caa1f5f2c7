import { useContext, useRef, useState } from 'react';
import { View } from 'react-native';
import { useNewestOnly } from '@/core/answers/use-newest-only';
import { api } from '@/core/backend/client';
import { NetworkError } from '@/core/backend/errors';
import { messageOf } from '@/core/message-of';
import { createKeptRequest } from '@/core/requests/kept-request';
import type { WarehouseTransferDetails } from '@/domain/records/stock';
import { notCompleted } from '@/stock/incoming/not-completed';
import { NoteField } from '@/ui/fields/note-field';
import { HoldToConfirm } from '@/ui/hold/hold-to-confirm';
import { Sheet } from '@/ui/sheet/sheet';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { UiContext } from '@/ui/theme/ui-context';
import { useTheme } from '@/ui/theme/use-theme';
import { AllSound } from './all-sound';
import { ItemCounts } from './item-counts';
import {
  isAccounted,
  receiptPayload,
  refusalOf,
  sumOf,
  type TypedCounts,
  withoutEmptied,
  withTheRest,
} from './receipt-payload';
import { Sums } from './sums';

const LONGEST_NOTE = 500;

export const receivedText = 'حُفظ الاستلام وحُدّث مخزون القطع السليمة.';

const unsure = (transfer: number | string) =>
  `لم نعرف بعد هل سُجّل استلام المناقلة #${transfer}. افتحها لتتأكد.`;

interface Props {
  transfer: WarehouseTransferDetails;
  readonly: boolean;
  setBusy: (isBusy: boolean) => void;
  close: () => void;
  saved: () => void;
  tellLate: (text: string, isFailure: boolean) => void;
}

/** What arrived of a transfer: all of it in one touch, or product by product. */
export function ReceiptForm({ transfer, close, ...sending }: Props) {
  const { s } = useTheme();
  const { prefs } = useContext(UiContext);
  const [typed, setTyped] = useState<TypedCounts>({});
  /** What was not counted otherwise counts as sound. */
  const [isFilled, setFilled] = useState(false);
  const [note, setNote] = useState('');
  const { submit, isSaving, refusals, error } = useReceipt(transfer, sending);
  const { readonly } = sending;
  const canType = !isSaving && !readonly;
  const items = transfer.items.filter((item) => item.shipped > 0);
  const whole = withTheRest(items, isFilled ? typed : withoutEmptied(typed));
  const counts = isFilled ? whole : typed;
  const rest = sumOf(whole, 'received') - sumOf(typed, 'received');
  const expected = items.filter((item) => item.remaining > 0);
  /** Told from the first try on, until it is put right. */
  const refusal = refusals > 0 ? refusalOf(items, counts, note) : '';
  const label = 'سبب الفرق أو ملاحظة الاستلام';

  return (
    <Sheet
      title="تسجيل الاستلام"
      testID="receipt-form"
      onClose={close}
      closeDisabled={isSaving}
      footer={
        <>
          <AlertLine text={refusal || error} />
          <Sums counts={counts} />
          <HoldToConfirm
            key={refusals} // a swipe that was refused begins anew
            prefs={prefs}
            action="تأكيد الاستلام"
            pendingLabel="جارٍ حفظ الاستلام…"
            pending={isSaving}
            disabled={readonly}
            onConfirm={() => submit(counts, note)}
          />
        </>
      }
    >
      <Text style={s.muted}>أدخل عدّ هذه الدفعة. يضاف السليم إلى مستودعك عند التأكيد.</Text>
      {expected.length > 0 && (
        <AllSound
          expected={expected.reduce((sum, { remaining }) => sum + remaining, 0)}
          rest={rest}
          on={isFilled}
          disabled={!canType || (rest === 0 && !isFilled)}
          onPress={() => {
            setTyped(withoutEmptied);
            setFilled(!isFilled);
          }}
        />
      )}
      {items.map((item) => (
        <ItemCounts
          key={item.product_id}
          item={item}
          counts={counts[item.product_id] ?? {}}
          isAccounted={isAccounted(item, counts)}
          canType={canType}
          onType={(field, text) =>
            setTyped((now) => ({ ...now, [item.product_id]: { ...now[item.product_id], [field]: text } }))
          }
        />
      ))}
      <View style={{ gap: 6 }}>
        <Text style={{ fontSize: 14, fontWeight: '700' }}>{label}</Text>
        <NoteField
          label={label}
          maxLength={LONGEST_NOTE}
          value={note}
          onChange={setNote}
          disabled={!canType}
        />
      </View>
    </Sheet>
  );
}

type Sending = Omit<Props, 'transfer' | 'close'>;

/** Sends the receipt once: as long as nothing in it changes, a further try is the same request. */
function useReceipt(
  { id, transfer_no, revision, items }: WarehouseTransferDetails,
  { readonly, setBusy, saved, tellLate }: Sending,
) {
  const [request] = useState(createKeptRequest);
  const [isSaving, setSaving] = useState(false);
  const [error, setError] = useState('');
  const [refusals, setRefusals] = useState(0);
  const isRunning = useRef(false);
  const begin = useNewestOnly();

  const run = (isOn: boolean) => {
    isRunning.current = isOn;
    setSaving(isOn);
    setBusy(isOn);
  };

  function submit(counts: TypedCounts, note: string) {
    if (isRunning.current || readonly) return;
    setError('');
    if (refusalOf(items, counts, note)) return setRefusals((times) => times + 1);
    const payload = receiptPayload(items, counts, note);
    const isShown = begin();
    run(true);
    api
      .receiveStockTransfer(id, request.idFor(payload), revision, payload)
      .then(() => {
        if (!isShown()) tellLate(receivedText, false);
        saved();
      })
      .catch((failure: unknown) => {
        setError(messageOf(failure, notCompleted));
        const isUnsure = failure instanceof NetworkError;
        if (!isShown()) tellLate(isUnsure ? unsure(transfer_no) : messageOf(failure, notCompleted), true);
      })
      .finally(() => run(false));
  }

  return { submit, isSaving, refusals, error };
}
