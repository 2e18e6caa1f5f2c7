/*
 * Draws the captain's list of club rewards: a summary, two tabs of cards, and a sheet over them
 * for the reward that is open. The useRewards hook supplies the claims, the last load problem and
 * the delivery; this component itself keeps just the chosen tab and the pull state. claims has
 * three readings: undefined while nothing has loaded, null when the club is not available, and an
 * array once there is something to list. A card passes its task to rewards.open, and the sheet is
 * drawn for whatever shown holds, sending its actions back to the same hook.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { Preferences } from '@/domain/preferences';
import type { Id } from '@/domain/records/vocabulary';
import type { ClubClaim } from '@/domain/records/wallet';
import { Accordion } from '@/ui/controls/accordion';
import { BackBar } from '@/ui/controls/back-bar';
import { Button } from '@/ui/controls/button';
import { Empty } from '@/ui/controls/empty';
import { SegmentTabs } from '@/ui/controls/segment-tabs';
import { Icon } from '@/ui/icons/icon';
import { PullRefresh } from '@/ui/lists/pull-refresh';
import { Stagger } from '@/ui/lists/stagger';
import { ListLoading } from '@/ui/loading/list-loading';
import { Entrance } from '@/ui/motion/entrance';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { LoadFailure } from '@/wallet/widgets/load-failure';
import { NoteBox } from '@/wallet/widgets/note-box';
import { when } from '@/wallet/widgets/when';
import { type ClubTab, clubCounts, clubFilters, clubRows } from './club-rules';
import { BoldMixed, CLUB } from './mixed-text';
import { RewardSheet } from './reward-sheet';
import { RewardSummary } from './reward-summary';
import { TaskCard } from './task-card';
import { type Rewards, useRewards } from './use-rewards';

interface ClubRewardsProps {
  /** What the captain has handed over, or may have. */
  sent: Set<Id>;
  prefs: Preferences;
  /**
   * While set, the loaded rewards stay readable under an offline note, and the sheet disables
   * confirming and resending.
   */
  readonly: boolean;
  /**
   * Without it the heading draws no back bar.
   */
  onBack?: () => void;
}

/** The club's rewards that the captain hands over. */
export function ClubRewards({ sent, prefs, readonly, onBack }: ClubRewardsProps) {
  const { s } = useTheme();
  // The set is made outside this component, so what it holds is not tied to one mount of the
  // screen.
  const rewards = useRewards({ sent, readonly, haptics: prefs.haptics });
  const [tab, setTab] = useState<ClubTab>('waiting');
  // Kept apart from isRefreshing, so the pull spinner turns for a pull alone and not for a refresh
  // started by the summary or a retry button.
  const [isPulled, setPulled] = useState(false);
  const { claims, problem, loadedAt, isRefreshing, refresh, shown, delivery } = rewards;
  // Undefined for both undefined and null claims. An empty array still gives an object of zeros,
  // which is truthy, so a later load problem can be shown over an empty list too.
  const counts = claims ? clubCounts(claims) : undefined;
  // With nothing loaded, a problem takes the place of the summary and the tabs and offers a retry.
  // Once claims are there, the list stays and the problem goes to the summary instead. null does
  // not match, as it has a panel of its own.
  const hasFailedFirst = claims === undefined && problem !== null;

  const pull = () => {
    // Passed below as both handlers, so the spinner also stops when the refresh fails, and the
    // rejection does not go unhandled.
    const settled = () => setPulled(false);
    setPulled(true);
    refresh().then(settled, settled);
  };

  // The list stays mounted behind an open reward but is hidden from screen readers, so they do not
  // read cards under the sheet. The sheet is keyed by claim_id: another reward gets a new sheet
  // with fresh state, while new data for the same claim keeps the one on screen. The tab content
  // is keyed by tab, so its entrance runs again on each switch.
  return (
    <View style={{ flex: 1 }}>
      <View
        style={{ flex: 1 }}
        aria-hidden={shown !== null}
        importantForAccessibility={shown ? 'no-hide-descendants' : 'auto'}
      >
        <PullRefresh refreshing={isPulled} onRefresh={pull}>
          <ScrollView testID="club-rewards" contentContainerStyle={[s.content, { gap: 14 }]}>
            <Heading onBack={onBack} />
            {claims !== null && !hasFailedFirst && (
              <RewardSummary
                counts={counts}
                refreshing={isRefreshing}
                disabled={delivery.busy}
                failure={counts && problem ? { isNetwork: problem.isNetwork, at: loadedAt } : null}
                onRefresh={() => void refresh()}
              />
            )}
            {readonly && (
              <NoteBox tone="warning" icon="info">
                <Text style={{ fontSize: 14 }}>
                  أنت دون اتصال: تبقى آخر الجوائز المحمّلة ظاهرة، ويحتاج تأكيد التسليم إلى اتصال.
                </Text>
              </NoteBox>
            )}
            {claims === null && <NotAvailable />}
            {hasFailedFirst && (
              <LoadFailure
                what={`جوائز ${CLUB}`}
                later="تظهر الجوائز المسندة إليك بعد عودة الاتصال."
                {...problem}
                busy={isRefreshing}
                onRetry={() => void refresh()}
              />
            )}
            {claims !== null && !hasFailedFirst && (
              <>
                <SegmentTabs
                  value={tab}
                  onChange={setTab}
                  items={clubFilters.map(({ key, label }) => ({
                    key,
                    label,
                    badge: key === 'waiting' ? (counts?.ready ?? 0) : undefined,
                  }))}
                />
                {claims ? (
                  <Entrance key={tab} distance={0} time={160}>
                    <TabContent tab={tab} claims={claims} prefs={prefs} rewards={rewards} />
                  </Entrance>
                ) : (
                  <ListLoading label="جارٍ تحميل جوائز Olvessa Plus" count={2} lines={3} amount={false} />
                )}
              </>
            )}
          </ScrollView>
        </PullRefresh>
      </View>
      {shown && (
        <RewardSheet
          key={shown.claim_id}
          task={shown}
          mine={rewards.isMine}
          {...{ prefs, readonly, delivery }}
          onClose={rewards.close}
          onDeliver={rewards.deliver}
          onReviewed={rewards.markReviewed}
          onRefresh={rewards.reload}
        />
      )}
    </View>
  );
}

function Heading({ onBack }: Pick<ClubRewardsProps, 'onBack'>) {
  const { s } = useTheme();
  // The visible title is split into runs of two typefaces; the label gives screen readers the
  // whole name as one string.
  return (
    <>
      <View style={s.row}>
        {onBack && <BackBar label="رجوع إلى متجرك" onPress={onBack} />}
        <Text
          role="heading"
          aria-label="جوائز Olvessa Plus"
          numberOfLines={2}
          style={[s.pageTitle, { flex: 1 }]}
        >
          جوائز <BoldMixed text={CLUB} />
        </Text>
      </View>
      <Text style={s.muted}>
        {`هدايا تستبدلها المسوّقات بنقاطهن في ${CLUB}، وتسلّمها أنت دون تحصيل أي مبلغ.`}
      </Text>
    </>
  );
}

/**
 * Stands for claims === null, which is not a failed load: it has no retry button, though pulling
 * the list still refreshes.
 */
const NotAvailable = () => (
  <Empty
    icon="gift"
    title={`جوائز ${CLUB} غير متاحة بعد`}
    detail={`يظهر هذا القسم عندما تفعّل الإدارة ${CLUB} على الخادم.`}
  />
);

interface TabContentProps {
  tab: ClubTab;
  claims: readonly ClubClaim[];
  prefs: Preferences;
  rewards: Rewards;
}

function TabContent({ tab, claims, prefs, rewards }: TabContentProps) {
  // Already filtered and sorted. A claim in the pending bucket, which includes a stage without a
  // look, is listed on neither tab.
  const rows = clubRows(claims, tab);
  // Cancelled claims have no tab, so they are folded under the delivered one. With no deliveries
  // and two cancellations, that tab shows both its empty note and an accordion counting 2.
  const cancelled = tab === 'delivered' ? clubRows(claims, 'cancelled') : [];
  return (
    <View style={{ gap: 12 }}>
      {rows.map((task, index) => (
        <Stagger key={task.claim_id} group="club-plus-tasks" index={index}>
          <TaskCard task={task} density={prefs.cardDensity} onOpen={() => rewards.open(task)} />
        </Stagger>
      ))}
      {rows.length === 0 && tab === 'waiting' && (
        <Empty
          icon="gift"
          title="لا جوائز بانتظارك الآن"
          detail="عندما تجهّز الإدارة هدية لمسوّقة وتسندها إليك تصلك هنا مع إشعار."
        >
          <Button
            outline
            icon="refresh"
            label="تحديث الجوائز"
            disabled={rewards.isRefreshing}
            onPress={() => void rewards.refresh()}
          />
        </Empty>
      )}
      {rows.length === 0 && tab === 'delivered' && (
        <Empty
          icon="checkc"
          title="لم تسلّم جوائز بعد"
          detail="بعد تأكيد التسليم تبقى الجوائز هنا مع وقت استلامها."
        />
      )}
      {cancelled.length > 0 && (
        <Accordion title={`ألغتها الإدارة (${cancelled.length})`}>
          {cancelled.map((claim) => (
            <Cancelled key={claim.claim_id} claim={claim} />
          ))}
        </Accordion>
      )}
    </View>
  );
}

/**
 * A row for reading only: unlike a TaskCard it takes no press, so a cancelled claim cannot be
 * opened from it. The time shown is the claim's last update.
 */
function Cancelled({ claim }: { claim: ClubClaim }) {
  const { colors, s } = useTheme();
  return (
    <View style={s.row}>
      <Icon name="xc" size={20} color={colors.red} />
      <View style={{ flex: 1 }}>
        <Text style={{ fontWeight: '700' }}>
          {`#${claim.request_no} · `}
          <BoldMixed text={claim.reward_name} />
        </Text>
        <Text style={s.muted}>{`${claim.recipient_name} · ${when(claim.updated_at)}`}</Text>
      </View>
    </View>
  );
}
