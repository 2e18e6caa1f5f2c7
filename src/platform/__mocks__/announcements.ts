/*
 * Says nothing aloud and only records the texts it is given.
 */
import type { announce as native } from '@/platform/announcements';

export const announce: typeof native = jest.fn();
