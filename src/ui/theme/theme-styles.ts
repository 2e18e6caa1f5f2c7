/*
 * Turns one palette into the named styles that screens pick from, so that colours and measures are
 * set in one place. The function reads nothing but its argument and the font table, so the same
 * palette gives equal styles at each call. Reading from the right comes from the styles
 * themselves, so a row added with plain `row` would stand in the opposite order. Sizes, lines and
 * weights given here are only a starting point where the shared text component draws them, since
 * it computes its own from them.
 */
import { StyleSheet } from 'react-native';
import { fonts } from '@/platform/fonts';
import type { Palette } from './palettes';

/**
 * Derived from the function's result, so a style added or renamed below reaches the type without a
 * second edit. A dark palette sets the card's shadow opacity and elevation to 0, a light one to
 * 0.07 and 2, while the sheet keeps its shadow in both. For `muted`, 13 × 1.7 = 22.1 exceeds the
 * written line of 21, so the shared text component draws it at 22.1 in normal size.
 */
export type ThemeStyles = ReturnType<typeof themeStyles>;

/**
 * The named styles of one palette. The layout engine runs from left to right everywhere: rows reverse
 * themselves and texts stand right.
 */
export const themeStyles = (colors: Palette) =>
  StyleSheet.create({
    text: {
      color: colors.text,
      fontSize: 16,
      lineHeight: 25,
      textAlign: 'right',
      writingDirection: 'rtl',
      flexShrink: 1,
    },
    row: { flexDirection: 'row-reverse', alignItems: 'center', gap: 8 },
    card: {
      backgroundColor: colors.card,
      borderColor: colors.border,
      borderWidth: 1,
      borderRadius: 20,
      padding: 16,
      shadowColor: colors.navy,
      shadowOpacity: colors.dark ? 0 : 0.07,
      shadowOffset: { width: 0, height: 6 },
      shadowRadius: 16,
      elevation: colors.dark ? 0 : 2,
    },
    button: {
      minHeight: 52,
      borderRadius: 26,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      paddingHorizontal: 14,
    },
    buttonText: { fontSize: 17, lineHeight: 25, fontWeight: '700', textAlign: 'center', flexShrink: 1 },
    hero: { padding: 24, borderRadius: 24, flexDirection: 'row-reverse', alignItems: 'center', gap: 12 },
    input: {
      minHeight: 56,
      borderRadius: 14,
      borderWidth: 1,
      borderColor: colors.field,
      backgroundColor: colors.card,
      color: colors.text,
      fontSize: 16,
      fontFamily: fonts.regular,
      textAlign: 'right',
      writingDirection: 'rtl',
      paddingHorizontal: 14,
      paddingVertical: 10,
      // A browser would draw a black frame around the field that is written in.
      outlineWidth: 0,
      outlineStyle: 'solid',
    },
    muted: { color: colors.muted, fontSize: 13, lineHeight: 21 },
    heading: { fontSize: 20, lineHeight: 30, fontWeight: '700' },
    pageTitle: { fontSize: 25, lineHeight: 36, fontWeight: '700' },
    sheet: {
      backgroundColor: colors.card,
      borderRadius: 24,
      // A shadow does not show on a dark ground.
      borderWidth: colors.dark ? 1 : 0,
      borderColor: colors.border,
      overflow: 'hidden',
      shadowColor: '#08201a',
      shadowRadius: 25,
      shadowOpacity: 0.22,
      elevation: 20,
    },
    sheetFooter: { borderTopWidth: 1, borderTopColor: colors.border, padding: 16, gap: 10 },
    sheetHeading: {
      flexDirection: 'row-reverse',
      alignItems: 'center',
      gap: 10,
      paddingVertical: 10,
      paddingHorizontal: 16,
      borderBottomWidth: 1,
      borderBottomColor: colors.border,
    },
    iconButton: {
      width: 48,
      height: 48,
      borderRadius: 16,
      borderWidth: 1,
      borderColor: colors.border,
      backgroundColor: colors.card,
      alignItems: 'center',
      justifyContent: 'center',
    },
    chip: {
      minHeight: 44,
      borderRadius: 22,
      borderWidth: 1,
      borderColor: colors.border,
      backgroundColor: colors.card,
      flexDirection: 'row-reverse',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      paddingHorizontal: 14,
    },
    content: { gap: 16, padding: 16, paddingBottom: 40 },
    notice: {
      backgroundColor: colors.warningFill,
      borderColor: colors.border,
      borderWidth: 1,
      borderRadius: 14,
      padding: 12,
      gap: 4,
    },
    hr: { height: 1, backgroundColor: colors.border, marginVertical: 8 },
  });
