/*
 * Collects why a transfer is disputed, rejected or cancelled and, for a dispute, what was really
 * received. It holds no state: each edit goes up as a partial StepForm, which the parent merges
 * and passes back through form. The chips and the note field write the same reason, so a chip
 * replaces typed text, and typing further deselects the chip. Input stays raw text here;
 * stepPayload checks it when the step is run.
 */
import { View } from 'react-native';
import type { PeerTransferDetails } from '@/domain/records/peer';
import { radioKeys } from '@/kit/choice/radio-keys';
import { LONGEST_NOTE } from '@/peers/rules/drafts';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { NoteField } from '@/ui/fields/note-field';
import { TextField } from '@/ui/fields/text-field';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { StepForm } from './step';

interface ReasonFormProps {
  action: 'dispute' | 'reject' | 'cancel';
  transfer: PeerTransferDetails;
  form: StepForm;
  disabled: boolean;
  /**
   * Carries only the fields that changed. The merge is shallow, so counts has to come as the full
   * record, not just the product that was edited.
   */
  onChange: (change: Partial<StepForm>) => void;
}

/**
 * Each text is label, React key and the reason that is sent all at once, so the texts within a
 * list must differ.
 */
const differences = ['المبلغ أو العدد مختلف', 'نقص في الاستلام', 'تلف بالمنتجات', 'أحتاج مطابقة مع المرسل'];
/**
 * Offered for both reject and cancel.
 */
const withdrawals = ['لم يحدث التسليم', 'العملية أُرسلت بالخطأ', 'تعذّر تنسيق الاستلام'];

/** Why a transfer does not go on as it was sent. */
export function ReasonForm({ action, transfer, form, disabled, onChange }: ReasonFormProps) {
  const { s } = useTheme();
  const isDispute = action === 'dispute';
  return (
    <>
      <Text role="heading" style={{ fontWeight: '700' }}>
        سبب العملية
      </Text>
      <View
        role="radiogroup"
        {...radioKeys}
        style={{ flexDirection: 'row-reverse', flexWrap: 'wrap', gap: 8 }}
      >
        {(isDispute ? differences : withdrawals).map((reason) => (
          <ChoiceChip
            key={reason}
            outline
            label={reason}
            on={form.reason === reason}
            disabled={disabled}
            onPress={() => onChange({ reason })}
          />
        ))}
      </View>
      <NoteField
        label="توضيح السبب"
        placeholder="توضيح السبب"
        maxLength={LONGEST_NOTE}
        disabled={disabled}
        value={form.reason}
        onChange={(reason) => onChange({ reason })}
      />
      {isDispute && <Found {...{ transfer, form, disabled, onChange }} />}
      <Text style={s.muted}>
        {isDispute
          ? 'يسجّل البلاغ الفرق ويحافظ على الحجز؛ لا يغيّر المخزون أو العهدة من طرف واحد.'
          : 'يؤكد هذا الإجراء عدم حدوث تسليم فعلي. يبقى أي تسليم مسجّل في مسار المطابقة.'}
      </Text>
    </>
  );
}

/** What was really there. */
function Found({ transfer, form, disabled, onChange }: Omit<ReasonFormProps, 'action'>) {
  // Called ahead of the branch on kind, though only the stock rows use it, because hooks must run
  // in the same order on each render.
  const { s } = useTheme();
  // The amount may stay blank: stepPayload then sends the note alone.
  if (transfer.kind === 'cash')
    return (
      <>
        <Text style={{ fontWeight: '700' }}>المبلغ الفعلي المستلم (اختياري)</Text>
        <TextField
          label="المبلغ الفعلي المستلم"
          inputMode="decimal"
          disabled={disabled}
          value={form.amount}
          onChange={(amount) => onChange({ amount })}
        />
      </>
    );
  // Each field starts at the expected quantity. With qty 5 an untouched product shows 5, but a
  // cleared one holds '' and stays empty, as ?? replaces only a missing entry; stepPayload then
  // refuses the blank.
  return transfer.items.map(({ product_id, name, qty }) => (
    <View key={product_id} style={s.row}>
      <Text style={{ flex: 1 }}>{`${name} · المتوقع\u00a0${qty}`}</Text>
      <TextField
        label={`الفعلي ${name}`}
        inputMode="numeric"
        maxLength={10}
        disabled={disabled}
        value={form.counts[product_id] ?? String(qty)}
        onChange={(count) => onChange({ counts: { ...form.counts, [product_id]: count } })}
        style={{ width: 96, textAlign: 'center', fontVariant: ['tabular-nums'] }}
      />
    </View>
  ));
}
