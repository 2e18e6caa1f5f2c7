import { AccessibilityInfo } from 'react-native';
import { card } from './card';

/** Has the screen reader say the text. */
export function announce(text: string): void {
  if (!card.isUp()) AccessibilityInfo.announceForAccessibility(text);
}
