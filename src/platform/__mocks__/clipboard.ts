/*
 * Copies nothing and resolves to true, as if it had worked.
 */
import type { copyText as native } from '@/platform/clipboard';

export const copyText: typeof native = jest.fn(async () => true);
