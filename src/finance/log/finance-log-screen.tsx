/*
 * Lists the custody movements of a period, page by page, under a header with the day picker,
 * summary and filters. The range and the filters are joined into one query, and its JSON text
 * identifies the list to usePages, so a change to either starts another list. Rows of the previous
 * list stay visible but dimmed until the answer to the present one arrives. Pressing a row stores
 * its seq, which opens the receipt beside the list.
 */
import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { View } from 'react-native';
import type { LedgerStart } from '@/contract/host-state';
import { usePages } from '@/core/answers/use-pages';
import { api } from '@/core/backend/client';
import { damascusDay } from '@/domain/damascus';
import { maskedAmount } from '@/domain/money';
import type { Id } from '@/domain/records/vocabulary';
import { LoadFailure } from '@/finance/widgets/load-failure';
import { EntryReceipt } from '@/finance/widgets/receipt/entry-receipt';
import { Skeleton } from '@/finance/widgets/skeleton';
import { clock } from '@/platform/clock';
import { BackBar } from '@/ui/controls/back-bar';
import { Empty } from '@/ui/controls/empty';
import { PagerRow } from '@/ui/lists/pager-row';
import { DayPicker } from './day-picker';
import { LedgerRow } from './ledger-row';
import { type Filters, isFiltering, LogFilters } from './log-filters';
import { LogSummary } from './log-summary';

/** Typing pauses this long before the server is asked. */
const PAUSE = 280;

/** The rows are low, and a new page would draw six of them at once beyond the screen's edge. */
const DRAWN_AHEAD = 120;

/**
 * The start values are read only when the screen mounts; a later change of start moves neither the
 * range nor the filters.
 */
interface Props {
  currency: string;
  hidden: boolean;
  start: LedgerStart;
  investDeposits: boolean;
  onBack: () => void;
  onOrder: (id: Id) => void;
  onPeer: (id: Id) => void;
}

/**
 * Kept outside the screen so its identity is the same on each render; a component created inline
 * would make React mount the separators again.
 */
const Gap = () => <View style={{ height: 8 }} />;

/** Every movement of the captain's custody, in one day or in several. */
export function LedgerScreen({ currency, hidden, start, investDeposits, onBack, onOrder, onPeer }: Props) {
  // Read once on mount, so the picker, the summary and the default range keep comparing with the
  // same day.
  const [today] = useState(() => damascusDay(clock.now()));
  // A missing from means today and a missing to means the same day as from. A start with only from
  // = 2025-03-01 opens that one day, not the days from then until now.
  const [range, setRange] = useState(() => {
    const from = start.from ?? today;
    return { from, to: start.to ?? from };
  });
  const [filters, setFilters] = useState<Filters>({ kind: start.kind, search: '', newestFirst: true });
  // The seq of the opened movement; undefined means no receipt is open.
  const [receipt, setReceipt] = useState<number>();
  const m = maskedAmount(hidden, currency);

  const { kind, direction, search, newestFirst: desc } = filters;
  // The search is trimmed here and not in the field: a trailing space neither changes the query
  // nor disturbs what is being typed.
  const query = { ...range, kind, direction, search: search.trim(), desc };
  // JSON.stringify leaves out undefined fields, so a cleared kind or direction gives the same text
  // as one never set.
  const list = JSON.stringify(query);
  // The offset comes from the hook and is added to the query for each page. With an empty search
  // the delay is 0, so changes of day or filter do not wait; while there is search text they wait
  // as typing does.
  const pages = usePages(
    list,
    (offset) => api.custodyLog({ ...query, offset }),
    (row) => row.seq,
    search === '' ? 0 : PAUSE,
  );
  const { page, rows, received, isLoading, error } = pages;
  // The filtered count decides, not the count of the whole period: 50 received of 120 asks again,
  // 120 of 120 does not. A page without rows also ends the list, or reaching the end could keep
  // asking.
  const hasMore = page !== undefined && page.rows.length > 0 && received < page.filtered.count;
  // What an earlier choice found stays until the present one has its answer.
  const opacity = pages.list === list ? 1 : 0.55;
  const isDay = range.from === range.to;

  // Further pages are asked for by onEndReached, so PagerRow gets hasMore as false and serves for
  // the loading state, the error and another try. LoadFailure is keyed by the query and
  // EntryReceipt by its seq, so neither carries state over to the next one.
  return (
    <>
      <FlashList
        testID="ledger-list"
        drawDistance={DRAWN_AHEAD}
        data={rows}
        keyExtractor={(row) => String(row.seq)}
        renderItem={({ item }) => (
          <LedgerRow r={item} m={m} opacity={opacity} onPress={() => setReceipt(item.seq)} />
        )}
        ItemSeparatorComponent={Gap}
        ListHeaderComponent={
          <View style={{ gap: 16, paddingBottom: 16 }}>
            <BackBar label="رجوع إلى حسابي" title="سجل الحركات اليومية" onPress={onBack} />
            <DayPicker range={range} today={today} onDay={(day) => setRange({ from: day, to: day })} />
            {page ? (
              <View style={{ opacity }}>
                <LogSummary page={page} isToday={isDay && range.from === today} m={m} />
              </View>
            ) : (
              isLoading && (
                <>
                  <Skeleton height={96} />
                  <Skeleton height={44} />
                </>
              )
            )}
            <LogFilters
              filters={filters}
              withDeposits={investDeposits}
              page={page}
              m={m}
              onChange={setFilters}
            />
            <LoadFailure key={list} error={error} isAsking={isLoading} onRetry={pages.again} />
          </View>
        }
        ListEmptyComponent={
          isLoading || error !== '' ? null : (
            <Empty
              icon="receipt"
              title={isFiltering(filters) ? 'لا حركات مطابقة' : 'لا حركات في هذا اليوم'}
              detail={page && `الرصيد المرحّل: ${m(page.closing)}`}
            />
          )
        }
        ListFooterComponent={
          <View style={{ paddingTop: 8 }}>
            <PagerRow
              hasMore={false}
              isLoading={pages.isLoadingMore}
              error={pages.moreError}
              onMore={pages.more}
              placeholder={<Skeleton height={60} />}
            />
          </View>
        }
        onEndReached={() => hasMore && void pages.more()}
        onEndReachedThreshold={0.4}
        contentContainerStyle={{ padding: 16, paddingBottom: 40 }}
        keyboardShouldPersistTaps="handled"
        maintainVisibleContentPosition={{ disabled: true }}
      />
      {receipt !== undefined && (
        <EntryReceipt
          key={receipt}
          seq={receipt}
          currency={currency}
          m={m}
          onClose={() => setReceipt(undefined)}
          onOrder={onOrder}
          onPeer={onPeer}
        />
      )}
    </>
  );
}
