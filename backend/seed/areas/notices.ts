/*
 * Gives the captain a handful of notices spread over the last days and today. Each is sent through
 * the ordinary notify rule when its moment comes, and several are timed just after the event they
 * tell of, such as the cancelling of order 985 at 0.26 and its notice at 0.27.
 */
import { notify } from '../../rules/notices';
import type { Acts } from '../../steering/acts';
import type { World } from '../../world/world';
import type { Calendar, Moment } from '../history';
import { captains } from '../people';
import { stableId } from '../stable-id';

/**
 * Taken from the signature of notify, so a change to what it accepts shows up here as a type
 * error.
 */
type Notice = Parameters<typeof notify>[2];

/** What the administration announces, and what no other story of the day brings a notice of. */
export function noticesDay(world: World, _act: Acts, { daysAgo, today }: Calendar): Moment[] {
  const tell = (
    at: number,
    kind: Notice['kind'],
    title: string,
    body: string,
    more: Partial<Notice> = {},
  ) => ({
    at,
    // The extra fields come last and can therefore override the kind, title or body.
    happens: () => notify(world, captains.me, { kind, title, body, ...more }),
  });
  // Builds the id from the same key that the account history uses when it places orders; another
  // key would link to no such order.
  const about = (order: number) => ({ order_id: stableId(`order ${order}`) });

  return [
    tell(daysAgo(5, 10), 'order_removed', 'سُحب طلب من عهدتك', 'الطلب #938 صار مع كابتن أقرب إليه', {
      level: 'warn',
    }),
    tell(daysAgo(2, 10), 'new_order', 'طلب جديد في مناطقك', 'الطلب #1029 · رغد بركات', about(1029)),
    tell(today(0.21), 'invoice_added', 'وصلت فاتورتك إلى الإدارة', 'تظهر الكميات في مخزونك بعد اعتمادها', {
      inventory_invoice_id: stableId('invoice 4'),
    }),
    tell(today(0.27), 'status', 'أُلغي طلب كان معك', 'الطلب #985 · لم تفتح الباب', {
      level: 'warning',
      ...about(985),
    }),
    tell(today(0.5), 'price_request', 'طلبك لتعديل السعر عند الإدارة', 'الطلب #1028', about(1028)),
    tell(today(0.52), 'captain_note', 'قرأت المسوّقة ملاحظتك', 'الطلب #1029 · ستردّ عليها اليوم', {
      level: 'success',
      ...about(1029),
    }),
    tell(
      today(0.7),
      'custody_reminder',
      'سلّم ما معك من نقد قبل نهاية الدوام',
      'تجاوزت عهدتك ما يُسمح بحمله في يوم واحد. سلّم المبلغ في مستودع المزة أو حوّله إلى كابتن في طريقه إلى الإدارة، واحتفظ بإيصال التسليم حتى يظهر في كشفك.',
      { level: 'danger' },
    ),
  ];
}
