/*
 * Plays push messages in a browser: receivePush and openPush hand their data to the current
 * listeners at once, while launchPush stores a notification that lastOpened reports after a later
 * page load. The permission is a stored setting too.
 */
import type { notifications as native, OpenedNotification } from './notifications';
import { createSetting } from './setting.web';
import { createSignal } from './signal';

export const pushPermission = createSetting<string>('push-permission', 'undetermined');
const launchedBy = createSetting<OpenedNotification | null>('push-launch', null);

const received = createSignal<unknown>();
const opened = createSignal<OpenedNotification>();

const notice = (data: unknown): OpenedNotification => ({ id: crypto.randomUUID(), data });

export const receivePush = received.send;
export const openPush = (data: unknown) => opened.send(notice(data));
/** Every later load of the page counts as started by this notification, as on a phone that restores the application. */
export const launchPush = (data: unknown) => launchedBy.set(notice(data));

/**
 * Read once as the module loads, so launchPush changes nothing for the running page, and repeated
 * calls of lastOpened give the same id.
 */
const startedBy = launchedBy.get();

export const notifications: typeof native = {
  hideInForeground() {},
  permission: async () => pushPermission.get(),
  async requestPermission() {
    // Only an undecided permission becomes granted; a stored "denied" is returned as it is.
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
