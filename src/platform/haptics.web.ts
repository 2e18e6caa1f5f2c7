/*
 * Notes the vibration instead of playing it, and notes nothing behind a card.
 */
import { card } from './card';
import type { haptic as native } from './haptics';
import { requests } from './requests.web';

export const haptic: typeof native = (kind) => {
  if (!card.isUp()) requests.haptics.push(kind);
};
