/*
 * Shows the order details page along with its stepper and history. The page appears plain, with
 * several things waiting on an answer, and read-only. A helper wraps an order and some known
 * snapshot fields into the full page, with callbacks that do nothing, so the exhibits differ only
 * in their data.
 */
import type { Order } from '@/domain/records/order';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import { testSnapshot } from '@/domain/snapshot-fixture';
import { HistorySection } from '@/orders/details/history-section';
import { OrderDetails } from '@/orders/details/order-details';
import { OrderStepper } from '@/orders/details/order-stepper';
import type { Exhibit } from '../exhibit';
import { cancelled, finished, followedUp, fresh, held, inHours, prepaid, wordy } from '../sample-orders';

const ignore = () => undefined;

const settings = { currency: 'ل.س', captain_can_edit_price: 'true' };

/**
 * Known fields are spread after the settings, so passing settings in them would replace the whole
 * object, currency included, and not merge with it.
 */
const details = (order: Order, known: Partial<CaptainSnapshot> = {}, readonly = false) => (
  <OrderDetails
    order={order}
    snapshot={testSnapshot({ settings, ...known })}
    readonly={readonly}
    onStatus={ignore}
    onPrice={ignore}
    onEdit={ignore}
    onHandoff={ignore}
    onWithdrawHandoff={ignore}
    onWithdrawEdit={ignore}
    onHold={ignore}
    onPayment={ignore}
    onError={ignore}
  />
);

/**
 * A refused request to lower the price from 185,000 to 160,000, with the reason and the reply, so
 * the page can show both sides.
 */
const price = {
  id: 'price',
  order_id: held.order.id,
  status: 'rejected',
  old_total: 185_000,
  new_total: 160_000,
  reason: 'اتفق الزبون مع المسوّقة على سعر أقل',
  admin_note: 'السعر الحالي صحيح',
  created_at: inHours(-3),
} as const;

/**
 * Fills the snapshot with everything that can be pending on the held order at once: its hold, an
 * offered handoff and an item edit, beside the refused price. All of them carry that order's id.
 * If the sample has no hold, the field stays undefined and no list with an empty entry is made.
 */
const waiting: Partial<CaptainSnapshot> = {
  prices: [price],
  holds: held.hold && [held.hold],
  workbench: {
    incoming: [],
    outgoing: [
      { id: 'offer', order_id: held.order.id, status: 'pending', to: 'ماهر العبد الله', note: 'أقرب إليك' },
    ],
    edits: [
      {
        id: 'edit',
        order_id: held.order.id,
        items: [
          { name: 'كريم ترطيب اللافندر', qty: 2 },
          { name: 'صابون الغار', qty: 1 },
        ],
      },
    ],
  },
};

const event = {
  id: 'event',
  status: 'in_delivery',
  created_at: inHours(-1),
  note: 'المزة، بعد العصر',
} as const;
/**
 * Has no events key, which is a different case from an empty list: the first means nothing has
 * been loaded, the second that there is nothing to show.
 */
const history = { isOpen: true, shown: 50, error: '' };

export const exhibits: Exhibit[] = [
  { name: 'order-details', draw: () => details(prepaid.order) },
  { name: 'order-details-waiting', draw: () => details(held.order, waiting) },
  { name: 'order-details-readonly', draw: () => details(wordy.order, {}, true) },
  {
    name: 'order-stepper',
    // One stepper for each stage an order can be sampled in: fresh, followed up, finished and
    // cancelled.
    draw: () =>
      [fresh, followedUp, finished, cancelled].map(({ order }) => (
        <OrderStepper key={order.id} order={order} />
      )),
  },
  {
    name: 'order-history',
    // Four cases in order: three events with shown at 2, so one lies beyond the limit; no events
    // loaded; an empty list; and an error. The copied events need their own ids to remain
    // distinct, and one has a null note.
    draw: () => (
      <>
        <HistorySection
          history={{
            ...history,
            shown: 2,
            events: [
              event,
              { ...event, id: 'other', status: 'no_answer', note: null },
              { ...event, id: 'old' },
            ],
          }}
          onOlder={ignore}
        />
        <HistorySection history={history} onOlder={ignore} />
        <HistorySection history={{ ...history, events: [] }} onOlder={ignore} />
        <HistorySection history={{ ...history, error: 'تعذّر الاتصال بالخادم' }} onOlder={ignore} />
      </>
    ),
  },
];
