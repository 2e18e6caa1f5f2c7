/*
 * Reports the active state and never calls a listener.
 */
import type { foreground as native } from '@/platform/foreground';

export const foreground: typeof native = {
  state: jest.fn(() => 'active' as const),
  onChange: jest.fn(() => () => {}),
};
