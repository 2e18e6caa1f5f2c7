/*
 * Reports a connected, unmetered Wi-Fi network and never tells of a change.
 */
import type { network as native } from '@/platform/network';

export const network: typeof native = {
  read: jest.fn(async () => ({
    isConnected: true,
    isInternetReachable: true,
    isWifi: true,
    isMetered: false,
  })),
  onChange: jest.fn(() => () => {}),
};
