import { useEffect, useEffectEvent, useState } from 'react';
import { messageOf } from '@/core/message-of';
import { useNewestOnly } from './use-newest-only';

interface Rows {
  rows: readonly unknown[];
}

type RowOf<Page extends Rows> = Page['rows'][number];

type Part = 'first' | 'more';

interface Held<Page extends Rows> {
  page?: Page;
  list?: string;
  rows: readonly RowOf<Page>[];
  received: number;
  running?: Part;
  failed?: { list: string; part: Part; error: string };
}

export interface Pages<Page extends Rows> {
  /** The last page that came, for what stands beside its rows. */
  page?: Page;
  /** The list that page and rows belong to: an earlier one until the first page of the present one has come. */
  list?: string;
  /** Every row once. */
  rows: readonly RowOf<Page>[];
  /** All rows received since the first page, repeated ones too: what the server counts from. */
  received: number;
  isLoading: boolean;
  isLoadingMore: boolean;
  error: string;
  moreError: string;
  more: () => Promise<void>;
  /** Begins at the first page again; the rows stay until it has come. */
  again: () => Promise<void>;
}

/**
 * A list that the server gives page by page. `list` names all that was asked for; null asks nothing. A record
 * made between two pages shifts the rest, so that a row may come twice: it is kept once.
 */
export function usePages<Page extends Rows>(
  list: string | null,
  load: (offset: number) => Promise<Page>,
  keyOf: (row: RowOf<Page>) => string | number,
  wait = 0,
): Pages<Page> {
  const [held, setHeld] = useState<Held<Page>>({ rows: [], received: 0 });
  const begin = useNewestOnly();

  async function get(part: Part) {
    if (list === null) return;
    const isNewest = begin();
    const { rows, received } = part === 'more' ? held : { rows: [], received: 0 };
    setHeld((before) => ({ ...before, running: part, failed: undefined }));
    try {
      const page = await load(received);
      if (!isNewest()) return;
      const known = new Set(rows.map(keyOf));
      const fresh = page.rows.filter((row) => {
        const isNew = !known.has(keyOf(row));
        known.add(keyOf(row));
        return isNew;
      });
      setHeld({ page, list, rows: [...rows, ...fresh], received: received + page.rows.length });
    } catch (failure) {
      if (!isNewest()) return;
      const failed = { list, part, error: messageOf(failure) };
      setHeld((before) => ({ ...before, running: undefined, failed }));
    }
  }

  const getFirst = useEffectEvent(() => get('first'));
  const forget = useEffectEvent(begin);
  useEffect(() => {
    forget();
    if (list === null) return;
    if (wait === 0) return void getFirst();
    const timer = setTimeout(() => void getFirst(), wait);
    return () => clearTimeout(timer);
  }, [list, wait]);

  const { page, rows, received, running, failed } = held;
  const isHeld = held.list === list;
  const errorOf = (part: Part) => (failed?.list === list && failed?.part === part ? failed.error : '');
  const isSettled = isHeld || errorOf('first') !== '';
  return {
    page,
    list: held.list,
    rows,
    received,
    isLoading: list !== null && (running === 'first' || !isSettled),
    isLoadingMore: isHeld && running === 'more',
    error: errorOf('first'),
    moreError: errorOf('more'),
    // Rows of an earlier list have no next page here, and one that is on its way is not asked for twice.
    more: async () => (isHeld && !running ? get('more') : undefined),
    again: () => get('first'),
  };
}
