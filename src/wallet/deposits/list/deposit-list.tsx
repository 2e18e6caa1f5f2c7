/*
 * Shows the rows of the chosen tab, or a failure, a loading view or an empty notice in their
 * place. Rows come from shownRows, so an opened deposit keeps its place while its sheet is open.
 * Each row reports its height, and open cards also their amount's view, to the flight hook, which
 * needs both when the sheet closes. Opening, refreshing and loading more go straight to the desk.
 */
import type { ReactNode } from 'react';
import Animated, { FadeOut, LinearTransition, ReduceMotion } from 'react-native-reanimated';
import type { Preferences } from '@/domain/preferences';
import type { Numeric } from '@/domain/records/vocabulary';
import { Button } from '@/ui/controls/button';
import { Empty } from '@/ui/controls/empty';
import { Stagger } from '@/ui/lists/stagger';
import { ListLoading } from '@/ui/loading/list-loading';
import { Entrance } from '@/ui/motion/entrance';
import { EASE_IN_OUT, EASE_OUT } from '@/ui/theme/easing';
import { native } from '@/ui/theme/native';
import { useMotion } from '@/ui/theme/use-motion';
import type { DepositDesk } from '@/wallet/deposits/desk/deposit-desk';
import { type DeskState, shownRows } from '@/wallet/deposits/desk/desk-state';
import type { GainFlights } from '@/wallet/deposits/flight/use-gain-flight';
import { FadeIn } from '@/wallet/widgets/fade-in';
import { LoadFailure } from '@/wallet/widgets/load-failure';
import { DoneRow } from './done-row';
import { Spacer } from './spacer';
import { TaskCard } from './task-card';

/**
 * One value for the gap between rows and for the spacer, which stands in for a card that has left
 * and must fit the same rhythm.
 */
const GAP = 12;

/**
 * Reanimated is told to ignore the system's reduced motion setting, because useMotion decides
 * below whether these animations are passed at all.
 */
const leaving = FadeOut.duration(200).easing(EASE_OUT).reduceMotion(ReduceMotion.Never);
/**
 * Takes as long as the fade, so the other rows finish closing up when the leaving one is gone.
 */
const moving = LinearTransition.duration(200).easing(EASE_IN_OUT).reduceMotion(ReduceMotion.Never);

interface DepositListProps {
  state: DeskState;
  desk: DepositDesk;
  flights: GainFlights;
  currency: string;
  prefs: Pick<Preferences, 'cardDensity' | 'cardContacts'>;
  /**
   * Goes to finished rows only, which show the custody before and after.
   */
  m: (amount: Numeric) => string;
}

/** The deposits of the chosen tab, or what stands in their place. */
export function DepositList({ state, desk, flights, currency, prefs, m }: DepositListProps) {
  const motion = useMotion();
  const { tab, pages, failure, isRefreshing } = state;
  const page = pages[tab];
  // A failure takes over only when the tab has no page; rows already loaded stay on screen through
  // a failed refresh.
  if (!page && failure) {
    return (
      <FadeIn rise>
        <LoadFailure
          what="إيداعات المحفظة"
          later="تظهر الإيداعات المسندة إليك بعد عودة الاتصال."
          isNetwork={failure.isNetwork}
          message={failure.message}
          busy={isRefreshing}
          onRetry={desk.refresh}
        />
      </FadeIn>
    );
  }
  if (!page) return <ListLoading count={2} lines={3} label="جارٍ تحميل إيداعات المحفظة" />;

  // The index given to desk.open is a position in these shown rows, not in page.rows.
  const rows = shownRows(state);
  const { spacer } = flights;
  // The key makes a tab change mount the list anew, so its entrance plays again. The empty notice
  // waits until the spacer is gone, or it would appear beside the room still held for the last
  // card. The button for more compares the page's own rows with the total, so a pinned row put
  // back for show does not count: 20 loaded of 21 still offers more.
  return (
    <Entrance key={tab} distance={0} time={160} instant={!motion} style={{ gap: GAP }}>
      {rows.map((row, index) => (
        <Animated.View
          key={row.id}
          exiting={motion ? leaving : undefined}
          // A browser would squeeze the texts instead of moving them.
          layout={motion && native ? moving : undefined}
          onLayout={({ nativeEvent }) => flights.keepHeight(row.id, nativeEvent.layout.height)}
        >
          <Stagger index={index} group={`invest-deposits-${tab}`}>
            {tab === 'open' ? (
              <TaskCard
                task={row}
                currency={currency}
                density={prefs.cardDensity}
                contacts={prefs.cardContacts}
                onOpen={() => desk.open(row, index)}
                amountRef={flights.keepAmount(row.id)}
              />
            ) : (
              <DoneRow row={row} currency={currency} m={m} onOpen={() => desk.open(row, index)} />
            )}
          </Stagger>
        </Animated.View>
      ))}
      {rows.length === 0 && !spacer && <Nothing state={state} onRefresh={desk.refresh} />}
      {tab === 'open' && spacer && <Spacer {...spacer} gap={GAP} onClosed={flights.removeSpacer} />}
      {page.rows.length < page.total && (
        <Button
          outline
          label={state.isLoadingMore ? 'جارٍ التحميل…' : 'عرض المزيد'}
          disabled={state.isLoadingMore}
          onPress={desk.showMore}
        />
      )}
    </Entrance>
  );
}

function Nothing({
  state: { tab, isRefreshing },
  onRefresh,
}: {
  state: DeskState;
  onRefresh: () => void;
}): ReactNode {
  // Only the open tab offers a refresh, disabled while one is running so that it cannot be started
  // twice from here.
  return (
    <FadeIn rise>
      {tab === 'open' ? (
        <Empty
          icon="walletin"
          title="لا إيداعات بانتظارك الآن"
          detail="عندما تطلب صاحبة محفظة من منطقتك إيداع مبلغ نقدي يصلك طلبها هنا مع إشعار."
        >
          <Button
            outline
            icon="refresh"
            label="تحديث الإيداعات"
            disabled={isRefreshing}
            onPress={onRefresh}
          />
        </Empty>
      ) : (
        <Empty
          icon="checkc"
          title="لا إيداعات منتهية بعد"
          detail="بعد تأكيد الاستلام يبقى كل إيداع هنا مع وصله وأثره في عهدتك."
        />
      )}
    </FadeIn>
  );
}
