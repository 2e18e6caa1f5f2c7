/*
 * Shares nothing, but says that files can be shared.
 */
import type { share as native } from '@/platform/share';

export const share: typeof native = {
  text: jest.fn(async () => {}),
  canShareFiles: jest.fn(async () => true),
  file: jest.fn(async () => {}),
};
