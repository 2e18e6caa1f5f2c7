/*
 * Has no link at the start or later, and accepts every request to open one without effect.
 */
import type { links as native } from '@/platform/links';

export const links: typeof native = {
  initial: jest.fn(async () => null),
  onArrive: jest.fn(() => () => {}),
  canOpen: jest.fn(async () => true),
  open: jest.fn(async () => {}),
  openSettings: jest.fn(async () => {}),
};
