/*
 * Shows the notifications panel filled, read-only and empty. A small builder fills in a complete
 * notification and lets each sample override what it is about; the list then goes through a test
 * snapshot into the panel. The handlers do nothing, so pressing a notification does not mark it as
 * read.
 */
import type { Notification } from '@/domain/records/captain';
import { testSnapshot } from '@/domain/snapshot-fixture';
import { NotificationsPanel } from '@/settings/notifications/notifications-panel';
import type { Exhibit } from '../exhibit';
import { inHours } from '../sample-orders';

const ignore = () => undefined;

/**
 * Overrides are spread last, so they replace the defaults, and an empty string counts as an
 * override: the success sample really has no body. The default is an unread order notice from two
 * hours ago.
 */
const notice = (id: string, fields: Partial<Notification>): Notification => ({
  id,
  kind: 'order_assigned',
  title: 'طلب جديد بعهدتك',
  body: 'الطلب #1016 · رنا العلي',
  created_at: inHours(-2),
  read_by: [],
  ...fields,
});

/**
 * Order matters, as the read-only exhibit takes the first two entries, danger and warning. The
 * danger entry also carries the longest title and body, to show wrapping.
 */
const notices = [
  notice('danger', {
    kind: 'a_new_kind',
    level: 'danger',
    title: 'سلّم ما معك من نقد في مستودع المزة قبل نهاية الدوام، واحتفظ بإيصال التسليم حتى يظهر في كشفك',
    body: 'تجاوزت عهدتك ما يُسمح بحمله في يوم واحد. حوّل المبلغ إلى كابتن في طريقه إلى الإدارة إن لم تمرّ بها اليوم.',
  }),
  notice('warning', { kind: 'status', level: 'warning', title: 'أُلغي طلب كان معك' }),
  notice('success', { kind: 'payment', level: 'success', title: 'سُجّل تسديدك', body: '' }),
  notice('plain', { order_id: 'order' }),
  notice('read', {
    kind: 'invest_deposit_new',
    title: 'إيداع محفظة بانتظارك',
    read_by: ['salma@example.com'],
  }),
];

/**
 * The read and enable handlers are async because the panel's callbacks are given promises here,
 * which resolve at once.
 */
const panel = (notifications: Notification[], readonly = false) => (
  <NotificationsPanel
    data={testSnapshot({ notifications })}
    readonly={readonly}
    busy={false}
    onRead={async () => undefined}
    onEnable={async () => undefined}
    onOrder={ignore}
  />
);

export const exhibits: Exhibit[] = [
  { name: 'notifications', draw: () => panel(notices) },
  { name: 'notifications-readonly', draw: () => panel(notices.slice(0, 2), true) },
  { name: 'notifications-empty', draw: () => panel([]) },
];
