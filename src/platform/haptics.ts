/*
 * Plays a vibration by its name, unless a card is up. Callers neither wait for it nor learn
 * whether it worked.
 */
import {
  ImpactFeedbackStyle,
  impactAsync,
  NotificationFeedbackType,
  notificationAsync,
  selectionAsync,
} from 'expo-haptics';
import { card } from './card';

export type Haptic = 'selection' | 'light' | 'medium' | 'heavy' | 'success' | 'warning' | 'error';

/**
 * The record type makes the compiler ask for an entry for each new kind.
 */
const play: Record<Haptic, () => Promise<void>> = {
  selection: selectionAsync,
  light: () => impactAsync(ImpactFeedbackStyle.Light),
  medium: () => impactAsync(ImpactFeedbackStyle.Medium),
  heavy: () => impactAsync(ImpactFeedbackStyle.Heavy),
  success: () => notificationAsync(NotificationFeedbackType.Success),
  warning: () => notificationAsync(NotificationFeedbackType.Warning),
  error: () => notificationAsync(NotificationFeedbackType.Error),
};

/** A phone that cannot vibrate just stays still. */
export function haptic(kind: Haptic): void {
  // A vibration asked for behind a card is dropped, not played later.
  if (card.isUp()) return;
  play[kind]().catch(() => undefined);
}
