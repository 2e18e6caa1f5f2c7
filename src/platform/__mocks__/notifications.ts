/*
 * Grants permission whenever asked, gives a fixed token, and has no notification arrive or be
 * opened. A test that needs another answer can override the single mocks.
 */
import type { notifications as native } from '@/platform/notifications';

const stopListening = () => {};

export const notifications: typeof native = {
  hideInForeground: jest.fn(),
  permission: jest.fn(async () => 'granted'),
  requestPermission: jest.fn(async () => 'granted'),
  token: jest.fn(async () => 'token'),
  createChannel: jest.fn(async () => {}),
  dismissAll: jest.fn(async () => {}),
  onReceived: jest.fn(() => stopListening),
  onOpened: jest.fn(() => stopListening),
  lastOpened: jest.fn(async () => null),
};
