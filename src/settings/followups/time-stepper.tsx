/*
 * Shows a time between a button for earlier and one for later. It does no arithmetic: each press
 * reports a signed number of minutes, and the parent works out the new time and passes it back.
 */
import { Pressable, View } from 'react-native';
import type { IconName } from '@/domain/looks';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

const HALF_HOUR = 30;

interface TimeStepperProps {
  title: string;
  /**
   * Drawn as it is given, so it must already be in the form to be read.
   */
  time: string;
  /** Minutes further, or back. */
  onStep: (minutes: number) => void;
}

export function TimeStepper({ title, time, onStep }: TimeStepperProps) {
  const { s } = useTheme();
  return (
    <View style={[s.row, { gap: 2 }]}>
      <StepButton icon="minus" label={`${title} أبكر`} onPress={() => onStep(-HALF_HOUR)} />
      <Text
        style={{
          minWidth: 46,
          fontSize: 15,
          fontWeight: '700',
          fontVariant: ['tabular-nums'],
          textAlign: 'center',
        }}
      >
        {time}
      </Text>
      <StepButton icon="plus" label={`${title} أبعد`} onPress={() => onStep(HALF_HOUR)} />
    </View>
  );
}

/**
 * The button has no text, so the label is all that a screen reader can tell of it. The pressed
 * area is 44 points wide, more than the 36 of the visible circle, to be easier to hit.
 */
function StepButton({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) {
  const { soft } = useTheme().colors;
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => ({
        width: 44,
        height: 44,
        alignItems: 'center',
        justifyContent: 'center',
        opacity: pressed ? 0.6 : 1,
      })}
    >
      <View
        style={{
          width: 36,
          height: 36,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: 18,
          backgroundColor: soft,
        }}
      >
        <Icon name={icon} size={16} />
      </View>
    </Pressable>
  );
}
