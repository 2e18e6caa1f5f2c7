import type { ComponentType } from 'react';
import { Text, type TextProps } from 'react-native';

/** The system's text, which draws letters whole and makes a single line fit by itself. */
export const PlainText: ComponentType<TextProps> = Text;
