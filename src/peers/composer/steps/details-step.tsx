/*
 * Shows the editable part of a draft: CashStep for cash and GoodsStep for goods, with one note
 * field below that both kinds share. The step keeps no state of its own, because the note is read
 * from the draft and goes back through composition.edit.
 */
import { LONGEST_NOTE } from '@/peers/rules/drafts';
import { NoteField } from '@/ui/fields/note-field';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { CashStep } from './cash-step';
import { GoodsStep, type GoodsStepProps } from './goods-step';

/** What changes hands, and why. */
export function DetailsStep(props: GoodsStepProps) {
  const { s } = useTheme();
  const { composition, state, correction } = props;
  const { kind, note } = state.draft;
  // A correction uses the same note as its reason. Only the wording changes, and the text lands in
  // draft.note either way.
  const title = correction ? 'سبب التصحيح' : 'ملاحظة اختيارية';
  return (
    <>
      {correction && (
        <Text style={s.muted}>
          المستلم ثابت في هذه العملية. لتغيير المستلم أنشئ عملية جديدة بعد حسم القديمة.
        </Text>
      )}
      {kind === 'cash' ? <CashStep {...props} /> : <GoodsStep {...props} />}
      <Text style={{ fontWeight: '700' }}>{title}</Text>
      <NoteField
        label={correction ? title : 'ملاحظة العملية'}
        placeholder="تفاصيل تساعد الكابتن المستلم"
        maxLength={LONGEST_NOTE}
        disabled={state.isRunning}
        value={note}
        onChange={(written) => composition.edit({ note: written })}
      />
    </>
  );
}
