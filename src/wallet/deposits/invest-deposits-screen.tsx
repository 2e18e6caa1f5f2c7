/*
 * Shows the deposits a captain has to collect or has finished, with a summary, tabs, the custody
 * button and the sheet of the opened deposit. A desk object, made once per mounted screen, holds
 * the state; the screen subscribes to it and hands its methods down as handlers, so data comes
 * from the desk and actions go back to it. The gain's flight sits between the two: closing the
 * sheet goes through it rather than straight to the desk, because the card and the button have to
 * be measured first.
 */
import { type RefObject, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { ScrollView, View } from 'react-native';
import type { Rectangle } from '@/contract/requests';
import { api } from '@/core/backend/client';
import { depositTabs, openTotal } from '@/domain/deposits/deposit-page';
import { maskedAmount, money } from '@/domain/money';
import type { Preferences } from '@/domain/preferences';
import type { InvestDepositPage } from '@/domain/records/wallet';
import { rtlRow } from '@/kit/text/layout';
import { BackBar } from '@/ui/controls/back-bar';
import { Empty } from '@/ui/controls/empty';
import { SegmentTabs } from '@/ui/controls/segment-tabs';
import { Icon } from '@/ui/icons/icon';
import { PullRefresh } from '@/ui/lists/pull-refresh';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { CustodyFab } from '@/wallet/custody-button/custody-fab';
import { FadeIn } from '@/wallet/widgets/fade-in';
import { createDepositDesk } from './desk/deposit-desk';
import type { Surroundings } from './desk/desk-core';
import type { DeskState } from './desk/desk-state';
import { GainFlight } from './flight/gain-flight';
import { useGainFlight } from './flight/use-gain-flight';
import { DepositList } from './list/deposit-list';
import { Summary } from './list/summary';
import { DepositSheet } from './sheet/deposit-sheet';

/**
 * Haptics are left out of the surroundings because the screen takes them from prefs and adds them
 * itself.
 */
interface InvestDepositsScreenProps extends Omit<Surroundings, 'haptics'> {
  /** The waiting deposits as the day's records hold them: shown until the screen's own list has come. */
  book?: InvestDepositPage;
  prefs: Preferences;
  /**
   * Masks custody amounts; the sum still to be collected is written in full by statusOf.
   */
  hideBalance: boolean;
  backLabel: string;
  onBack: () => void;
  onOpenAccount: () => void;
  /**
   * A null result only cancels the flight of the amount: the sheet closes and the gain is released
   * all the same.
   */
  measure: (view: RefObject<View | null>) => Promise<Rectangle | null>;
}

/** What is to be collected, or why that cannot be said. */
function statusOf({ head, pages }: DeskState, currency: string): string {
  // Without a head no counts are known yet, which must not read as zero deposits.
  if (!head) return 'جارٍ جلب الإيداعات…';
  if (head.counts.open === 0) return 'لا نقد بانتظار استلامك';
  const total = openTotal(pages.open);
  // A null total is not a zero: the captain gets a hint to refresh instead of a sum.
  return total === null ? 'اسحب للأسفل أو اضغط «تحديث»' : `المطلوب استلامه\n${money(total, currency)}`;
}

/** The desk lives as long as the screen, and keeps telling what it began after the screen has gone. */
function useDesk(book: InvestDepositPage | undefined, around: Surroundings) {
  // The initialiser runs on the first render only, so later values of book and around have to
  // reach the desk through the effects below.
  const [desk] = useState(() => createDepositDesk(api, book, around));
  // Has no dependency list on purpose: it runs after every render, so the desk works with the
  // newest surroundings. It stands before start because effects run in order, and the desk should
  // have them when it starts.
  useEffect(() => desk.surround(around));
  useEffect(() => desk.start(), [desk]);
  // Runs on mount and again whenever the day's records bring another book object.
  useEffect(() => desk.follow(book), [desk, book]);
  // Both functions are passed without their object, so they must work without `this`. The getter
  // has to return the same object until something changes, or React would render again and again.
  return { desk, state: useSyncExternalStore(desk.subscribe, desk.get) };
}

/** Cash that customers put into their wallets through the captain. */
export function InvestDepositsScreen(props: InvestDepositsScreenProps) {
  // Everything not named here stays in rest and goes to the desk as its surroundings, so a new
  // prop meant for the screen alone must be taken out on this line.
  const { book, prefs, hideBalance, backLabel, onBack, onOpenAccount, measure, ...rest } = props;
  const { currency, readonly } = rest;
  const { s } = useTheme();
  const { desk, state } = useDesk(book, { ...rest, haptics: prefs.haptics });
  // Origin of all flight measurements. The root view is marked as not collapsable so that Android
  // keeps a native view to measure.
  const screen = useRef<View>(null);
  // Filled only while the custody button is drawn, which needs a head and no tab answered with
  // null.
  const fab = useRef<View>(null);
  const flights = useGainFlight(desk, { screen, fab }, currency, measure);
  const m = maskedAmount(hideBalance, currency);

  const { tab, pages, head, failure, sheet, isBusy } = state;
  // Compares with null strictly: undefined means not answered yet and leads to the loading view,
  // while a null in either tab replaces the whole list with the notice that the service is
  // unavailable.
  const isMissing = pages.open === null || pages.done === null;
  // With nothing to sum up, the summary gives way and the list shows the failure in full. Once a
  // head and the tab's page are there, the same failure becomes a note in the summary beside the
  // time of the last load.
  const hasFailedEmpty = !pages[tab] && failure !== null && !head;
  // While a sheet is open, the content beneath is hidden from screen readers. The sheet is keyed
  // by deposit, so another deposit starts with fresh component state. The custody button prefers
  // the held custody to the newest one, so its number does not jump ahead of the amount flying to
  // it.
  return (
    <View ref={screen} collapsable={false} style={{ flex: 1 }}>
      <View
        style={{ flex: 1 }}
        aria-hidden={sheet !== null}
        importantForAccessibility={sheet ? 'no-hide-descendants' : 'auto'}
      >
        <PullRefresh refreshing={state.isPulled} onRefresh={desk.pull}>
          <ScrollView
            testID="invest-deposits"
            contentContainerStyle={[s.content, { gap: 14, paddingBottom: 96 }]}
          >
            <BackBar label={backLabel} title="إيداعات المحفظة" onPress={onBack} />
            <Text style={s.muted}>
              نقد تستلمه من صاحبة الطلب ليُضاف إلى محفظتها، فتزيد عهدتك للشركة بالمبلغ نفسه.
            </Text>
            {isMissing ? (
              <FadeIn rise>
                <Empty
                  icon="walletin"
                  title="إيداعات المحفظة غير متاحة بعد"
                  detail="يظهر هذا القسم عندما تفعّل الإدارة استلام الإيداعات عبر الكابتن على الخادم."
                />
              </FadeIn>
            ) : (
              <>
                {!hasFailedEmpty && (
                  <Summary
                    counts={head?.counts ?? null}
                    status={statusOf(state, currency)}
                    refreshing={state.isRefreshing}
                    disabled={isBusy}
                    failure={
                      failure && head && pages[tab]
                        ? { isNetwork: failure.isNetwork, at: state.loadedAt }
                        : null
                    }
                    onRefresh={desk.refresh}
                  />
                )}
                {readonly && <OfflineNotice />}
                <SegmentTabs
                  value={tab}
                  onChange={desk.changeTab}
                  items={depositTabs.map(({ key, label }) => ({
                    key,
                    label: key === 'done' && head ? `${label}\u00a0·\u00a0${head.counts.done}` : label,
                    badge: key === 'open' ? (head?.counts.open ?? 0) : undefined,
                  }))}
                />
                <DepositList {...{ state, desk, flights, currency, prefs, m }} />
              </>
            )}
          </ScrollView>
        </PullRefresh>
      </View>
      {flights.flight && <GainFlight {...flights.flight} onEnd={flights.finish} />}
      {head && !isMissing && (
        <CustodyFab
          value={state.heldCustody ?? head.custody}
          currency={currency}
          hidden={hideBalance}
          gain={state.gain}
          onPress={onOpenAccount}
          nodeRef={fab}
        />
      )}
      {sheet && (
        <DepositSheet
          key={sheet.task.id}
          open={sheet}
          busy={isBusy}
          {...{ currency, prefs, readonly, m }}
          onWrite={desk.write}
          onStep={desk.setStep}
          onConfirm={(received, reason) =>
            void desk.send({ action: 'confirm', deposit: sheet.task, received, reason })
          }
          onDecline={(reason) => void desk.send({ action: 'decline', deposit: sheet.task, reason })}
          onResend={desk.resend}
          onReviewed={desk.reviewed}
          onRecheck={desk.recheck}
          onClose={flights.closeSheet}
        />
      )}
    </View>
  );
}

/**
 * Stands above the tabs while readonly is set; the loaded rows stay in view below it.
 */
function OfflineNotice() {
  const { colors, s } = useTheme();
  return (
    <View style={[s.notice, rtlRow, { alignItems: 'flex-start', gap: 10 }]}>
      <Icon name="info" size={20} color={colors.warning} />
      <Text style={{ flex: 1, fontSize: 14, lineHeight: 24, color: colors.warning }}>
        أنت دون اتصال: تبقى آخر الإيداعات المحمّلة ظاهرة، ويحتاج تأكيد الاستلام إلى اتصال.
      </Text>
    </View>
  );
}
