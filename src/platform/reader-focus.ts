import type { RefObject } from 'react';
import { AccessibilityInfo, type Text, type View } from 'react-native';

/** Moves the screen reader to a text or a view, where there is one. */
export function focusReader({ current: target }: RefObject<Text | View | null>): void {
  if (target) AccessibilityInfo.sendAccessibilityEvent(target, 'focus');
}
