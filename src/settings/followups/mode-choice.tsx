/*
 * Offers the follow-up modes as a group of radio buttons and reports the key of the one pressed.
 * It keeps no choice of its own: the mark moves only when the parent passes a new value. Until
 * then, or after a failed save, the former mode stays marked.
 */
import { Pressable, View } from 'react-native';
import type { FollowupMode } from '@/domain/records/followup';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { modes, usualMode } from './modes';

interface ModeChoiceProps {
  /**
   * Null, undefined and empty all mean that no mode was chosen, and the usual one is then marked.
   */
  value: FollowupMode | null | undefined;
  /**
   * Called for the marked mode as well, so pressing it again reports it again.
   */
  onChange: (mode: FollowupMode) => void;
}

/** How much the server reminds the captain. */
export function ModeChoice({ value, onChange }: ModeChoiceProps) {
  const { colors, s } = useTheme();
  return (
    <View role="radiogroup" aria-label="شدة المتابعة" style={{ gap: 8, padding: 14 }}>
      {modes.map(({ key, label, detail }) => {
        // Compared with the fallback already applied, so one button is marked even for an account
        // without a mode.
        const isOn = key === (value || usualMode);
        return (
          <Pressable
            key={key}
            role="radio"
            aria-checked={isOn}
            onPress={() => onChange(key)}
            style={({ pressed }) => [
              s.row,
              {
                gap: 12,
                // The padding makes up for the thicker frame, so that the text stays where it is.
                padding: isOn ? 10 : 11,
                borderRadius: 14,
                borderWidth: isOn ? 2 : 1,
                borderColor: isOn ? colors.primary : colors.border,
                backgroundColor: isOn ? colors.soft : colors.card,
                transform: [{ scale: pressed ? 0.98 : 1 }],
              },
            ]}
          >
            <Icon
              name={isOn ? 'checkc' : 'hourglass'}
              size={20}
              color={isOn ? colors.primary : colors.muted}
            />
            <View style={{ flex: 1 }}>
              <Text style={{ fontSize: 15, fontWeight: '700' }}>{label}</Text>
              <Text style={s.muted}>{detail}</Text>
            </View>
          </Pressable>
        );
      })}
    </View>
  );
}
