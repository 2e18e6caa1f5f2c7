import type { ComponentType } from 'react';
import { Text, type TextProps } from 'react-native';
import { drawnBeside, inReadingOrder, withMarks, writtenIn } from './reading-order';

/** The system's text, which draws letters whole and makes a single line fit by itself. */
export const PlainText: ComponentType<TextProps> = Text;

/** Props that keep numbers among Arabic words in order. What is copied or read aloud stays as it was written. */
export function ordered({ children, selectable, 'aria-label': label }: TextProps): TextProps {
  if (selectable) return {};
  const text = writtenIn(children);
  if (text === null) {
    const mixed = drawnBeside(children, withMarks);
    return mixed ? { children: mixed } : {};
  }
  const drawn = inReadingOrder(text);
  return drawn === text ? {} : { children: drawn, 'aria-label': label ?? text };
}
