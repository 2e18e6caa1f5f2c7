/** What a failure tells the captain. */
export const messageOf = (failure: unknown, otherwise = 'تعذّر الاتصال بالخادم'): string =>
  (failure instanceof Error && failure.message) || otherwise;
