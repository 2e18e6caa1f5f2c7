/*
 * Lists the captain's notices under a strip of filters, opens one at a time and reports the unread
 * ones as read. The notices themselves come from the snapshot, and the panel never alters them:
 * `onRead` asks for the change, and the next `data` brings it. Local state holds the filter, the
 * open card, the one kept in the list, how many are shown and the outcome of the last request.
 * Marking notices and enabling the device both run through `attempt`, which turns a failure into a
 * line of text near the button concerned.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { messageOf } from '@/core/message-of';
import { investNoticeKind } from '@/domain/deposits/deposit';
import type { Notification } from '@/domain/records/captain';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import { Button } from '@/ui/controls/button';
import { Empty } from '@/ui/controls/empty';
import { Stagger } from '@/ui/lists/stagger';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { FilterStrip } from './filter-strip';
import { NoticeCard } from './notice-card';
import { type NotificationFilter, offeredFilters, passes } from './notice-filters';
import { linksOf, type NoticeRoads } from './notice-links';
import { notificationUnread } from './notification-unread';

/**
 * How many notices show at first, and how many each press on the button for older ones adds.
 */
const STEP = 24;

interface NotificationsPanelProps extends NoticeRoads {
  data: Pick<CaptainSnapshot, 'notifications' | 'captain' | 'peerAvailable'>;
  readonly: boolean;
  busy: boolean;
  /** Ends when the notices show as read. */
  onRead: (ids: string[]) => Promise<unknown>;
  /** Lets this device receive notifications; fails with the reason. */
  onEnable: () => Promise<unknown>;
}

interface Failure {
  /** Of marking notices as read, or of letting them come to this device. */
  what: 'notices' | 'device';
  text: string;
}

/** What the administration and the server tell the captain. */
export function NotificationsPanel(props: NotificationsPanelProps) {
  const { data, readonly, busy, onRead, onEnable } = props;
  const { colors, s } = useTheme();
  const [filter, setFilter] = useState<NotificationFilter>('all');
  // An empty string means that no card is open.
  const [openId, setOpenId] = useState('');
  /** Listed until it closes, though it is read by now: it could not be read otherwise. */
  const [keptId, setKeptId] = useState('');
  const [limit, setLimit] = useState(STEP);
  // One failure for both kinds of work: starting either clears what the other has left.
  const [error, setError] = useState<Failure | null>(null);
  const [success, setSuccess] = useState('');

  const { notifications, captain, peerAvailable } = data;
  const isUnread = (notice: Notification) => notificationUnread(notice, captain.email);
  // Taken from all notices and not from the listed ones, so the count and the button for marking
  // all ignore the filter.
  const unread = notifications.filter(isUnread).map(({ id }) => id);
  // The kept notice is let through whatever the filter says. Under 'unread', a notice that was
  // just opened would otherwise vanish as soon as it is marked.
  const listed = notifications.filter((notice) => notice.id === keptId || passes(filter, notice, isUnread));
  const isHeld = readonly || busy;

  // Ends with true or false instead of rejecting, so callers need no catch of their own; `mark`
  // can ignore the result and `enable` reads it.
  const attempt = async (what: Failure['what'], work: () => Promise<unknown>) => {
    setError(null);
    try {
      await work();
      return true;
    } catch (failure) {
      setError({ what, text: messageOf(failure) });
      return false;
    }
  };
  // Gives each alert line only the failure that belongs to it, and an empty text otherwise.
  const errorOf = (what: Failure['what']) => (error?.what === what ? error.text : '');
  const mark = (ids: string[]) => {
    // Silent while held: a notice can still be opened without a connection, and it simply stays
    // unread.
    if (!isHeld && ids.length > 0) void attempt('notices', () => onRead(ids));
  };
  const enable = async () => {
    // Cleared first, so that an earlier success does not stand beside a new failure.
    setSuccess('');
    if (await attempt('device', onEnable)) setSuccess('الإشعارات مفعّلة على هذا الجهاز');
  };

  // Pressing the open card closes it; pressing another moves both the open and the kept place
  // there, so the one before may leave the list.
  const press = (notice: Notification) => {
    const next = notice.id === openId ? '' : notice.id;
    setOpenId(next);
    setKeptId(next);
    // Only on opening, and only if unread: closing a card or opening a read one sends nothing.
    if (next !== '' && isUnread(notice)) mark([notice.id]);
  };

  return (
    <>
      <View style={[s.row, { flexWrap: 'wrap', minHeight: 44, justifyContent: 'space-between' }]}>
        <Text aria-live="polite" style={{ fontWeight: '700' }}>
          {unread.length > 0 ? `${unread.length} غير مقروء` : 'كل الإشعارات مقروءة'}
        </Text>
        {unread.length > 0 && (
          <Button
            outline
            icon="check"
            label="تعليم الكل كمقروء"
            disabled={isHeld}
            onPress={() => mark(unread)}
          />
        )}
      </View>
      <FilterStrip
        filters={offeredFilters({
          peers: peerAvailable,
          deposits:
            props.onInvestDeposits !== undefined || notifications.some(({ kind }) => investNoticeKind(kind)),
        })}
        value={filter}
        onChange={(next) => {
          setFilter(next);
          // The new filter applies strictly from here on. `openId` is left alone, so the open card
          // is still open if the new filter lists it.
          setKeptId('');
          // Each filter starts again from the newest page of its own list.
          setLimit(STEP);
        }}
      />
      <AlertLine text={errorOf('notices')} />
      {listed.slice(0, limit).map((notice, index) => (
        <Stagger key={notice.id} group="notifications" index={index}>
          <NoticeCard
            notice={notice}
            isUnread={isUnread(notice)}
            isOpen={notice.id === openId}
            onPress={() => press(notice)}
            links={linksOf(notice, props)}
          />
        </Stagger>
      ))}
      {listed.length === 0 && (
        <Empty
          icon="bell"
          title={filter === 'unread' ? 'ما في إشعارات غير مقروءة' : 'لا توجد إشعارات في هذا التصنيف'}
        />
      )}
      {listed.length > limit && (
        <Button outline label="عرض الإشعارات الأقدم" onPress={() => setLimit(limit + STEP)} />
      )}
      {/* The list lies between this button and the top: a reason up there would not be seen. */}
      <AlertLine text={errorOf('device')} />
      <Button outline icon="bell" label="تفعيل الجهاز" disabled={isHeld} onPress={() => void enable()} />
      <View aria-live="polite">
        {success !== '' && <Text style={{ textAlign: 'center', color: colors.green }}>{success}</Text>}
      </View>
    </>
  );
}
