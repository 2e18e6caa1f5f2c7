/*
 * Lists withdrawal requests by state and lets the captain act on the open ones. A desk store,
 * created once per mounted screen, holds the page, the filter and the progress of a payout; the
 * screen subscribes to it and feeds it each refresh of the day. Stage, cancel and assign run
 * through the host and then reload the list. A payout goes through the desk instead, which orders
 * payment, flight, custody drop and receipt.
 */
import { type ReactNode, type RefObject, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { ScrollView, View } from 'react-native';
import type { Rectangle } from '@/contract/requests';
import { api } from '@/core/backend/client';
import type { RefreshBinding } from '@/core/refresh-binding';
import { money } from '@/domain/money';
import type { Preferences } from '@/domain/preferences';
import type { Withdrawal, WithdrawalBook, WithdrawalPage } from '@/domain/records/wallet';
import { rtlRow } from '@/kit/text/layout';
import { Button } from '@/ui/controls/button';
import { Empty } from '@/ui/controls/empty';
import { Pull } from '@/ui/lists/pull';
import { ListLoading } from '@/ui/loading/list-loading';
import { Sheet } from '@/ui/sheet/sheet';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { CustodyFab } from '@/wallet/custody-button/custody-fab';
import type { WithdrawalActions } from './card/card-form';
import { WithdrawalCard } from './card/withdrawal-card';
import { FinishedRow } from './finished-row';
import { Leaving } from './leaving';
import { PayoutFlight } from './payout-flight';
import { StateChips } from './state-chips';
import { usePayoutFlight } from './use-payout-flight';
import { createWithdrawalDesk, custodyOf, shownPage, type WithdrawalDeskState } from './withdrawal-desk';
import { WithdrawalTicket } from './withdrawal-ticket';

interface WithdrawalsScreenProps extends WithdrawalActions {
  /** Missing where the server has no withdrawals. */
  book?: WithdrawalBook;
  /** Another one with every refresh of the day. */
  stamp: number;
  currency: string;
  prefs: Preferences;
  readonly: boolean;
  busy: boolean;
  hideBalance: boolean;
  /**
   * Without it the lists get no refresh binding, and `pull` stays undefined.
   */
  refresh?: RefreshBinding;
  /** Pays out on the server. `next` hears of a success that comes to light after a failure as well. */
  onDeliver: (
    withdrawal: Withdrawal,
    next: (paid: Withdrawal) => void,
  ) => Promise<Withdrawal | null | undefined>;
  onOpenAccount: () => void;
  measure: (view: RefObject<View | null>) => Promise<Rectangle | null>;
}

/**
 * Ties the desk to the component. The effect also runs when only `stamp` changes, so the desk can
 * retry a page that failed although the book is the same.
 */
function useDesk(book: WithdrawalBook | undefined, readonly: boolean, stamp: number) {
  // The initialiser runs only on mount, so later books must reach the desk through `follow`; a new
  // desk would lose the filter and any payout under way.
  const [desk] = useState(() => createWithdrawalDesk(api, book));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the desk hears of every refresh
  useEffect(() => desk.follow(book, readonly), [desk, book, readonly, stamp]);
  return { desk, state: useSyncExternalStore(desk.subscribe, desk.get) };
}

/** Marketers whom the captain pays out of the cash in hand. */
export function WithdrawalsScreen(props: WithdrawalsScreenProps) {
  const { book, stamp, currency, prefs, readonly, busy, hideBalance, refresh, measure } = props;
  const { onStage, onCancel, onAssign, onDeliver, onOpenAccount } = props;
  const { s } = useTheme();
  const motion = useMotion();
  const { desk, state } = useDesk(book, readonly, stamp);
  const screen = useRef<View>(null);
  // Attached only while there is a page, as the custody button is not drawn without one.
  const fab = useRef<View>(null);
  const { flight, fly } = usePayoutFlight(screen, fab, measure);
  // The server's page if there is one, otherwise one built from the book; null when neither
  // exists.
  const page = shownPage(state);

  const pull = refresh && {
    ...refresh,
    onRefresh() {
      // Refreshes both the day and this page. The desk would not ask again by itself if the day
      // came back unchanged and without an earlier error.
      refresh.onRefresh();
      void desk.load();
    },
  };
  /** The list follows each change. */
  const thenLoad = async (change: Promise<unknown>) => {
    // A failure leaves here, so the list is not reloaded and the card learns that nothing was
    // recorded. The reload is not awaited, which frees the card as soon as the change is through.
    await change;
    void desk.load();
  };
  // Built here because a card needs the desk, the flight and the host's operations together. While
  // one card is leaving, all cards count as busy.
  const cardOf = (w: Withdrawal) => (
    <WithdrawalCard
      w={w}
      custody={custodyOf(state)}
      busy={busy || state.leaving !== null}
      {...{ currency, prefs, readonly }}
      onStage={(...change) => thenLoad(onStage(...change))}
      onCancel={(...change) => thenLoad(onCancel(...change))}
      onAssign={(...change) => thenLoad(onAssign(...change))}
      onDeliver={(_, card) =>
        desk.deliver(w, {
          motion,
          // `showPaid` is passed as `next`, so a payout found to have succeeded after a failure
          // still gets its receipt.
          pay: () => onDeliver(w, desk.showPaid),
          // Flies the whole amount, fee included, because that is what the custody falls by.
          fly: () => fly(card, money(w.amount, currency)),
        })
      }
    />
  );

  // Null means that the server answered without a page, while undefined means that it has not
  // answered yet. Only the first, with no book to fall back on, ends here; the second goes on to
  // the loading state.
  if (!page && state.page === null) return <Unavailable refresh={pull} />;
  // The root must stay a real native view, as the flight measures it to turn window positions into
  // its own. The custody button prefers the held figure, so it stays at, say, 100,000 during
  // payment and drops to 36,000 only once the flight is over.
  return (
    <View ref={screen} collapsable={false} style={{ flex: 1 }}>
      <Pull refresh={pull}>
        <ScrollView
          testID="withdrawals"
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[s.content, { gap: 14, paddingBottom: 96 }]}
        >
          <View style={[rtlRow, { justifyContent: 'space-between', gap: 12 }]}>
            <Text role="heading" style={s.pageTitle}>
              طلبات القبض
            </Text>
            {state.isLoading && <Text style={s.muted}>جارٍ التحديث…</Text>}
          </View>
          <StateChips counts={page?.counts ?? {}} chosen={state.chip} onChoose={desk.choose} />
          {state.error !== '' && <AlertLine text={state.error} />}
          <Requests page={page} state={state} currency={currency} cardOf={cardOf} />
        </ScrollView>
      </Pull>
      {page && (
        <CustodyFab
          value={state.heldCustody ?? custodyOf(state)}
          currency={currency}
          hidden={hideBalance}
          drop={state.drop}
          onPress={onOpenAccount}
          nodeRef={fab}
        />
      )}
      {flight && <PayoutFlight {...flight} />}
      {state.receipt && (
        <Sheet title="وصل الاستلام" onClose={desk.dropReceipt}>
          <WithdrawalTicket r={state.receipt} currency={currency} />
          <Button outline label="تم" onPress={desk.dropReceipt} />
        </Sheet>
      )}
    </View>
  );
}

interface RequestsProps {
  page: WithdrawalPage | null;
  state: WithdrawalDeskState;
  currency: string;
  cardOf: (withdrawal: Withdrawal) => ReactNode;
}

function Requests({ page, state, currency, cardOf }: RequestsProps) {
  // An empty page made from the day's records is no proof that there are no requests, so loading
  // shows until the first answer. Local rows are shown at once, and after a failed load the empty
  // message may appear.
  const isAwaited = state.isLoading && state.page === undefined && page?.rows.length === 0;
  if (!page || isAwaited) return <ListLoading count={2} lines={3} label="جارٍ تحميل طلبات القبض" />;
  if (page.rows.length === 0) {
    return state.chip === 'all' ? (
      <Empty
        icon="cash"
        title="لا طلبات قبض معك الآن"
        detail="عندما تطلب مسوّقة من منطقتك مبلغًا يصلك هنا مع إشعار."
      />
    ) : (
      <Empty icon="cash" title="لا طلبات في هذه الحالة" detail="اختر حالة أخرى أو «الكل»." />
    );
  }
  // A row that becomes delivered changes from a card to a finished row under the same key. React
  // then unmounts the card together with its form and note.
  return page.rows.map((row) =>
    row.state === 'delivered' || row.state === 'cancelled' ? (
      <FinishedRow key={row.id} row={row} currency={currency} />
    ) : (
      <Leaving key={row.id} on={row.id === state.leaving}>
        {cardOf(row)}
      </Leaving>
    ),
  );
}

/**
 * Still takes the pull to refresh, so the captain can ask again without leaving the screen.
 */
function Unavailable({ refresh }: { refresh?: RefreshBinding }) {
  const { s } = useTheme();
  return (
    <Pull refresh={refresh}>
      <ScrollView contentContainerStyle={s.content}>
        <Text role="heading" style={s.pageTitle}>
          طلبات القبض
        </Text>
        <Empty
          icon="cash"
          title="طلبات القبض غير متاحة بعد"
          detail="تظهر هنا عندما تفعّلها الإدارة على الخادم."
        />
      </ScrollView>
    </Pull>
  );
}
