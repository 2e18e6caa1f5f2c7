/*
 * Draws the amount, the date and the note of a payment. Each value is read from draft.typed, and
 * each edit goes back through type with only the field that changed. The net button and the day
 * chips write to the same values as the text fields, so a picked value and a typed one cannot
 * disagree. All of them are disabled while the draft is locked.
 */
import { Pressable, View } from 'react-native';
import { shiftDay } from '@/domain/damascus';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { FieldError } from '@/ui/fields/field-error';
import { NoteField } from '@/ui/fields/note-field';
import { TextField } from '@/ui/fields/text-field';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { RecordDraft } from './use-record';

/**
 * ago counts days back from the draft's today and is negated for shiftDay: with today at
 * 2026-03-01, an ago of 1 gives 2026-02-28. It also serves as the key, so each entry needs its own
 * number.
 */
const days = [
  { label: 'اليوم', ago: 0 },
  { label: 'أمس', ago: 1 },
  { label: 'قبل يومين', ago: 2 },
];

/** How much the carrier handed over, and when. */
export function MoneyFields({ draft, hidden }: { draft: RecordDraft; hidden: boolean }) {
  const { colors, s } = useTheme();
  // The amount and the day are held as the text in the field, so half-typed input survives a
  // redraw and is judged through errors.
  const { typed, type, check, errors, lines, isLocked, today } = draft;
  // The net can be filled in only when a parcel is chosen and no fee is wrong, as the sum would
  // mean little otherwise. It also has to be left out when amounts are hidden, because the button
  // writes the bare number into the field.
  const canFill = lines.length > 0 && !check.errors.fee && !hidden;
  // The net goes in as a plain number text and not through a money format, since the field has to
  // stay editable. A chip is on when the typed day matches its date exactly, so typing yesterday's
  // date lights its chip, while an older or unfinished date lights none. The date field runs left
  // to right to keep year, month and day in order within the Arabic layout.
  return (
    <>
      <View style={{ gap: 8 }}>
        <Text style={{ fontWeight: '700' }}>المبلغ الذي قبضته</Text>
        <View style={[s.row, { gap: 10 }]}>
          <TextField
            label="المبلغ المقبوض من الشركة"
            placeholder="0"
            inputMode="decimal"
            maxLength={15}
            value={typed.received}
            disabled={isLocked}
            error={errors.amount !== undefined}
            onChange={(received) => type({ received })}
            style={{ flex: 1, minWidth: 0, fontSize: 24, fontVariant: ['tabular-nums'] }}
          />
          {canFill && (
            <Pressable
              role="button"
              aria-label="المبلغ يساوي الصافي المتوقع"
              aria-disabled={isLocked}
              disabled={isLocked}
              onPress={() => type({ received: String(check.net) })}
              style={({ pressed }) => [
                s.chip,
                { flexShrink: 0, opacity: isLocked ? 0.45 : pressed ? 0.75 : 1 },
              ]}
            >
              <Text style={{ fontSize: 14, fontWeight: '700', color: colors.primary }}>= الصافي</Text>
            </Pressable>
          )}
        </View>
        <FieldError message={errors.amount} />
      </View>
      <View style={{ gap: 8 }}>
        <Text style={{ fontWeight: '700' }}>تاريخ القبض</Text>
        <View role="radiogroup" style={{ flexDirection: 'row-reverse', flexWrap: 'wrap', gap: 8 }}>
          {days.map(({ label, ago }) => (
            <ChoiceChip
              key={ago}
              outline
              label={label}
              on={typed.day === shiftDay(today, -ago)}
              disabled={isLocked}
              onPress={() => type({ day: shiftDay(today, -ago) })}
            />
          ))}
        </View>
        <TextField
          label="تاريخ القبض بصيغة سنة-شهر-يوم"
          placeholder="2026-12-05"
          keyboardType="numbers-and-punctuation"
          maxLength={10}
          value={typed.day}
          disabled={isLocked}
          error={errors.date !== undefined}
          onChange={(day) => type({ day })}
          style={{ writingDirection: 'ltr', fontVariant: ['tabular-nums'] }}
        />
        <FieldError message={errors.date} />
      </View>
      <View style={{ gap: 8 }}>
        <Text style={{ fontWeight: '700' }}>ملاحظة (اختياري)</Text>
        <NoteField
          label="ملاحظة على الدفعة"
          placeholder="مثلاً: حوالة عبر المكتب"
          maxLength={500}
          value={typed.note}
          disabled={isLocked}
          onChange={(note) => type({ note })}
        />
      </View>
    </>
  );
}
