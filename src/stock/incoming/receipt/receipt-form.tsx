import { useContext, useRef, useState } from 'react';
import { View } from 'react-native';
import { api } from '@/core/backend/client';
import { messageOf } from '@/core/message-of';
import { createKeptRequest } from '@/core/requests/kept-request';
import type { WarehouseTransferDetails, WarehouseTransferItem } from '@/domain/records/stock';
import { notCompleted } from '@/stock/incoming/not-completed';
import { NoteField } from '@/ui/fields/note-field';
import { TextField } from '@/ui/fields/text-field';
import { HoldToConfirm } from '@/ui/hold/hold-to-confirm';
import { Sheet } from '@/ui/sheet/sheet';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { UiContext } from '@/ui/theme/ui-context';
import { useTheme } from '@/ui/theme/use-theme';
import { type ReceiptField, receiptFields, receiptPayload, type TypedCounts } from './receipt-payload';

const LONGEST_COUNT = 10;
const LONGEST_NOTE = 500;

interface Props {
  transfer: WarehouseTransferDetails;
  readonly: boolean;
  setBusy: (isBusy: boolean) => void;
  close: () => void;
  saved: () => void;
}

/** What arrived of a transfer, product by product. */
export function ReceiptForm({ transfer, readonly, setBusy, close, saved }: Props) {
  const { s } = useTheme();
  const { prefs } = useContext(UiContext);
  const [counts, setCounts] = useState<TypedCounts>({});
  const [note, setNote] = useState('');
  const { submit, isSaving, refusals, error } = useReceipt(transfer, { readonly, setBusy, saved });
  const canType = !isSaving && !readonly;
  const label = 'سبب الفرق أو ملاحظة الاستلام';

  return (
    <Sheet
      title="تسجيل الاستلام"
      testID="receipt-form"
      onClose={close}
      closeDisabled={isSaving}
      footer={
        <>
          <AlertLine text={error} />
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
      {transfer.items
        .filter((item) => item.shipped > 0)
        .map((item) => (
          <ItemCounts
            key={item.product_id}
            item={item}
            counts={counts[item.product_id] ?? {}}
            canType={canType}
            onType={(field, text) =>
              setCounts((now) => ({
                ...now,
                [item.product_id]: { ...now[item.product_id], [field]: text },
              }))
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

type Sending = Pick<Props, 'readonly' | 'setBusy' | 'saved'>;

/** Sends the receipt once: as long as nothing in it changes, a further try is the same request. */
function useReceipt(
  { id, revision, items }: WarehouseTransferDetails,
  { readonly, setBusy, saved }: Sending,
) {
  const [request] = useState(createKeptRequest);
  const [isSaving, setSaving] = useState(false);
  const [error, setError] = useState('');
  const [refusals, setRefusals] = useState(0);
  const isRunning = useRef(false);

  const run = (isOn: boolean) => {
    isRunning.current = isOn;
    setSaving(isOn);
    setBusy(isOn);
  };

  const tell = (failure: unknown) => setError(messageOf(failure, notCompleted));

  function submit(counts: TypedCounts, note: string) {
    if (isRunning.current || readonly) return;
    setError('');
    let payload: ReturnType<typeof receiptPayload>;
    try {
      payload = receiptPayload(items, counts, note);
    } catch (refusal) {
      tell(refusal);
      setRefusals((times) => times + 1);
      return;
    }
    run(true);
    api
      .receiveStockTransfer(id, request.idFor(payload), revision, payload)
      .then(saved)
      .catch(tell)
      .finally(() => run(false));
  }

  return { submit, isSaving, refusals, error };
}

interface ItemCountsProps {
  item: WarehouseTransferItem;
  counts: Partial<Record<ReceiptField, string>>;
  canType: boolean;
  onType: (field: ReceiptField, text: string) => void;
}

function ItemCounts({ item: { name, remaining, shipped }, counts, canType, onType }: ItemCountsProps) {
  const { colors, s } = useTheme();
  return (
    <View style={{ gap: 8, padding: 12, borderRadius: 16, borderWidth: 1, borderColor: colors.border }}>
      <View>
        <Text style={{ fontSize: 15, fontWeight: '700' }}>{name}</Text>
        <Text style={s.muted}>{`في الطريق ${remaining} من ${shipped}`}</Text>
      </View>
      <View style={[s.row, { alignItems: 'flex-end' }]}>
        {receiptFields.map(([field, label]) => {
          // What came on top may still be told once nothing is on its way.
          const isOpen = canType && (remaining > 0 || field === 'excess');
          return (
            <View key={field} style={{ flex: 1, gap: 2 }}>
              <Text style={[s.muted, { textAlign: 'center' }]}>{label}</Text>
              <TextField
                label={`${label} ${name}`}
                inputMode="numeric"
                maxLength={LONGEST_COUNT}
                value={counts[field] ?? ''}
                onChange={(text) => onType(field, text)}
                disabled={!isOpen}
                style={[
                  { minHeight: 50, paddingHorizontal: 4, textAlign: 'center', fontVariant: ['tabular-nums'] },
                  !isOpen && { backgroundColor: colors.soft, borderColor: colors.border },
                ]}
              />
            </View>
          );
        })}
      </View>
    </View>
  );
}
