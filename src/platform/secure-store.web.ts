import type { FingerprintAnswer } from './device';
import type { Guard, secureStore as native } from './secure-store';
import { createSetting } from './setting.web';

const prefix = 'secure:';

/** A browser reads no fingerprints, so the answer of the next prompt is set beforehand. */
export const fingerprint = createSetting<FingerprintAnswer>('fingerprint', 'none');

const refusals: Record<Exclude<FingerprintAnswer, 'match'>, string> = {
  none: 'No fingerprint sensor',
  cancel: 'User canceled the authentication',
  changed: 'Key permanently invalidated',
};

function ask(guard: Guard | undefined) {
  const answer = fingerprint.get();
  if (guard && answer !== 'match') throw new Error(refusals[answer]);
}

/** Not secret at all: a browser offers scripts no place that only the unlocked machine can read. */
export const secureStore: typeof native = {
  async get(key, guard) {
    const text = localStorage.getItem(prefix + key);
    if (text !== null) ask(guard);
    return text;
  },
  async set(key, text, guard) {
    ask(guard);
    localStorage.setItem(prefix + key, text);
  },
  async remove(key) {
    localStorage.removeItem(prefix + key);
  },
  canUseFingerprint: () => fingerprint.get() !== 'none',
};
