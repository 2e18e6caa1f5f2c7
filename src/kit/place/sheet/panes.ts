/** What lies below a search, and comes back when it is cleared. */
export type StackPane = { kind: 'home' } | { kind: 'province'; id: string };

export type PlacePane =
  | StackPane
  /** `scope` is the province in which the search began. */
  | { kind: 'search'; query: string; scope?: string };

/** Forward leads into a province, back out of it. */
export type PaneMove = 'fade' | 'forward' | 'back';

export interface Panes {
  stack: StackPane;
  query: string;
  /** How the shown pane came in. */
  move: PaneMove;
  /** The one before, until it has gone. */
  leaving?: PlacePane;
  /** Each change of panes has a number of its own. */
  swaps: number;
}

export const firstPanes = (province?: string): Panes => ({
  stack: province === undefined ? { kind: 'home' } : { kind: 'province', id: province },
  query: '',
  move: 'fade',
  swaps: 0,
});

export const provinceOf = ({ stack }: Panes) => (stack.kind === 'province' ? stack.id : undefined);

/** A query of spaces alone searches nothing. */
export const shownPane = (panes: Panes): PlacePane =>
  panes.query.trim() ? { kind: 'search', query: panes.query, scope: provinceOf(panes) } : panes.stack;

const swap = (panes: Panes, move: PaneMove, next: Partial<Panes>): Panes => ({
  ...panes,
  ...next,
  move,
  leaving: shownPane(panes),
  swaps: panes.swaps + 1,
});

export const typed = (panes: Panes, query: string): Panes =>
  Boolean(query.trim()) === Boolean(panes.query.trim())
    ? { ...panes, query }
    : swap(panes, 'fade', { query });

export const opened = (panes: Panes, id: string): Panes =>
  swap(panes, 'forward', { query: '', stack: { kind: 'province', id } });

const broughtHome = (panes: Panes) => swap(panes, 'back', { query: '', stack: { kind: 'home' } });

/** One step back; nothing when there is none left but to close. */
export function wentBack(panes: Panes): Panes | undefined {
  if (panes.query) return typed(panes, '');
  return panes.stack.kind === 'province' ? broughtHome(panes) : undefined;
}

/** The way out of a search that has found nothing. */
export const browsed = (panes: Panes, hasProvinces: boolean): Panes =>
  hasProvinces && panes.stack.kind === 'province' ? broughtHome(panes) : typed(panes, '');
