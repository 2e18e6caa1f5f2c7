/*
 * Prints nothing and resolves to a fixed path without writing a file.
 */
import type { printPdf as native } from '@/platform/printing';

export const printPdf: typeof native = jest.fn(async () => 'file:///cache/printed.pdf');
