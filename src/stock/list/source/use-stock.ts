import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useNewestOnly } from '@/core/answers/use-newest-only';
import { api } from '@/core/backend/client';
import { NetworkError } from '@/core/backend/errors';
import { messageOf } from '@/core/message-of';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { StockCategory, StockFilters, StockPage, StockRow } from '@/domain/records/stock';
import { localStockPage, narrowRows } from '@/domain/stock/stock-page';
import { type ChosenCategory, keyFor, type StockSource } from './chosen-category';
import { rememberStock, stockMemory } from './stock-memory';

/** Milliseconds without a new letter until the server is searched. */
const TYPING_PAUSE = 320;

/** Which products show: all, or those in one state. */
export type StateFilter = keyof StockPage['counts'];

/** What the captain wants to see, whoever serves it. */
export interface StockView {
  search: string;
  state: StateFilter;
  category: ChosenCategory | null;
  grouped: boolean;
}

type Part = 'first' | 'more';

interface Held {
  page: StockPage;
  /** Every product once. */
  rows: StockRow[];
  /** All rows received since the first page, repeated ones too: what the server counts from. */
  received: number;
  /** The filters that the rows answer. */
  key: string;
}

interface Loaded {
  source: StockSource;
  held?: Held;
  /** The server's categories stay known when it no longer answers. */
  categories?: readonly StockCategory[];
  running?: Part;
  failed?: { part: Part; text: string };
  /** Why the device's copy had to take over. */
  fallback: string;
}

export interface StockList {
  source: StockSource;
  /** Absent before the server's first page. */
  page?: StockPage;
  rows: StockRow[];
  /** The number of pieces at which a product counts as low. */
  low: number;
  /** Whether it is known how much is reserved. */
  levels: boolean;
  /** There is nothing to show yet. */
  loading: boolean;
  /** The rows shown are being replaced. */
  refreshing: boolean;
  more: boolean;
  error: string;
  fallback: string;
  readonly: boolean;
  /** How many rows are left to ask for. */
  left: number;
  loadMore: () => void;
  /** Asks again for the page that failed. */
  loadAgain: () => void;
  /** Tries the server again after the copy took over. */
  retry: () => void;
}

/** What is asked of a source. It groups unless one category is chosen. */
function filtersFor(
  source: StockSource,
  { search, state, category, grouped }: StockView,
  categories?: readonly StockCategory[],
): StockFilters {
  const key = keyFor(source, category, categories);
  return { search: search || undefined, category: key, state, grouped: grouped && key === undefined };
}

function joined(held: Held | undefined, page: StockPage, key: string): Held {
  const rows = held?.rows ?? [];
  const known = new Set(rows.map((row) => row.product_id));
  const fresh = page.rows.filter((row) => !known.has(row.product_id));
  return { page, key, rows: [...rows, ...fresh], received: (held?.received ?? 0) + page.rows.length };
}

type Given = Pick<CaptainSnapshot, 'owner' | 'stock' | 'settings' | 'savedAt'>;

/**
 * The captain's stock: pages of the server, or the copy on the device where it cannot serve. `limit` is the number
 * of rows wanted of the copy.
 */
export function useStock(
  { owner, stock, settings, savedAt }: Given,
  readonly: boolean,
  view: StockView,
  limit: number,
): StockList {
  const [loaded, setLoaded] = useState<Loaded>(() => ({
    source: readonly || stockMemory(owner).server === false ? 'local' : 'probe',
    fallback: '',
  }));
  const begin = useNewestOnly();
  const { held, categories, running, failed } = loaded;
  const filters = filtersFor('server', view, categories);
  const key = JSON.stringify(filters);

  function load(part: Part, hadPage = true) {
    const isNewest = begin();
    const before = part === 'more' ? held : undefined;
    const show = (page?: StockPage) => {
      rememberStock(owner, { server: page !== undefined });
      setLoaded(({ fallback }) =>
        page
          ? { source: 'server', held: joined(before, page, key), categories: page.categories, fallback: '' }
          : { source: 'local', fallback },
      );
    };
    const tell = (failure: unknown) => {
      const text = messageOf(failure);
      const fallsBack = part === 'first' && (failure instanceof NetworkError || !hadPage);
      setLoaded((now) =>
        fallsBack
          ? { source: 'local', categories: now.categories, fallback: text }
          : { ...now, running: undefined, failed: { part, text } },
      );
    };
    setLoaded((now) => ({ ...now, running: part, failed: undefined }));
    api.stockPage(filters, before?.received).then(
      (page) => isNewest() && show(page),
      (failure: unknown) => isNewest() && tell(failure),
    );
  }

  const last = useRef({ question: '', savedAt, hadPage: false });
  const question = JSON.stringify([view, filters]);
  const isSearching = view.search !== '';
  const forget = useEffectEvent(begin);
  const loadFirst = useEffectEvent(() => load('first', last.current.hadPage));
  const hasPage = useEffectEvent(() => held !== undefined);

  useEffect(() => {
    const isSaved = savedAt !== last.current.savedAt;
    const hadPage = question === last.current.question ? last.current.hadPage : hasPage();
    last.current = { question, savedAt, hadPage };
    if (readonly) return void forget();
    if (stockMemory(owner).server === false) return;
    if (isSaved || !isSearching) return loadFirst();
    const pause = setTimeout(loadFirst, TYPING_PAUSE);
    return () => clearTimeout(pause);
  }, [owner, question, isSearching, readonly, savedAt]);

  const retry = () => {
    rememberStock(owner, { server: null });
    setLoaded({ source: 'probe', categories, fallback: '' });
    load('first', false);
  };

  const threshold = Number(settings.low_stock || 3);
  if (readonly || loaded.source === 'local') {
    const page = localStockPage(stock, threshold, filtersFor('local', view), 0, limit);
    return {
      source: 'local',
      page,
      rows: page.rows,
      low: threshold,
      levels: stock.some((line) => line.reserved !== undefined),
      loading: false,
      refreshing: false,
      more: false,
      error: '',
      fallback: loaded.fallback,
      readonly,
      left: page.total - page.rows.length,
      loadMore: () => undefined,
      loadAgain: () => undefined,
      retry,
    };
  }

  const isCurrent = held?.key === key;
  return {
    source: loaded.source,
    page: held?.page,
    rows: isCurrent ? held.rows : narrowRows(held?.rows ?? [], filters),
    low: held?.page.low ?? threshold,
    levels: true,
    loading: held === undefined,
    refreshing: held !== undefined && (running === 'first' || !isCurrent),
    more: running === 'more',
    error: failed?.text ?? '',
    fallback: '',
    readonly,
    left: held ? Math.max(0, held.page.total - held.received) : 0,
    // Rows of other filters have no next page here.
    loadMore: () => {
      if (isCurrent && !running) load('more');
    },
    loadAgain: () => load(isCurrent && failed ? failed.part : 'first'),
    retry,
  };
}
