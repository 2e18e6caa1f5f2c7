import { ascii } from '@/domain/digits';

export const normalizeBarcode = (text: string | null | undefined): string =>
  ascii(text ?? '').replace(/\s/g, '');

export const validBarcode = (text: string | null | undefined): boolean =>
  /^[A-Za-z0-9._/+-]{4,64}$/.test(normalizeBarcode(text));

/** Tells a typed code from a product name: no letters. */
export const looksLikeBarcode = (text: string | null | undefined): boolean =>
  /^[0-9._/+-]{4,}$/.test(normalizeBarcode(text));
