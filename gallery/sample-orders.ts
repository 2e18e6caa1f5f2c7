/*
 * Builds the orders from which cards are drawn in their many states. `order` fills in an ordinary
 * order and each sample overrides just what its state needs; `parcel` adds a layer on top for
 * shipped orders. Inputs that are not part of the order, such as holds, follow-ups and handlers,
 * sit beside it in the sample. Times are offsets from a single moment read at load, so a late
 * order is late on whatever day it is drawn.
 */
import type { Order, OrderItem } from '@/domain/records/order';
import type { OrderCardProps } from '@/orders/card/card-inputs';

/** What a sample says about itself; the rest of a card's inputs is the same for all. */
export type Sample = Pick<OrderCardProps, 'order'> & Partial<OrderCardProps>;

/**
 * Read once, so that all offsets, and the `now` handed to the follow-up samples, share one moment.
 */
const now = Date.now();
const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
/**
 * Takes an offset in milliseconds, negative for the past: loaded at 12:00 UTC, at(-90 * MINUTE)
 * gives 10:30 UTC as an ISO string.
 */
const at = (ms: number) => new Date(now + ms).toISOString();
export const inHours = (hours: number) => at(hours * 60 * MINUTE);

/**
 * The name serves as both id and product_id, so two items of one name within an order would share
 * an id.
 */
const item = (name: string, qty: number, unit_price: number): OrderItem => ({
  id: name,
  product_id: name,
  qty,
  unit_price,
  list_price: unit_price,
  products: { name },
});

/**
 * The default sums agree: 2 × 45,000 + 80,000 = 170,000 for the items, and 15,000 for delivery
 * makes 185,000. `fields` is spread last and nothing is recalculated, so an override of one amount
 * leaves the others as they are.
 */
const order = (order_no: number, fields: Partial<Order>): Order => ({
  id: `order-${order_no}`,
  order_no,
  captain_id: 'captain',
  status: 'assigned',
  created_at: at(-90 * MINUTE),
  status_at: at(-40 * MINUTE),
  customer_name: 'سلمى الخطيب',
  customer_phone: '0944123456',
  customer_address: 'المزة، فيلات غربية، خلف مشفى الرازي، بناء 12',
  governorate: 'دمشق',
  total: 185_000,
  items_total: 170_000,
  delivery_fee: 15_000,
  payment_method: 'cash',
  content_revision: 1,
  order_items: [item('كريم ترطيب اللافندر', 2, 45_000), item('زيت الأركان', 1, 80_000)],
  ...fields,
});

/**
 * `as const` keeps 'open' a literal type instead of widening it to string when it is spread into a
 * follow-up.
 */
const followup = { order_id: 'order', status: 'open', version: 1 } as const;

export const fresh: Sample = {
  order: order(1016, { note: 'الرجاء الاتصال قبل الوصول بربع ساعة، المصعد معطّل', map_url: 'geo:33.5,36.2' }),
};

/**
 * The promised time is 50 minutes ahead, so this order is still on schedule.
 */
export const onTheWay: Sample = {
  order: order(1017, {
    status: 'in_delivery',
    customer_name: 'رنا العلي',
    captain_note: 'المزة، بعد العصر',
    captain_eta: at(50 * MINUTE),
  }),
  onPlan: () => undefined,
};

/**
 * The promised time passed 42 minutes before loading, which is what sets this sample apart from
 * `onTheWay`.
 */
export const late: Sample = {
  order: order(1018, {
    status: 'in_delivery',
    customer_name: 'هبة درويش',
    payment_method: 'shamcash_cod',
    captain_note: 'قبل الدوام',
    captain_eta: at(-42 * MINUTE),
  }),
  onPlan: () => undefined,
};

export const prepaid: Sample = {
  order: order(1019, {
    customer_name: 'لين قباني',
    payment_method: 'shamcash_prepaid',
    delivery_mode: 'door',
    door_fee: 5_000,
  }),
  onPayment: () => undefined,
};

export const walletPaid: Sample = {
  order: order(1020, {
    status: 'in_delivery',
    customer_name: 'نور حمدان',
    order_source: 'personal_wallet',
    fulfillment_warehouse_id: 'warehouse',
  }),
};

/**
 * The hold repeats the order's id and number, so both must change together. Each of the three
 * lines is 2 short of 2 needed with nothing incoming, and the hold expects its goods in two days.
 */
export const held: Sample = {
  order: order(1021, { customer_name: 'مها الشامي' }),
  hold: {
    order_id: 'order-1021',
    order_no: 1021,
    eta: at(2 * DAY),
    lines: ['كريم ترطيب اللافندر', 'زيت الأركان', 'صابون الغار'].map((name) => ({
      product_id: name,
      name,
      state: 'out',
      short: 2,
      needed: 2,
      incoming: 0,
      eta_basis: 'transit',
      transfer: null,
    })),
  },
  onHold: () => undefined,
};

/**
 * Carries three matters at once: a call that fell due 25 minutes before `now`, a revision that
 * lowers the total from 185,000 to 160,000, and an answered decision not yet seen.
 */
export const followedUp: Sample = {
  order: order(1022, { status: 'no_answer', customer_name: 'ديمة الحسن' }),
  ops: {
    now,
    call: { ...followup, id: 'call', kind: 'call', due_at: at(-25 * MINUTE) },
    revision: {
      order_id: 'order',
      revision: 3,
      changes: [{ field: 'total', before: 185_000, after: 160_000 }],
    },
    decision: {
      id: 'decision',
      order_id: 'order',
      reason: 'price',
      note: '',
      status: 'answered',
      seen: false,
      created_at: at(-DAY),
    },
  },
  onOps: () => undefined,
};

/**
 * The delivery window opens one day ahead and lasts 180 minutes; the follow-up falls due at the
 * moment it opens.
 */
export const postponed: Sample = {
  order: order(1023, { status: 'other', customer_name: 'سوسن' }),
  ops: {
    now,
    postpone: {
      ...followup,
      id: 'postpone',
      kind: 'postpone',
      due_at: at(DAY),
      deliver_from: at(DAY),
      deliver_to: at(DAY + 180 * MINUTE),
      confirmed: true,
    },
  },
  onOps: () => undefined,
};

/**
 * Overrides the two flags that SampleCard otherwise sets to false.
 */
export const changing: Sample = {
  order: order(1024, { customer_name: 'فرح الأتاسي' }),
  changing: true,
  actionsDisabled: true,
};

export const finished: Sample = {
  order: order(1025, { status: 'delivered', customer_name: 'آلاء', created_at: at(-3 * DAY) }),
};

/**
 * Phone and address are emptied, since leaving them out would bring back the defaults from
 * `order`.
 */
export const cancelled: Sample = {
  order: order(1026, { status: 'cancelled', customer_name: 'ربا', customer_phone: '', customer_address: '' }),
};

/**
 * Long name, address and notes with an eight-digit total, to show how the card's layout copes; the
 * promised time is also 150 minutes past.
 */
export const wordy: Sample = {
  order: order(1027, {
    status: 'in_delivery',
    customer_name: 'الدكتورة عبير عبد الرحمن الأيوبي السرميني (عيادة الأسنان)',
    customer_address:
      'ريف دمشق، جرمانا، حي الروضة، الشارع العام مقابل صيدلية الشفاء، دخلة مخبز الأمل، البناء الثالث على اليمين، الطابق الرابع',
    note: 'لا تقرع الجرس بعد التاسعة ليلاً. إن لم تجد أحداً اترك الطلب عند الجار في الطابق الثالث واتصل بي لأحوّل المبلغ',
    total: 12_485_000,
    captain_note: 'بعد الانتهاء من جولة جرمانا كاملة والعودة إلى المستودع',
    captain_eta: at(-150 * MINUTE),
  }),
  onPlan: () => undefined,
};

const carrier = {
  name: 'الشهباء للشحن',
  tracking_url_template: 'https://carrier.test/{waybill}',
};

/**
 * The total includes the collection fee: 170,000 + 15,000 + 3,000 = 188,000. `fields` comes after
 * these values, so a sample can replace any of them, even the waybill number.
 */
const parcel = (order_no: number, fields: Partial<Order>): Sample => ({
  order: order(order_no, {
    fulfillment_type: 'shipping',
    customer_address: 'حلب، الفرقان، شارع الأكرمية',
    collection_fee: 3_000,
    total: 188_000,
    waybill_no: 'QD-2025-0098114',
    ...fields,
  }),
  shippingCompany: carrier,
});

/**
 * One parcel for each of five shipping stages. The first is not yet with a carrier: its waybill
 * number is null, and the company is set to null after the spread, which would otherwise bring in
 * `carrier`.
 */
export const parcels: Sample[] = [
  {
    ...parcel(1030, {
      shipping_stage: 'awaiting_confirmation',
      shipping_contact: 'no_answer',
      waybill_no: null,
    }),
    shippingCompany: null,
  },
  parcel(1031, { shipping_stage: 'in_transit', status: 'in_delivery', customer_name: 'جودي' }),
  {
    ...parcel(1032, { shipping_stage: 'arrived', status: 'in_delivery', receipt_update_pending: true }),
    shippingDue: { order_id: 'order-1032', state: 'pickup', days: 4 },
    shippingReminded: true,
    shippingMatch: true,
    onReassign: () => undefined,
    onRemind: () => undefined,
  },
  parcel(1033, {
    shipping_stage: 'return_started',
    status: 'in_delivery',
    payment_method: 'shamcash_prepaid',
  }),
  parcel(1034, { shipping_stage: 'delivered_by_carrier', status: 'delivered' }),
];

/**
 * The parcels are not in this list; whoever wants them takes `parcels` separately.
 */
export const samples: Sample[] = [
  fresh,
  onTheWay,
  late,
  prepaid,
  walletPaid,
  held,
  followedUp,
  postponed,
  changing,
  finished,
  cancelled,
  wordy,
];
