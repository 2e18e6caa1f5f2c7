/*
 * Sorts notices into subjects by their kind, and from that decides which icon a notice carries,
 * which filters are offered and whether a notice passes the chosen one. The table of subjects
 * feeds all three, and its keys are also part of the filter type, so a new row there becomes a
 * filter as well. Whether a notice is read is not known here: the caller hands in a test for it.
 */
import { investNoticeKind } from '@/domain/deposits/deposit';
import type { IconName } from '@/domain/looks';
import type { Notification, NotificationKind } from '@/domain/records/captain';

interface Subject {
  key: string;
  label: string;
  icon: IconName;
  kinds: readonly NotificationKind[];
}

/**
 * Its `kinds` stays empty because `investNoticeKind` recognises deposit kinds. It stands outside
 * the table so that `subjectOf` can fall back on it by name.
 */
const deposits = {
  key: 'deposits',
  label: 'إيداعات',
  icon: 'walletin',
  kinds: [],
} as const satisfies Subject;

/** What notices are about. */
const subjects = [
  {
    key: 'orders',
    label: 'الطلبات',
    icon: 'box',
    kinds: ['new_order', 'order_assigned', 'order_edit', 'order_removed', 'staff_order'],
  },
  { key: 'status', label: 'الحالات', icon: 'truck', kinds: ['status'] },
  { key: 'notes', label: 'الملاحظات', icon: 'note', kinds: ['admin_note', 'captain_note'] },
  { key: 'payments', label: 'الدفعات', icon: 'cash', kinds: ['payment'] },
  { key: 'prices', label: 'الأسعار', icon: 'tag', kinds: ['price_request', 'price_decision'] },
  { key: 'peers', label: 'بين الكباتن', icon: 'box', kinds: ['peer_transfer', 'peer_stock_request'] },
  { key: 'transfers', label: 'مناقلات', icon: 'truck', kinds: ['stock_transfer'] },
  {
    key: 'invoices',
    label: 'فواتير',
    icon: 'receipt',
    kinds: ['invoice_added', 'invoice_approved', 'invoice_rejected'],
  },
  deposits,
] as const satisfies readonly Subject[];

/** Nothing for a kind that is not known yet: it is listed with all the others only. */
const subjectOf = (kind: NotificationKind) =>
  subjects.find(({ kinds }: Subject) => kinds.includes(kind)) ??
  (investNoticeKind(kind) ? deposits : undefined);

export const noticeIcon = (kind: NotificationKind): IconName => subjectOf(kind)?.icon ?? 'bell';

export type NotificationFilter = 'all' | 'unread' | 'read' | (typeof subjects)[number]['key'];

interface FilterChoice {
  key: NotificationFilter;
  label: string;
}

/**
 * The order here is the order of the choices; the three that are not subjects come first.
 */
const filters: readonly FilterChoice[] = [
  { key: 'all', label: 'الكل' },
  { key: 'unread', label: 'غير المقروء' },
  { key: 'read', label: 'المقروء' },
  ...subjects,
];

/**
 * The names must equal the keys of the two subjects, since `offeredFilters` looks them up with
 * `offered[key]`.
 */
interface Offered {
  peers: boolean;
  deposits: boolean;
}

/** The filters worth showing: not every captain deals with colleagues, or with deposits. */
export const offeredFilters = (offered: Offered): readonly FilterChoice[] =>
  filters.filter(({ key }) => (key !== 'peers' && key !== 'deposits') || offered[key]);

export function passes(
  filter: NotificationFilter,
  notice: Notification,
  isUnread: (notice: Notification) => boolean,
): boolean {
  if (filter === 'all') return true;
  // One comparison serves both filters: for 'read' the right side is false, so an unread notice
  // gives true === false and is left out.
  if (filter === 'unread' || filter === 'read') return isUnread(notice) === (filter === 'unread');
  // A kind without a subject gives undefined here, which equals no filter.
  return subjectOf(notice.kind)?.key === filter;
}
