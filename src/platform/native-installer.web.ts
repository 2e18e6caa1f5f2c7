/*
 * Plays the application's Android code from one settings object, which is read anew at each call,
 * so a change from the console counts from the next call on. Only the push binding has rules of
 * its own: its generation decides whether a save still counts.
 */
import type { InstallerSettings } from './device';
import { readFile } from './files.web';
import type { nativeInstaller as native } from './native-installer';
import { createSetting } from './setting.web';

const settings = createSetting<InstallerSettings>('installer', {
  push: { generation: 0 },
  isPushSynced: true,
  legacy: { read: true, signedOut: false },
  hidesAmounts: false,
  icon: 'default',
  acceptsPackages: true,
});

export const installerSettings = settings.get;
/**
 * Only the top level is merged. A new `push` replaces the old one whole, so whoever changes part
 * of it must spread the rest.
 */
export const setInstaller = (change: Partial<InstallerSettings>) =>
  settings.set({ ...settings.get(), ...change });

const push = () => settings.get().push;

export const nativeInstaller: typeof native = {
  pushState: async () => push(),
  flushPush: async () => settings.get().isPushSynced,
  async savePushBinding(id, secret, token, owner, binding, generation) {
    // At generation 4 a save begun with 4 is stored and leaves 5; another one begun with 4 is then
    // refused.
    if (generation !== push().generation) throw new Error('The binding was overtaken by a newer one');
    setInstaller({ push: { ...push(), id, secret, token, owner, binding, generation: generation + 1 } });
  },
  async clearPushBinding() {
    // The id, secret and time of the last receipt outlive the binding; token, owner and any
    // pending unbinding go. The higher generation refuses a save that was begun before.
    const { id, secret, generation, lastReceivedAt } = push();
    setInstaller({ push: { id, secret, generation: generation + 1, lastReceivedAt } });
  },
  legacyState: async () => settings.get().legacy,
  setNotificationPrivacy: async (hidesAmounts) => setInstaller({ hidesAmounts }),
  currentIcon: () => settings.get().icon,
  applyIcon: (icon) => setInstaller({ icon }),
  async sha256(path) {
    const content = await (await readFile(path)).arrayBuffer();
    return new Uint8Array(await crypto.subtle.digest('SHA-256', content)).toHex();
  },
  verifyApk: async () => settings.get().acceptsPackages,
};
