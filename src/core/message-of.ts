/** What a failure tells the captain. */
export const messageOf = (failure: unknown): string =>
  (failure instanceof Error && failure.message) || 'تعذّر الاتصال بالخادم';
