import type { TextProps } from 'react-native';
import { ordered, PlainText } from '@/platform/plain-text';
import { lineHeightOf, useType } from './use-type';

interface Props extends TextProps {
  size?: number;
  bold?: boolean;
  color?: string;
  center?: boolean;
  /** Keeps the size whatever text scale the captain has chosen. */
  fixed?: boolean;
}

/** Kit text: right to left, in the theme's faces and scale. */
export function T({ size = 15, bold = false, color, center = false, fixed = false, style, ...text }: Props) {
  const { theme, px } = useType();
  const fontSize = fixed ? size : px(size);
  const { regular, bold: boldFamily } = theme.font;
  return (
    <PlainText
      maxFontSizeMultiplier={1.25}
      textBreakStrategy="simple"
      {...text}
      {...ordered(text)}
      style={[
        {
          fontSize,
          lineHeight: lineHeightOf(fontSize),
          textAlign: center ? 'center' : 'right',
          writingDirection: 'rtl',
          color: color ?? theme.ink,
        },
        // A bold family must not be made bolder still.
        bold && boldFamily ? { fontFamily: boldFamily } : { fontFamily: regular },
        bold && !boldFamily && { fontWeight: '700' },
        style,
      ]}
    />
  );
}
