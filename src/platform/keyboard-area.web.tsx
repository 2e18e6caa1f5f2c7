/*
 * Makes room for the keyboard with padding, which stands last and so replaces the caller's
 * `paddingBottom`, even with 0.
 */
import { View } from 'react-native';
import { useKeyboardHeight } from './keyboard';
import type { KeyboardArea as Native } from './keyboard-area';

export const KeyboardArea: typeof Native = ({ style, ...props }) => (
  <View {...props} style={[style, { paddingBottom: useKeyboardHeight() }]} />
);
