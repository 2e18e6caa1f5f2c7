/*
 * Offers the statuses an order may take and collects a note to go with the choice. Nothing is
 * saved on a tap: the choice and the note stay in state until the save button passes both to
 * onSave. Whether a note is needed depends on the chosen status, so the placeholder and the check
 * on saving both follow the current choice. The form does not wait for the outcome; busy comes
 * from the caller and blocks the button meanwhile.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import {
  orderActionAllowed,
  statusActions,
  statuses,
  statusNoteRequired,
} from '@/domain/orders/order-status';
import type { Order, OrderStatus } from '@/domain/records/order';
import { Button } from '@/ui/controls/button';
import { NoteField } from '@/ui/fields/note-field';
import { Icon } from '@/ui/icons/icon';
import { useSheetContents } from '@/ui/sheet/sheet-contents';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';

interface StatusFormProps {
  order: Order;
  onSave: (status: OrderStatus, note: string) => void;
  busy: boolean;
  /** Chosen at first, in place of the order's own. */
  initial?: OrderStatus;
}

/**
 * Cancelling is tested first because it asks for a reason in its own words. With nothing chosen
 * yet the note is presented as optional.
 */
function placeholder(status: OrderStatus | undefined): string {
  if (status === 'cancelled') return 'سبب الإلغاء (مطلوب)';
  return status && statusNoteRequired(status) ? 'اكتب الملاحظة (مطلوبة)' : 'ملاحظة (اختياري)';
}

/** Chooses an order's next status and says why. */
export function StatusForm({ order, onSave, busy, initial }: StatusFormProps) {
  // Filtering keeps the order of statusActions, which is also the order of the chips.
  const offered = statusActions.filter((status) => orderActionAllowed(order, status));
  // A given initial wins without being checked against the offered list. Otherwise the order's own
  // status is preselected if it is on offer; if not, nothing is chosen and the save button stays
  // disabled. The initializer runs on mount only, so a later change of the order leaves the choice
  // alone.
  const [chosen, setChosen] = useState(() => initial ?? offered.find((status) => status === order.status));
  // Starts with the stored note, which therefore also satisfies a required note unless the captain
  // clears it.
  const [note, setNote] = useState(order.captain_note ?? '');
  const [error, setError] = useState('');
  useSheetContents([chosen, note]);

  const save = () => {
    // The button is disabled in this case already; the check also narrows the type for the calls
    // below.
    if (!chosen) return;
    // A note of spaces alone counts as missing. Trimming serves the test only: onSave receives the
    // note exactly as typed.
    if (statusNoteRequired(chosen) && note.trim() === '')
      return setError(chosen === 'cancelled' ? 'اكتب سبب الإلغاء' : 'اكتب الملاحظة');
    // Removes an earlier complaint about the note once the input passes.
    setError('');
    onSave(chosen, note);
  };

  return (
    <View testID="status-form" style={{ gap: 14 }}>
      <View
        role="radiogroup"
        style={{
          flexDirection: 'row-reverse',
          flexWrap: 'wrap',
          justifyContent: 'space-between',
          rowGap: 10,
        }}
      >
        {offered.map((status) => (
          <StatusChip
            key={status}
            status={status}
            isChosen={status === chosen}
            onPress={() => setChosen(status)}
          />
        ))}
      </View>
      <NoteField
        label="ملاحظة الحالة"
        placeholder={placeholder(chosen)}
        autoFocus={initial === 'cancelled'}
        height={105}
        value={note}
        onChange={setNote}
      />
      <AlertLine text={error} />
      <Button label="حفظ" disabled={busy || !chosen} onPress={save} />
    </View>
  );
}

interface StatusChipProps {
  status: OrderStatus;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * One radio of the group, with label, icon and colour taken from the status table. The chosen chip
 * is marked by a thicker border in the status's own ink. At 48% width two chips fit in a row, and
 * space-between in the parent leaves the gap.
 */
function StatusChip({ status, isChosen, onPress }: StatusChipProps) {
  const { colors } = useTheme();
  const { label, icon, tone } = statuses[status];
  const { ink } = toneColors(colors, tone);
  // Delivered gets its own wording here in place of the table's label; the same text serves as the
  // accessible name, so the two can't differ.
  const text = status === 'delivered' ? 'تم التسليم' : label;
  return (
    <Pressable
      role="radio"
      aria-label={text}
      aria-checked={isChosen}
      onPress={onPress}
      style={({ pressed }) => ({
        flexDirection: 'row-reverse',
        alignItems: 'center',
        gap: 8,
        width: '48%',
        minHeight: 54,
        paddingVertical: 4,
        paddingHorizontal: 12,
        borderRadius: 14,
        borderWidth: isChosen ? 2 : 1,
        borderColor: isChosen ? ink : colors.border,
        backgroundColor: colors.card,
        opacity: pressed ? 0.75 : 1,
      })}
    >
      <Icon name={icon} size={20} color={ink} />
      <Text style={{ fontSize: 14, fontWeight: '700' }}>{text}</Text>
    </Pressable>
  );
}
