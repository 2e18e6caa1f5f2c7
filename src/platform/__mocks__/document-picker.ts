/*
 * Opens no picker and resolves to null, as if nothing was picked.
 */
import type { pickDocument as native } from '@/platform/document-picker';

export const pickDocument: typeof native = jest.fn(async () => null);
