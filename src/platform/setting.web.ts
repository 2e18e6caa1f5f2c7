import { createSignal } from './signal';

/**
 * A property of the phone that `window.device` can set. It outlives a reload of the page, as the phone's own
 * settings outlive a restart of the application.
 */
export function createSetting<T>(name: string, initial: T) {
  const key = `device:${name}`;
  const changes = createSignal<T>();
  const stored = sessionStorage.getItem(key);
  let value: T = stored === null ? initial : JSON.parse(stored);

  return {
    get: () => value,
    set(next: T) {
      value = next;
      sessionStorage.setItem(key, JSON.stringify(next));
      changes.send(next);
    },
    onChange: changes.listen,
  };
}
