import { AccessibilityInfo } from 'react-native';

/** Has the screen reader say the text. */
export function announce(text: string): void {
  AccessibilityInfo.announceForAccessibility(text);
}
