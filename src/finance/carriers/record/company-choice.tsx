/*
 * Draws one chip for each carrier company with the count of its parcels still to be collected, and
 * hands a press to the draft. The choice is not kept here: a chip is on when its id equals
 * draft.company, and the draft's lock disables them all.
 */
import { View } from 'react-native';
import { ordersWord } from '@/domain/carriers/carrier-settlement';
import type { CarrierCompany } from '@/domain/records/carrier';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { FieldError } from '@/ui/fields/field-error';
import { Text } from '@/ui/text/text';
import type { RecordDraft } from './use-record';

interface Props {
  companies: readonly CarrierCompany[];
  draft: RecordDraft;
}

/**
 * The visible label is only the name and a number; spoken adds what the number counts.
 */
export const CompanyChoice = ({ companies, draft }: Props) => (
  <View style={{ gap: 8 }}>
    <Text style={{ fontWeight: '700' }}>الشركة</Text>
    <View role="radiogroup" style={{ flexDirection: 'row-reverse', flexWrap: 'wrap', gap: 8 }}>
      {companies.map(({ id, name, due }) => (
        <ChoiceChip
          key={id}
          outline
          label={`${name} · ${due.count}`}
          spoken={`${name}، ${ordersWord(due.count)} لم تُقبض`}
          on={id === draft.company}
          disabled={draft.isLocked}
          onPress={() => draft.chooseCompany(id)}
        />
      ))}
    </View>
    <FieldError message={draft.errors.company} />
  </View>
);
