/*
 * Holds one state for the page, set by the browser's visibility event and by calls to
 * `setForeground`; whichever came last counts.
 */
import type { ForegroundState, foreground as native } from './foreground';
import { createSignal } from './signal';

const visible = (): ForegroundState => (document.visibilityState === 'visible' ? 'active' : 'background');

const changes = createSignal<ForegroundState>();
let state = visible();

export function setForeground(next: ForegroundState) {
  // Listeners hear only of real changes, not of the same state again.
  if (next === state) return;
  state = next;
  changes.send(next);
}

document.addEventListener('visibilitychange', () => setForeground(visible()));

export const foreground: typeof native = {
  state: () => state,
  onChange: changes.listen,
};
