/**
 * The link that started the application leads to its screen. Later ones name orders, which the host opens over the
 * current screen: the router would go elsewhere under them, and keep a history.
 */
export const redirectSystemPath = ({ path, initial }: { path: string; initial: boolean }): string | null =>
  initial ? path : null;
