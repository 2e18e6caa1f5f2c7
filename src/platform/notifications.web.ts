import type { notifications as native } from './notifications';
import { createSetting } from './setting.web';
import { createSignal } from './signal';

export const pushPermission = createSetting<string>('push-permission', 'undetermined');
/** The data of the notification that starts the application the next time. */
export const launchPush = createSetting<unknown>('push-launch', null);

const received = createSignal<unknown>();
const opened = createSignal<unknown>();

export const receivePush = received.send;
export const openPush = opened.send;

const startedBy = launchPush.get();
if (startedBy !== null) launchPush.set(null);

export const notifications: typeof native = {
  hideInForeground() {},
  permission: async () => pushPermission.get(),
  async requestPermission() {
    if (pushPermission.get() === 'undetermined') pushPermission.set('granted');
    return pushPermission.get();
  },
  token: async () => 'browser',
  async createChannel() {},
  async dismissAll() {},
  onReceived: received.listen,
  onOpened: opened.listen,
  lastOpened: async () => startedBy,
};
