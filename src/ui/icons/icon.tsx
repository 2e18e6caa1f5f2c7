import { Text, type TextStyle } from 'react-native';
import { fonts } from '@/platform/fonts';
import { useTheme } from '@/ui/theme/use-theme';
import { type GlyphName, glyphOf } from './glyph-of';

interface IconProps {
  name: GlyphName;
  size?: number;
  /** The theme's `primary` unless given. */
  color?: string;
  testID?: string;
}

const letter = {
  fontFamily: fonts.icons,
  textAlign: 'center',
  includeFontPadding: false,
} as const satisfies TextStyle;

/**
 * One of the application's line icons, which are letters: a card shows eleven, and a drawing costs the phone far more.
 * The control around it is labelled.
 */
export function Icon({ name, size = 22, color, testID }: IconProps) {
  const { primary } = useTheme().colors;
  return (
    <Text
      testID={testID}
      accessible={false}
      importantForAccessibility="no"
      allowFontScaling={false}
      style={[letter, { width: size, fontSize: size, lineHeight: size, color: color ?? primary }]}
    >
      {glyphOf(name)}
    </Text>
  );
}
