/*
 * Shows an hour, a minute and a half of the day, set with plus and minus buttons and two chips.
 * PlanClock keeps no time itself: each press works out one new field from the current face and
 * hands it to onChange, and the display follows when the owner passes a new face. Numbers go
 * through toHindi for display only, so the sums run on the plain values.
 */
import { Pressable, View } from 'react-native';
import { toHindi } from '@/domain/lenses/plan-badge';
import type { IconName } from '@/domain/looks';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { ClockFace } from './plan-time';

function StepButton({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) {
  const { s } = useTheme();
  return (
    <Pressable role="button" aria-label={label} onPress={onPress} style={s.iconButton}>
      <Icon name={icon} size={20} />
    </Pressable>
  );
}

interface StepperProps {
  caption: string;
  value: string;
  /**
   * Gives the direction alone; how far a step goes and where it wraps is up to the owner.
   */
  onStep: (step: 1 | -1) => void;
}

/**
 * The caption is part of both button labels, so the screen reader can tell the plus of the hours
 * from the plus of the minutes. The sheet's test finds the buttons by these labels.
 */
const Stepper = ({ caption, value, onStep }: StepperProps) => (
  <View style={{ alignItems: 'center', gap: 4 }}>
    <Text style={useTheme().s.muted}>{caption}</Text>
    <StepButton icon="plus" label={`زيادة ${caption}`} onPress={() => onStep(1)} />
    <Text
      aria-label={`${caption} ${value}`}
      style={{
        minWidth: 56,
        fontSize: 26,
        fontWeight: '700',
        textAlign: 'center',
        fontVariant: ['tabular-nums'],
      }}
    >
      {value}
    </Text>
    <StepButton icon="minus" label={`إنقاص ${caption}`} onPress={() => onStep(-1)} />
  </View>
);

interface PlanClockProps {
  face: ClockFace;
  /**
   * Carries only the field that changed, so the owner must merge it into the face it holds.
   */
  onChange: (change: Partial<ClockFace>) => void;
  onLayout?: () => void;
}

/** Sets a time in steps; the hour and the minutes stand as on every clock. */
export function PlanClock({ face: { hour, minute, pm }, onChange, onLayout }: PlanClockProps) {
  const { s } = useTheme();
  // Hours wrap within 1 to 12: one up from 12 gives ((12 - 1 + 1 + 12) % 12) + 1 = 1, and one down
  // from 1 gives 12. Minutes move by 5, so 55 goes up to 0 and 0 goes down to 55; the added 60
  // keeps the remainder from turning negative. No wrap carries over: the hour stays when the
  // minutes pass 0, and pm stays when the hour passes 12.
  return (
    <View testID="plan-clock" onLayout={onLayout} style={[s.card, { gap: 12, alignItems: 'center' }]}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 18 }}>
        <Stepper
          caption="الساعة"
          value={toHindi(hour)}
          onStep={(step) => onChange({ hour: ((hour - 1 + step + 12) % 12) + 1 })}
        />
        <Text style={{ fontSize: 26, fontWeight: '700', paddingTop: 22 }}>:</Text>
        <Stepper
          caption="الدقائق"
          value={toHindi(String(minute).padStart(2, '0'))}
          onStep={(step) => onChange({ minute: (minute + 5 * step + 60) % 60 })}
        />
      </View>
      <View role="radiogroup" style={s.row}>
        <ChoiceChip label="صباحاً" on={!pm} onPress={() => onChange({ pm: false })} />
        <ChoiceChip label="مساءً" on={pm} onPress={() => onChange({ pm: true })} />
      </View>
    </View>
  );
}
