// The backend's answers are plain JSON: these tests decide what may be read from them.

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Amounts also arrive as numeric text; an empty text or a boolean is no amount. */
export const isNumeric = (value: unknown): boolean =>
  value != null && value !== '' && typeof value !== 'boolean' && Number.isFinite(Number(value));

export const numberOr = (value: unknown, fallback: number): number =>
  isNumeric(value) ? Number(value) : fallback;
