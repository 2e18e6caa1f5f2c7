import { StyleSheet } from 'react-native';

// In a browser, what is only transparent still takes clicks and the focus.
const untouchable = { pointerEvents: 'none', visibility: 'hidden' } as const;

/** Neither seen nor reached, but laid out as before: lists keep their place, and nothing starts anew. */
export const { behindCard } = StyleSheet.create({ behindCard: { opacity: 0, ...untouchable } });
