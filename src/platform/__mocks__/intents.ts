/*
 * Starts nothing: the call is recorded and resolves at once.
 */
import type { intents as native } from '@/platform/intents';

export const intents: typeof native = { start: jest.fn(async () => {}) };
