/** @jest-environment jsdom */
import { radioKeys } from './radio-keys.web';

// The middle option is disabled, so the walk has only "day" and "month" to go between.
test('arrows walk to the next option that can be chosen, around the end, and space chooses', () => {
  const chosen: string[] = [];
  const group = document.body.appendChild(document.createElement('div'));
  for (const name of ['day', 'week', 'month']) {
    const option = group.appendChild(document.createElement('button'));
    option.setAttribute('role', 'radio');
    option.setAttribute('aria-disabled', String(name === 'week'));
    option.onclick = () => chosen.push(name);
  }
  // Makes "keydown" out of `onKeyDown`, so the handler runs on plain DOM elements without React.
  for (const [name, listener] of Object.entries(radioKeys)) {
    group.addEventListener(name.replace('on', '').toLowerCase(), listener);
  }

  group.querySelector('button')?.focus();
  for (const key of ['ArrowLeft', 'ArrowLeft', 'ArrowRight', ' ', 'x']) {
    document.activeElement?.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
  }
  // Left goes to "month", left again wraps to "day", right wraps back to "month", space chooses it
  // once more, and "x" adds nothing.
  expect(chosen).toEqual(['month', 'day', 'month', 'month']);
});
