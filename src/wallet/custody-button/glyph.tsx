import { fonts } from '@/platform/fonts';
import { PlainText } from '@/platform/plain-text';

export const glyphHeight = 26;

/** A character of the odometer. Its size is fixed: the wheels roll by whole characters. */
export const Glyph = ({ text, ink }: { text: string; ink: string }) => (
  <PlainText
    allowFontScaling={false}
    style={{
      height: glyphHeight,
      fontSize: 19,
      lineHeight: glyphHeight,
      fontFamily: fonts.bold,
      fontVariant: ['tabular-nums'],
      textAlign: 'center',
      color: ink,
    }}
  >
    {text}
  </PlainText>
);
