/*
 * Asks for a reason before a request is cancelled and keeps no state: the text comes in as note
 * and goes back through onNote. Confirming needs a reason that is more than blanks, so three
 * spaces do not pass, and it is closed while the form is readonly or working. Going back is closed
 * only while work runs, so a cancellation under way keeps its form.
 */
import { View } from 'react-native';
import { Button } from '@/ui/controls/button';
import { TextField } from '@/ui/fields/text-field';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { CardFormProps } from './card-form';

interface CancelFormProps extends CardFormProps {
  /**
   * Carries no reason; the caller takes it from the note it holds.
   */
  onCancel: () => void;
}

/** The marketer keeps her money: the administration wants to know why. */
export function CancelForm({ w, note, onNote, readonly, isWorking, onCancel, onBack }: CancelFormProps) {
  const { colors, s } = useTheme();
  return (
    <View testID={`withdrawal-cancel-form-${w.request_no}`} style={{ gap: 10 }}>
      <View>
        <Text style={{ fontWeight: '700' }}>إلغاء طلب القبض</Text>
        <Text style={s.muted}>{`يعود المبلغ إلى رصيد ${w.name}، وتصل الإدارة رسالة بالسبب.`}</Text>
      </View>
      <TextField
        autoFocus
        testID={`withdrawal-cancel-reason-${w.request_no}`}
        label="سبب الإلغاء"
        placeholder="سبب الإلغاء (مطلوب)"
        maxLength={300}
        value={note}
        onChange={onNote}
      />
      <Button
        icon="xc"
        color={colors.dangerAction}
        testID={`withdrawal-cancel-confirm-${w.request_no}`}
        label={isWorking ? 'جارٍ الإلغاء…' : 'تأكيد الإلغاء'}
        disabled={readonly || isWorking || note.trim() === ''}
        onPress={onCancel}
      />
      <Button outline label="رجوع" disabled={isWorking} onPress={onBack} />
    </View>
  );
}
