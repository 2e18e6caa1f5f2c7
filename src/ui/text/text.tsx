/*
 * Merges the theme's text style with the caller's and puts the computed size, line height and face
 * last, so that they win. The scale multiplies after the 1.7 minimum for the line, which keeps the
 * proportion in large text.
 */
import { StyleSheet, type TextProps } from 'react-native';
import { fonts } from '@/platform/fonts';
import { ordered, PlainText } from '@/platform/plain-text';
import { useTextScale } from '@/ui/theme/use-text-scale';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * The chosen face carries the boldness and the drawn weight is 'normal'; 500 stays regular.
 */
const boldWeights = ['600', '700', '800', '900', 'bold'];

/** Every text of the application: the Arabic faces, the captain's text size, and room between the lines. */
export function Text({ style, ...props }: TextProps) {
  const { text } = useTheme().s;
  const factor = useTextScale();
  const own = StyleSheet.flatten(style) ?? {};
  const size = own.fontSize || 16;
  const isBold = boldWeights.includes(String(own.fontWeight ?? '400'));
  return (
    <PlainText
      textBreakStrategy="simple"
      {...props}
      {...ordered(props)}
      style={[
        text,
        own,
        {
          fontSize: size * factor,
          lineHeight: Math.max(own.lineHeight ?? 0, size * 1.7) * factor,
          fontFamily: own.fontFamily ?? (isBold ? fonts.bold : fonts.regular),
          fontWeight: 'normal',
        },
      ]}
    />
  );
}
