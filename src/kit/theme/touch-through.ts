import { StyleSheet } from 'react-native';

/** Touches reach what lies behind a view, except on its children. A browser takes this from a style sheet only. */
export const { touchThrough } = StyleSheet.create({ touchThrough: { pointerEvents: 'box-none' } });
