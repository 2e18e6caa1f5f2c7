import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useNewestOnly } from '@/core/answers/use-newest-only';
import { messageOf } from '@/core/message-of';
import type { RefreshBinding } from '@/core/refresh-binding';

interface Page<Row> {
  rows: Row[];
  total: number;
}

interface Shown<Row> {
  page?: Page<Row> & { offset: number };
  error: string;
  isLoading: boolean;
  /** The captain pulled the list; what reloads it by itself must not move the rows. */
  isPulled: boolean;
}

export interface Pager<Row> extends Omit<Shown<Row>, 'isPulled'> {
  open: (offset?: number) => void;
  /** Absent without a connection. */
  refresh?: RefreshBinding;
  tell: (error: string) => void;
}

interface Options {
  readonly: boolean;
  /** The page on show is loaded again whenever this changes. */
  stamp: number;
  /** What a failure without a text reads as. */
  otherwise: string;
}

/** A list of the server, one page at a time. A page that failed leaves the last one standing. */
export function usePager<Row>(
  load: (offset: number) => Promise<Page<Row>>,
  { readonly, stamp, otherwise }: Options,
): Pager<Row> {
  const [shown, setShown] = useState<Shown<Row>>({ error: '', isLoading: !readonly, isPulled: false });
  const begin = useNewestOnly();
  /** The page that is on show or on its way: a reload must not take the captain back from the next one. */
  const wanted = useRef(0);

  async function open(offset: number, isPulled = false) {
    const isNewest = begin();
    wanted.current = offset;
    setShown((before) => ({ ...before, error: '', isLoading: true, isPulled: isPulled || before.isPulled }));
    try {
      const page = await load(offset);
      // An error told meanwhile belongs to something else than this page.
      if (isNewest())
        setShown(({ error }) => ({ page: { ...page, offset }, error, isLoading: false, isPulled: false }));
    } catch (failure) {
      if (!isNewest()) return;
      wanted.current = shown.page?.offset ?? 0;
      const error = messageOf(failure, otherwise);
      setShown((before) => ({ ...before, error, isLoading: false, isPulled: false }));
    }
  }

  const forget = useEffectEvent(begin);
  const reload = useEffectEvent((offset: number) => open(offset));
  const wasReadonly = useRef(true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another stamp loads the page again
  useEffect(() => {
    const isBack = wasReadonly.current;
    wasReadonly.current = readonly;
    if (readonly) return void forget();
    void reload(isBack ? 0 : wanted.current);
  }, [readonly, stamp]);

  const { page, error, isLoading, isPulled } = shown;
  return {
    page,
    error,
    isLoading,
    open: (offset = 0) => void open(offset),
    refresh: readonly
      ? undefined
      : { refreshing: isPulled && page !== undefined, onRefresh: () => void open(wanted.current, true) },
    tell: (text) => setShown((before) => ({ ...before, error: text })),
  };
}
