/*
 * Puts the finance screen together: the chosen period becomes a range of days, useCentre turns
 * that into answers, and the cards get those as props. The period, the custom days and the open
 * sheet are the state kept here. Cards only report presses, upon which this component changes that
 * state or calls a prop that leads elsewhere. Pulling, retrying and applying the same days again
 * all end in the same reload.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import type { LedgerStart } from '@/contract/host-state';
import type { RefreshBinding } from '@/core/refresh-binding';
import { investSummary } from '@/domain/account/account';
import { damascusDay, when } from '@/domain/damascus';
import { maskedAmount } from '@/domain/money';
import type { LedgerKind, StatementKind } from '@/domain/records/custody';
import type { Id } from '@/domain/records/vocabulary';
import { LoadFailure } from '@/finance/widgets/load-failure';
import { type DayRange, lastWeek, type PeriodKey, rangeOf } from '@/finance/widgets/periods';
import { RangeSheet } from '@/finance/widgets/range/range-sheet';
import { EntryReceipt } from '@/finance/widgets/receipt/entry-receipt';
import { Rise } from '@/finance/widgets/rise';
import { clock } from '@/platform/clock';
import { Pull } from '@/ui/lists/pull';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { CentreActions } from './centre-actions';
import { CentreHeader } from './centre-header';
import { CustodyCard } from './custody-card';
import { DeliveriesChart } from './deliveries-chart';
import { FinanceFeed } from './feed/finance-feed';
import { HowFormedSheet } from './how-formed-sheet';
import { PaymentBreakdownCard } from './payment-breakdown-card';
import { PeriodCard } from './period-card';
import { useCentre } from './use-centre';
import { WagesCard } from './wages-card';

interface Props {
  captain: string;
  /** Becomes another when the refreshed day tells of money that the figures may not hold yet. */
  news: string;
  currency: string;
  hidden: boolean;
  /**
   * Without it Pull gets no binding; a retry after a failure still works, as it goes straight to
   * the centre's own reload.
   */
  refresh?: RefreshBinding;
  pickupsOpen?: number;
  investOpen?: number;
  onToggleHidden: () => void;
  onHub: () => void;
  onLedger: (start: LedgerStart) => void;
  onStatement: (kind: StatementKind) => void;
  onRound: () => void;
  onPickups: () => void;
  onPeer?: () => void;
  /**
   * Opens one transfer by its id. Without it the feed falls back to onPeer, which gets no id, and
   * an entry's receipt is given no handler for transfers.
   */
  onPeerTransfer?: (id: Id) => void;
  /**
   * Its mere presence tells the feed that deposits matter, even for a period whose overview has
   * none; without it that depends on what investSummary finds.
   */
  onInvestDeposits?: () => void;
  onShippingAccounts?: () => void;
  onOrder: (id: Id) => void;
}

/**
 * One value for all sheets, so two can never be open at once, and an entry cannot be open without
 * the seq that its receipt needs. Undefined means that none is open.
 */
type OpenSheet = { kind: 'formed' } | { kind: 'range' } | { kind: 'entry'; seq: number };

/** What the captain holds for the administration, why it changed, and the ways to settle it. */
export function FinanceCenter(props: Props) {
  const { captain, currency, hidden, refresh, pickupsOpen = 0, investOpen = 0 } = props;
  const { onPeer, onPeerTransfer, onInvestDeposits } = props;
  const { s } = useTheme();
  // Fixed when the screen mounts, so that ranges, titles and the chart agree on one day even if
  // midnight passes while it is open.
  const [today] = useState(() => damascusDay(clock.now()));
  const [period, setPeriod] = useState<PeriodKey>('today');
  // rangeOf takes these days from the first render on, before the captain has applied any;
  // applying the range sheet replaces them.
  const [custom, setCustom] = useState(() => lastWeek(today));
  const [sheet, setSheet] = useState<OpenSheet>();
  // Kept here rather than in the card, which leaves the screen while a period has no breakdown:
  // methods once unfolded are still unfolded when it comes back.
  const [showsMethods, setShowsMethods] = useState(false);
  // Cards and sheets share this formatter, so toggling hidden changes their amounts together.
  const m = maskedAmount(hidden, currency);

  const range = rangeOf(period, today, custom);
  const { from, to } = range;
  // The object is new in each render, which does no harm: useCentre builds its questions from the
  // two days as text, not from the object's identity.
  const centre = useCentre({ key: period, ...range }, props.news);
  // shown names the days that overview belongs to and can lag behind range. After a switch from
  // today to the week, range is the week at once, while shown stays at today until the new figures
  // arrive. Whatever explains the figures on screen must use shown; what follows the captain's
  // choice uses range.
  const { overview, shown, breakdown } = centre;

  const close = () => setSheet(undefined);
  // The caller says which days, and its from and to shadow those above: the period card passes
  // shown, to match its figures, while the feed passes range.
  const openLedger = ({ from, to }: DayRange, kind?: LedgerKind) => props.onLedger({ from, to, kind });
  // Choosing 'custom' only opens the sheet and leaves the period alone, so closing the sheet
  // without applying changes nothing. The switch to 'custom' happens in onApply.
  const choosePeriod = (chosen: PeriodKey) =>
    chosen === 'custom' ? setSheet({ kind: 'range' }) : setPeriod(chosen);

  // LoadFailure is keyed by the chosen days and EntryReceipt by its seq, so neither carries state
  // over from another range or entry. The sheet about the sum also waits for an overview, as
  // without figures there is nothing to explain. Earlier figures may outlast a failed load, which
  // is why the failure text depends on whether an overview is there. The breakdown card needs
  // either paid or awaiting orders.
  return (
    <>
      <Pull
        refresh={
          refresh && {
            refreshing: refresh.refreshing,
            onRefresh() {
              refresh.onRefresh();
              // The binding renews what lies outside this screen. Without this call the centre's
              // figures would be asked for again only if that refresh happened to bring other
              // news.
              centre.reload();
            },
          }
        }
      >
        <ScrollView testID="finance-center" contentContainerStyle={s.content}>
          <Rise>
            <CentreHeader
              captain={captain}
              hidden={hidden}
              onToggleHidden={props.onToggleHidden}
              onHub={props.onHub}
            />
          </Rise>
          <Rise order={1}>
            <CustodyCard
              overview={overview}
              isLoading={centre.isLoading}
              hasFailed={centre.error !== ''}
              hidden={hidden}
              currency={currency}
              m={m}
              onFormed={() => setSheet({ kind: 'formed' })}
              onShippingAccounts={props.onShippingAccounts}
            />
          </Rise>
          <Rise order={2}>
            <CentreActions
              overview={overview}
              latestRound={centre.latestRound}
              pickupsOpen={pickupsOpen}
              investOpen={investOpen}
              onRound={props.onRound}
              onPeer={onPeer}
              onPickups={props.onPickups}
              onInvestDeposits={onInvestDeposits}
              onShippingAccounts={props.onShippingAccounts}
              onStatement={() => props.onStatement('all')}
            />
          </Rise>
          <LoadFailure
            key={`${from} ${to}`}
            boxed
            error={centre.error}
            say={(reason) => (overview ? 'تعذّر تحديث المركز المالي. تبقى آخر قيم محفوظة ظاهرة.' : reason)}
            isAsking={centre.isLoading}
            onRetry={centre.reload}
          />
          <Rise order={3}>
            <PeriodCard
              period={period}
              shown={shown}
              today={today}
              overview={overview}
              isLoading={centre.isLoading}
              isOutdated={overview !== undefined && centre.error !== ''}
              m={m}
              onPeriod={choosePeriod}
              onEdit={() => setSheet({ kind: 'range' })}
              onLedger={(kind) => openLedger(shown, kind)}
              onPickups={props.onPickups}
            />
          </Rise>
          {overview && (
            <Rise order={4}>
              <WagesCard wages={overview.wages} m={m} onPress={() => props.onStatement('wages')} />
            </Rise>
          )}
          {breakdown && (breakdown.totals.orders > 0 || breakdown.awaiting > 0) && (
            <Rise order={4}>
              <PaymentBreakdownCard
                pay={breakdown}
                m={m}
                open={showsMethods}
                onToggle={() => setShowsMethods(!showsMethods)}
              />
            </Rise>
          )}
          <Rise order={5}>
            <FinanceFeed
              feed={centre.feed}
              error={centre.feedError}
              isLoading={centre.isLoadingFeed}
              waiting={centre.waiting}
              opening={overview?.opening}
              withDeposits={Boolean(onInvestDeposits || investSummary(overview?.invest_deposits))}
              period={period}
              today={today}
              hidden={hidden}
              currency={currency}
              m={m}
              onAll={() => openLedger(range)}
              onTransfer={onPeerTransfer ?? (() => onPeer?.())}
              onEntry={(seq) => setSheet({ kind: 'entry', seq })}
              onWeek={() => setPeriod('week')}
              onRetry={centre.reload}
            />
          </Rise>
          {overview && overview.days.length > 1 && <DeliveriesChart days={overview.days} today={today} />}
          {overview?.backfilled_until && (
            <Text style={[s.muted, { textAlign: 'center' }]}>
              {`الحركات حتى ${when(overview.backfilled_until)} مُرحّلة من السجل السابق بقيمها الحالية.`}
            </Text>
          )}
        </ScrollView>
      </Pull>
      {sheet?.kind === 'formed' && overview && (
        <HowFormedSheet
          overview={overview}
          period={shown}
          today={today}
          m={m}
          onClose={close}
          onMovements={() => {
            // Closed before leaving, so that the sheet is not still open over the screen when the
            // captain comes back from the ledger.
            close();
            openLedger(shown);
          }}
        />
      )}
      {sheet?.kind === 'range' && (
        <RangeSheet
          today={today}
          initial={range}
          onClose={close}
          onApply={(chosen) => {
            close();
            setCustom(chosen);
            // Below, from and to are still the days before this choice. If the week already shows
            // the 1st to the 7th and the same days are applied, the period becomes 'custom' but
            // the text that useCentre asks by stays the same, so nothing new would be loaded
            // without the reload.
            setPeriod('custom');
            // The same days again ask for fresh figures.
            if (chosen.from === from && chosen.to === to) centre.reload();
          }}
        />
      )}
      {sheet?.kind === 'entry' && (
        <EntryReceipt
          key={sheet.seq}
          seq={sheet.seq}
          currency={currency}
          m={m}
          onClose={close}
          onOrder={props.onOrder}
          onPeer={onPeerTransfer}
        />
      )}
    </>
  );
}
