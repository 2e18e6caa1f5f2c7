/*
 * Adds the talk around orders that other stories have already placed: follow-ups, open questions,
 * price requests, item changes, handoffs and a staff notice. The captain's own steps call the
 * rules or insert rows directly, while the other side answers through the acts. Orders are looked
 * up by number only when a moment happens, so each order must exist by then. Questions and their
 * answers are separate moments, tied by the order number and kept in sequence by their times.
 */
import { notify } from '../rules/notices';
import { setFollowup } from '../rules/orders/followups';
import { offerHandoff } from '../rules/orders/handoffs';
import { editItems } from '../rules/orders/order-edits';
import type { Acts } from '../steering/acts';
import type { OrderRow } from '../world/rows';
import type { World } from '../world/world';
import type { Calendar, Moment } from './history';
import { captains } from './people';
import { productId } from './products';
import { stableId } from './stable-id';

const iso = (time: number) => new Date(time).toISOString();

/** What is said and agreed about the orders: follow-ups, questions, changes, offers. */
export function deskWork(world: World, act: Acts, { daysAgo, today, ahead }: Calendar): Moment[] {
  // Reads the captain's row anew for each call, so a rule never works with a row from when the
  // list was built.
  const me = () => {
    const captain = world.captains.get(captains.me);
    if (!captain) throw new Error('The captain is missing.');
    return captain;
  };
  // Throws for a missing order, so a changed order number stops the seeding at once instead of
  // quietly dropping part of the story.
  const order = (number: number): Readonly<OrderRow> => {
    const found = world.orders.find((one) => one.order_no === number);
    if (!found) throw new Error(`Order ${number} is missing.`);
    return found;
  };
  // The id holds only the order's number, so there is room for one question per order. It is
  // inserted open and already marked as seen.
  const ask = (number: number, reason: 'price' | 'address', note: string) =>
    world.decisions.insert({
      id: stableId(`decision ${number}`),
      order_id: order(number).id,
      reason,
      note,
      status: 'open',
      seen: true,
      created_at: world.clock.instant(),
    });
  // The old total is copied from the order as the request is made, which keeps the comparison even
  // if the order changes afterwards.
  const askPrice = (number: number, total: number, reason: string) =>
    world.priceRequests.insert({
      id: stableId(`price ${number}`),
      captain_id: captains.me,
      order_id: order(number).id,
      status: 'pending',
      old_total: order(number).total,
      new_total: total,
      reason,
      created_at: world.clock.instant(),
    });

  return [
    {
      at: today(0.41),
      // This call is due later on the same day, at 0.9, while the next one is set relative to
      // `ahead`.
      happens: () => setFollowup(world, order(1027).id, 'call', { due_at: iso(today(0.9)) }),
    },
    {
      at: today(0.43),
      happens: () => setFollowup(world, order(1028).id, 'call', { due_at: iso(ahead(2)) }),
    },
    {
      at: today(0.44),
      // The reminder at 25 comes one step before the delivery window from 26 to 28, so the captain
      // is told before it opens.
      happens: () =>
        setFollowup(world, order(1030).id, 'postpone', {
          reason: 'customer_request',
          note: 'مسافرة حتى الغد',
          shared_note: 'اتفقنا على موعد جديد',
          deliver_from: iso(ahead(26)),
          deliver_to: iso(ahead(28)),
          due_at: iso(ahead(25)),
          confirmed: true,
        }),
    },
    {
      at: today(0.46),
      happens: () =>
        act.change_order({ order: 1016, address: 'دمشق، المزة، أوتوستراد المزة، البناء الأبيض' }),
    },
    {
      at: today(0.47),
      // Comes from the act's side and names products by code; the captain's own edit further down
      // passes derived product ids.
      happens: () =>
        act.change_order({
          order: 1026,
          items: [
            { code: 'K4', qty: 1 },
            { code: 'S1', qty: 1 },
          ],
        }),
    },
    { at: today(0.48), happens: () => askPrice(1028, 130_000, 'الزبونة متفقة على سعر أقل') },
    { at: daysAgo(2, 12), happens: () => askPrice(1006, 160_000, 'خصم على الكمية') },
    {
      at: daysAgo(2, 16),
      // Answers the request made at 12 on the same day, which is why that one is no longer pending
      // while the one for order 1028 still is.
      happens: () =>
        act.answer_price_request({ order: 1006, approve: false, note: 'السعر نهائي لهذا الطلب' }),
    },
    { at: today(0.49), happens: () => ask(1029, 'price', 'الزبونة تريد استبدال اللون بفرق السعر') },
    { at: today(0.3), happens: () => ask(1024, 'address', 'العنوان لا يطابق موقع الخريطة') },
    {
      at: today(0.57),
      // The question about this order is asked at 0.3, well before this answer at 0.57. The one
      // about order 1029 gets no answer here.
      happens: () => act.answer_decision({ order: 1024, answer: 'العنوان الصحيح هو المكتوب، تجاهل الخريطة' }),
    },
    {
      at: today(0.59),
      happens: () => act.write_note({ order: 1026, note: 'الزبونة تنتظر قبل السادسة' }),
    },
    {
      at: today(0.61),
      // Unlike the changes above, this one is made by the captain and carries a reason.
      happens: () =>
        editItems(
          world,
          me(),
          order(1017),
          [
            { product_id: productId('P1'), qty: 1 },
            { product_id: productId('B3'), qty: 1 },
            { product_id: productId('P7'), qty: 2 },
          ],
          'الزبونة طلبت شمعتين إضافيتين',
        ),
    },
    { at: today(0.62), happens: () => act.offer_order({ order: 1061, note: 'أقرب إلى طريقك' }) },
    {
      at: today(0.63),
      // The captain offers this order to the neighbour, the other direction from the act just
      // above.
      happens: () =>
        offerHandoff(world, me(), order(1031), {
          id: stableId('offer 1031'),
          to: captains.neighbour,
          note: 'في طريقك إلى دمّر',
        }),
    },
    {
      at: daysAgo(1, 18),
      happens: () =>
        notify(world, captains.me, {
          kind: 'staff_order',
          level: 'warning',
          title: 'اجتماع الكباتن',
          body: 'غداً صباحاً في مستودع المزة',
        }),
    },
  ];
}
