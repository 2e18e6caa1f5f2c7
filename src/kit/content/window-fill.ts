import type { ViewStyle } from 'react-native';

export const fillWindow: ViewStyle = { flex: 1 };

/** Keeps Escape from whatever lies behind a window. A phone gives its back button to the window alone. */
export const ownEscape: object = {};
