/*
 * Does nothing but record its calls.
 */
import type { haptic as native } from '@/platform/haptics';

export const haptic: typeof native = jest.fn();
