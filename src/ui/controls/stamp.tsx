/*
 * Draws a label in a tilted, outlined box, with one ink for both the frame and the words.
 */
import { View } from 'react-native';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface StampProps {
  label: string;
  color?: string;
  /** Degrees, against the clock when negative. */
  turn?: number;
  /**
   * Font size of the label; padding and border don't grow with it.
   */
  size?: number;
}

/** What has been settled, stamped on a ticket. */
export function Stamp({ label, color, turn = -8, size = 14 }: StampProps) {
  const { green } = useTheme().colors;
  // The theme's green serves when no colour is given.
  const ink = color ?? green;
  return (
    <View
      style={{
        flexShrink: 0,
        paddingHorizontal: 10,
        borderWidth: 2,
        borderRadius: 8,
        borderColor: ink,
        transform: [{ rotate: `${turn}deg` }],
      }}
    >
      <Text style={{ fontSize: size, fontWeight: '700', color: ink }}>{label}</Text>
    </View>
  );
}
