/*
 * Walks through adding an exception in up to three views, all driven by step: a button, a list of
 * areas that have none yet, and an editor for the chosen area. The editor starts from the
 * company's general bands. Both cancelling and a finished save lead back to the button.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { CompanyFeeSet, FeeArea, FeeBand } from '@/domain/records/shipping';
import { buzz } from '@/shipping/widgets/buzz';
import { PillButton } from '@/shipping/widgets/pill-button';
import { Row } from '@/shipping/widgets/row';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { Entrance } from '@/ui/motion/entrance';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { BandEditor } from './band-editor';
import { placeName } from './fee-bands';

interface NewExceptionProps {
  company: CompanyFeeSet;
  readonly: boolean;
  /**
   * Gets the whole area and not just its id, so the caller can name it in its message.
   */
  onSave: (area: FeeArea, tiers: FeeBand[]) => Promise<unknown>;
}

/** Gives one more area fees of its own: first the area is chosen, then its bands are written. */
export function NewException({ company, readonly, onSave }: NewExceptionProps) {
  const { company_id, tiers, exceptions, areas } = company;
  const { colors, s } = useTheme();
  // Null shows the button, "choosing" the list, and an area the editor for that area.
  const [step, setStep] = useState<'choosing' | FeeArea | null>(null);
  // Missing areas count as none, and then nothing is drawn at all.
  const all = areas ?? [];
  // An area that already has an exception is left out, so this form can't be used to write over
  // it.
  const free = all.filter(({ area_id }) => !exceptions.some((taken) => taken.area_id === area_id));
  // The first free area, or undefined when none is left. It serves as the test for that, and as
  // the choice itself when it is the only one.
  const [only] = free;
  const close = () => setStep(null);

  if (step === null) {
    // No free area can mean two things: all of them have exceptions, which is said, or there are
    // no areas, which shows nothing.
    if (!only)
      return all.length > 0 ? <Text style={s.muted}>كل مناطقك مع هذه الشركة لها استثناء.</Text> : null;
    return (
      <PillButton
        kind="outline"
        icon="plus"
        testID={`fees-${company_id}-add-exception`}
        label="استثناء لمنطقة"
        disabled={readonly}
        onPress={() => {
          buzz('select');
          // With a single free area the list would offer no choice, so the editor opens straight
          // away.
          setStep(free.length === 1 ? only : 'choosing');
        }}
      />
    );
  }

  if (step === 'choosing')
    return (
      <Entrance key="choosing" time={200} style={{ gap: 10 }}>
        <Text style={{ fontWeight: '700' }}>اختر المنطقة</Text>
        <Row wrap>
          {free.map((area) => (
            <ChoiceChip
              key={area.area_id}
              role="button"
              icon="pin"
              testID={`fees-pick-${area.area_id}`}
              label={placeName(area)}
              spoken={`استثناء لمنطقة ${area.name}`}
              on={false}
              onPress={() => {
                buzz('select');
                setStep(area);
              }}
            />
          ))}
        </Row>
        <PillButton kind="outline" label="إلغاء" onPress={close} />
      </Entrance>
    );

  return (
    <Entrance
      key="chosen"
      time={200}
      style={{ gap: 8, padding: 12, borderWidth: 2, borderRadius: 18, borderColor: colors.primary }}
    >
      <Text style={{ fontWeight: '700' }}>{`استثناء جديد · ${placeName(step)}`}</Text>
      <Text style={s.muted}>بدأنا من شرائح الشركة؛ عدّل ما يختلف في هذه المنطقة.</Text>
      <View>
        <BandEditor
          fresh
          testID={`fees-${company_id}-new-exception`}
          initial={tiers}
          trialBox={false}
          saveLabel={`حفظ استثناء ${step.name}`}
          readonly={readonly}
          onSave={async (bands) => {
            // Closes only after the save has resolved; a rejection goes on to the editor, which
            // stays open with what was typed.
            await onSave(step, bands);
            close();
          }}
          onCancel={close}
        />
      </View>
    </Entrance>
  );
}
