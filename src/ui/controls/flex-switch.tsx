/*
 * Holds no state of its own: it draws the value it gets and hands the opposite to onChange, so it
 * moves only once the parent passes the new value back.
 */
import { Pressable } from 'react-native';
import { SwitchTrack } from './switch-track';

interface FlexSwitchProps {
  value: boolean;
  onChange: (value: boolean) => void;
  label: string;
  testID?: string;
}

export const FlexSwitch = ({ value, onChange, label, testID }: FlexSwitchProps) => (
  <Pressable
    role="switch"
    aria-label={label}
    aria-checked={value}
    testID={testID}
    onPress={() => onChange(!value)}
    hitSlop={8}
    style={{ minWidth: 48, minHeight: 44, justifyContent: 'center' }}
  >
    <SwitchTrack on={value} />
  </Pressable>
);
