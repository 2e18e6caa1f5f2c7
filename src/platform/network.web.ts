/*
 * Answers from the browser's own online state, overlaid with what setNetwork has stored. Browser
 * events and setNetwork alike send the freshly merged status to the listeners.
 */
import type { NetworkStatus, network as native } from './network';
import { createSetting } from './setting.web';
import { createSignal } from './signal';

const changes = createSignal<NetworkStatus>();
const steered = createSetting<Partial<NetworkStatus>>('network', {});

/**
 * A stored field wins: with isConnected set to false, an "online" event still reports false.
 */
const status = (): NetworkStatus => ({
  isConnected: navigator.onLine,
  isInternetReachable: navigator.onLine,
  isWifi: true,
  isMetered: false,
  ...steered.get(),
});

const tell = () => changes.send(status());
window.addEventListener('online', tell);
window.addEventListener('offline', tell);

export function setNetwork(change: Partial<NetworkStatus>) {
  steered.set({ ...steered.get(), ...change });
  tell();
}

export const network: typeof native = {
  read: async () => status(),
  onChange: changes.listen,
};
