/*
 * Draws a bordered button with the theme's colours; while it is pressed, its fill changes and it
 * shrinks to 0.97.
 */
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';

interface Props {
  label: string;
  onPress: () => void;
  /**
   * Comes last in the style array, so its keys win over the built-in ones. A `transform` given
   * here would replace the shrinking, not add to it.
   */
  style?: StyleProp<ViewStyle>;
}

/** The way out of a list that has nothing to show. */
export function PlainButton({ label, onPress, style }: Props) {
  const { brand, line, surface, surfaceAlt } = useUITheme();
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [
        {
          alignItems: 'center',
          justifyContent: 'center',
          paddingHorizontal: 20,
          borderWidth: 1,
          borderColor: line,
          borderRadius: 22,
          backgroundColor: pressed ? surfaceAlt : surface,
          transform: [{ scale: pressed ? 0.97 : 1 }],
        },
        style,
      ]}
    >
      <T bold color={brand}>
        {label}
      </T>
    </Pressable>
  );
}
