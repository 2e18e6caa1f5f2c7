/*
 * Offers a chip for each withdrawal stage and reports the pressed one at once, with no separate
 * step to save. The note lives in the parent and passes through here. A note of blanks trims to
 * nothing, which keeps the `other` chip disabled, and a running change disables all the chips.
 */
import { View } from 'react-native';
import { withdrawalStages } from '@/domain/account/withdrawals';
import type { WithdrawalStage } from '@/domain/records/wallet';
import { rtlRow } from '@/kit/text/layout';
import { Button } from '@/ui/controls/button';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { TextField } from '@/ui/fields/text-field';
import type { CardFormProps } from './card-form';

interface StageFormProps extends CardFormProps {
  /**
   * Gets the stage alone; the card adds the note it holds when it records the change.
   */
  onStage: (stage: WithdrawalStage) => void;
}

/** How far the captain has got with a request. */
export const StageForm = ({ w, note, onNote, isWorking, onStage, onBack }: StageFormProps) => (
  <View style={{ gap: 10 }}>
    <View style={[rtlRow, { flexWrap: 'wrap', gap: 8 }]}>
      {withdrawalStages.map(([stage, label]) => (
        <ChoiceChip
          key={stage}
          role="button"
          label={label}
          on={stage === w.stage}
          disabled={isWorking || (stage === 'other' && note.trim() === '')}
          onPress={() => onStage(stage)}
        />
      ))}
    </View>
    <TextField
      label="ملاحظة الحالة"
      placeholder="ملاحظة (مطلوبة لـ«ملاحظة»)"
      maxLength={300}
      value={note}
      onChange={onNote}
    />
    <Button outline label="رجوع" onPress={onBack} />
  </View>
);
