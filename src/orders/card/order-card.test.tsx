/*
 * Renders the order card with in-memory orders and checks it from the outside, by button names,
 * visible text and the callbacks it fires. `card` is the common entry: it builds an order from the
 * fixture, draws it inside the preferences context and returns the callback mocks with a way to
 * redraw. `menuOf` builds on it to read the labels of the opened menu. The clock is faked for the
 * whole run, so the time is fixed and delays pass when timers are advanced. Mocks are shared
 * between tests and cleared after each one.
 */
import { act, render, screen, userEvent, within } from '@testing-library/react-native';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { testItem, testOrder } from '@/domain/order-fixture';
import { defaults, type Preferences } from '@/domain/preferences';
import type { Order } from '@/domain/records/order';
import { copyText } from '@/platform/clipboard';
import { links } from '@/platform/links';
import { PortalOutlet } from '@/ui/portal/portal-outlet';
import { UiContext } from '@/ui/theme/ui-context';
import type { OrderCardProps } from './card-inputs';
import { OrderCard } from './order-card';

jest.useFakeTimers({ now: new Date('2025-03-02T09:00:00Z') });
// Clearing drops the recorded calls but not answers queued with `mockRejectedValueOnce` or
// `mockResolvedValueOnce`. A test must use up what it queues, or the next one receives it.
afterEach(() => jest.clearAllMocks());

/**
 * Pressing waits on timers between its steps. With the clock faked those waits would never end, so
 * user-event is told to advance the fake timers itself.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
const press = (name: string) => user.press(screen.getByRole('button', { name }));
/**
 * Gives null for a missing button, where `press` throws, so this is the one for checking absence
 * or a disabled state.
 */
const button = (name: string) => screen.queryByRole('button', { name });

/**
 * Draws one card and returns its order and mocks. The second argument mixes card props with
 * `prefs`, which is taken out first because it goes to the context and not to the card.
 */
function card(
  fields: Partial<Order>,
  { prefs, ...inputs }: Partial<OrderCardProps> & { prefs?: Partial<Preferences> } = {},
) {
  const orderWith = (own: Partial<Order>) => testOrder({ customer_address: 'المزة، بناء 4', ...own });
  const order = orderWith(fields);
  // These are spread before `inputs`, so a test can replace one with its own mock. It must then
  // watch its own, because the object returned below still holds the mock made here.
  const calls = { onAction: jest.fn(), onDetail: jest.fn(), onStatus: jest.fn(), onError: jest.fn() };
  const draw = (shown: Order) => (
    <UiContext value={{ prefs: { ...defaults, ...prefs }, motion: false }}>
      <OrderCard
        order={shown}
        currency="ل.س"
        business="Olvessa"
        captain="سامر"
        country=""
        requests={[]}
        changing={false}
        actionsDisabled={false}
        {...calls}
        {...inputs}
      />
      <PortalOutlet />
    </UiContext>
  );
  const { rerender } = render(draw(order));
  // `handOn` redraws the same mounted card, so its state survives unless the card resets it. The
  // next order is built from the fixture again, not from the order before: fields that should stay
  // must be passed again.
  return { order, ...calls, handOn: (next: Partial<Order>) => rerender(draw(orderWith(next))) };
}

/**
 * Returns the labels in the order they are drawn, so comparing them with `toEqual` also catches a
 * moved, extra or missing entry. Either label prop is accepted, whichever the row carries.
 */
async function menuOf(...inputs: Parameters<typeof card>) {
  card(...inputs);
  await press('إجراءات الطلب 101');
  const rows = within(screen.getByTestId('context-menu')).getAllByRole('menuitem');
  return rows.map((row) => row.props['aria-label'] ?? row.props.accessibilityLabel);
}

/**
 * Sets no `status`, so the fixture's own applies unless a case adds one.
 */
const parcel: Partial<Order> = {
  fulfillment_type: 'shipping',
  shipping_stage: 'in_transit',
  waybill_no: 'QD-1',
};

describe('the main button', () => {
  // Each row gives the button's label, the order's fields and the status that a press must ask
  // for. The same status can carry different labels: `in_delivery` leads to `delivered` for both
  // kinds of order, but a parcel's button speaks of its arrival.
  test.each<[string, Partial<Order>, string]>([
    ['ابدأ التوصيل', {}, 'in_delivery'],
    ['إعادة المحاولة', { status: 'no_answer' }, 'in_delivery'],
    ['تم التسليم', { status: 'in_delivery' }, 'delivered'],
    ['استرجاع الطلب', { status: 'cancelled' }, 'assigned'],
    ['سجّل وصول الشحنة', { ...parcel, status: 'in_delivery' }, 'delivered'],
    ['تفاصيل الشحنة', parcel, 'in_delivery'],
    ['استرجاع الطلب', { ...parcel, shipping_stage: 'awaiting_handoff', status: 'cancelled' }, 'assigned'],
  ])('%s', async (label, fields, next) => {
    const { onAction, order } = card(fields);
    await press(label);
    expect(onAction).toHaveBeenCalledWith(order, next);
  });

  test.each<[string, Partial<Order>]>([
    ['the order is finished', { status: 'delivered' }],
    ['a private sale was cancelled', { status: 'cancelled', order_source: 'captain_sale' }],
    ['its products left no warehouse', { status: 'in_delivery', order_source: 'marketer_app' }],
    ['the parcel has arrived for good', { ...parcel, status: 'in_delivery', shipping_stage: 'reassigned' }],
  ])('is missing when %s', (_, fields) => {
    card(fields);
    // The pattern is anchored at the start, so the toggle 'إظهار تفاصيل الشحنة' does not count as
    // the step 'تفاصيل الشحنة'.
    expect(
      screen.queryByRole('button', { name: /^(ابدأ|إعادة|تم التسليم|استرجاع|تفاصيل الشحنة)/ }),
    ).toBeNull();
  });

  test('waits while a change is saved; the status can still be looked at', async () => {
    // The saving state renames the main button, which is why it is pressed by its waiting label.
    // `ActionRow` hands `actionsDisabled` to the step button but not to the status button, so the
    // second press still reports.
    const { onAction, onStatus } = card({}, { changing: true, actionsDisabled: true });
    await press('جارٍ الحفظ…');
    await press('تغيير حالة الطلب');
    expect(onAction).not.toHaveBeenCalled();
    expect(onStatus).toHaveBeenCalled();
  });
});

describe('the ways to the customer', () => {
  // The same function object that `openLink` and `openPlace` call through `links`. `jest.mocked`
  // below changes its type and does not turn it into a mock.
  const { open } = links;

  test('a call and a search for the address; a failure is reported', async () => {
    const { onError } = card({}, { prefs: { cardDensity: 'comfortable' } });
    await press('اتصال');
    expect(open).toHaveBeenCalledWith('tel:0944123456');
    // Queued after the call button was pressed, so the rejection falls to the WhatsApp link, and
    // `openLink` turns it into the message.
    jest.mocked(open).mockRejectedValueOnce(new Error());
    await press('واتساب');
    expect(onError).toHaveBeenCalledWith('تعذّر فتح الرابط');
  });

  test('without a number they are there, but answer no press', async () => {
    // A phone text with no number in it leaves the contacts without a link, and `ActionRow` draws
    // a contact whose link is null as disabled instead of dropping it.
    card({ customer_phone: 'لا يوجد' });
    expect(button('اتصال')).toBeDisabled();
    expect(button('واتساب')).toBeDisabled();
  });

  test('the pin opens the saved place in a map application, else on the web', async () => {
    const { onError } = card({ map_url: '33.5,36.25' });
    // One rejection fails the `geo:` link and lets the web address succeed, so two links are
    // recorded in that order and no error is reported.
    jest.mocked(open).mockRejectedValueOnce(new Error());
    await press('فتح الموقع المحفوظ في الخرائط');
    expect(jest.mocked(open).mock.calls.map(([link]) => link)).toEqual([
      'geo:33.5,36.25?q=33.5,36.25',
      'https://www.google.com/maps/search/?api=1&query=33.5,36.25',
    ]);
    // Now both attempts fail, which is the one case where `openPlace` reports an error.
    jest.mocked(open).mockRejectedValueOnce(new Error()).mockRejectedValueOnce(new Error());
    await press('فتح الموقع المحفوظ في الخرائط');
    expect(onError).toHaveBeenCalledWith('لا يوجد تطبيق خرائط؛ انسخ العنوان بدلاً من ذلك');
  });

  test('holding the address copies more than is shown, and says so for a moment', async () => {
    // The copy finishes after an awaited clipboard call. The asynchronous `act` lets that promise
    // and the redraw settle before anything is checked.
    const hold = () => act(async () => fireGestureHandler(getByGestureTestId('address-hold')));
    // The province given in `ops` goes in front of the copied text, while the card goes on showing
    // the address alone.
    const { onError } = card({}, { ops: { province: 'دمشق', now: Date.now() } });
    await hold();
    expect(copyText).toHaveBeenCalledWith('دمشق، المزة، بناء 4');
    screen.getByText('تم نسخ العنوان');
    // Matches the 1600 ms that `useAddressCopy` keeps its mark. After it the address is back, and
    // the failed copy that follows must leave it there.
    act(() => jest.advanceTimersByTime(1600));
    jest.mocked(copyText).mockResolvedValueOnce(false);
    await hold();
    expect(onError).toHaveBeenCalledWith('تعذّر النسخ');
    screen.getByText('المزة، بناء 4');
  });
});

describe('the menu', () => {
  // Read while the tests are being collected, after the clock was faked at the top, so it is the
  // fixed time.
  const ops = { now: Date.now() };
  // The entries that each case of the table expects. They change nothing on the order, so they
  // remain when `actionsDisabled` is set.
  const reach = ['اتصال', 'واتساب', 'الخريطة', 'نسخ الرقم', 'نسخ العنوان', 'تفاصيل الطلب'];
  const all = {
    ops,
    onOps: jest.fn(),
    onPlan: jest.fn(),
    onHandoff: jest.fn(),
    onEdit: jest.fn(),
    onPayment: jest.fn(),
    onReassign: jest.fn(),
    onRemind: jest.fn(),
  };

  // Which entries appear depends on the order and on the callbacks passed in. The unanswered call
  // has every callback and gets the long list; the bare card has none of the optional ones and
  // ends after the status entry. For the parcel, `shippingReminded` makes the reminder read as a
  // repeated one.
  test.each<[string, Partial<Order>, Partial<OrderCardProps>, string[]]>([
    ['a bare card', {}, {}, [...reach, 'الحالة أو ملاحظة']],
    [
      'an unanswered call',
      { status: 'no_answer', payment_method: 'cash' },
      all,
      [
        ...reach,
        'ذكّرني أتصل',
        'رسالة واتساب للزبون',
        'أجّل لوقت متفق عليه',
        'بحاجة قرار من الإدارة',
        'الحالة أو ملاحظة',
        'إسناد لكابتن آخر',
        'تعديل المنتجات',
        'تغيير طريقة الدفع',
      ],
    ],
    ['while nothing may change', { status: 'no_answer' }, { ...all, actionsDisabled: true }, reach],
    [
      'a parcel that waits for its customer',
      { ...parcel, status: 'in_delivery', shipping_stage: 'arrived' },
      {
        onReassign: jest.fn(),
        onRemind: jest.fn(),
        shippingReminded: true,
        shippingDue: { order_id: 'order-1', state: 'pickup', days: 4 },
        shippingCompany: { name: 'الشهباء', tracking_url_template: 'https://carrier.test/{waybill}' },
      },
      [
        'سجّل استلام الزبون',
        'ذكّر الزبون مجدداً',
        'استبدال المستلم',
        'تتبّع الشحنة',
        'نسخ رقم البوليصة',
        ...reach,
        'الحالة أو ملاحظة',
      ],
    ],
  ])('of %s', async (_, fields, inputs, labels) => {
    expect(await menuOf(fields, inputs)).toEqual(labels);
  });
});

test('a prepayment is confirmed from the card only by the captain who may', async () => {
  const onPayment = jest.fn();
  const awaited: Partial<Order> = { payment_method: 'shamcash_prepaid' };
  const { order } = card(awaited, { onPayment });
  await press('تأكيد الدفع للطلب 101');
  expect(onPayment).toHaveBeenCalledWith('confirm', order);
  // The first card has to go before the second is drawn, or the search for a missing button would
  // still find the first one's.
  screen.unmount();
  card(awaited, { onPayment, actionsDisabled: true });
  screen.getByText('بانتظار الدفع · شام كاش');
  expect(button('تأكيد الدفع للطلب 101')).toBeNull();
});

test('opening the card shows its products and where the money comes from', async () => {
  const order_items = [testItem('زيت', 3)];
  card({ order_items, door_fee: 2_000 }, { prefs: { cardDensity: 'comfortable' } });
  await press('توسيع الطلب');
  screen.getByText('زيت');
  // The door fee is part of the delivery and not added to it: 2,000 of the 5,000 are for the door.
  screen.getByText('منتجات 60,000\u00a0ل.س + توصيل 5,000\u00a0ل.س (منها لباب المنزل 2,000\u00a0ل.س)');
  await press('طي الطلب');
  expect(screen.queryByText('زيت')).toBeNull();
});

test('a card that the list hands on to another order keeps nothing of the first', async () => {
  const { handOn } = card({});
  await press('توسيع الطلب');
  await press('إجراءات الطلب 101');
  expect(screen.getByTestId('context-menu')).toBeVisible();
  // The new `id` makes this another order for the mounted card, so both the open menu and the
  // expanded part must be gone. The button reads 'توسيع الطلب' again only when the card is folded.
  handOn({ id: 'other', order_no: 102 });
  expect(screen.queryByTestId('context-menu')).toBeNull();
  expect(button('توسيع الطلب')).toBeVisible();
});

test('what was opened of a parcel is closed when the views go to the next one', async () => {
  const { handOn } = card(parcel, { prefs: { cardDensity: 'compact' } });
  await press('إظهار تفاصيل الشحنة');
  // The `id` stays the same here and just the stage moves on, so the opened details must stay
  // open. The next call changes the `id`, and then they must close.
  handOn({ ...parcel, shipping_stage: 'arrived' });
  expect(button('إخفاء تفاصيل الشحنة')).toBeVisible();
  handOn({ ...parcel, id: 'other', order_no: 102, shipping_stage: 'arrived' });
  expect(button('إظهار تفاصيل الشحنة')).toBeVisible();
});

test('a dense card without addresses names the province, and marks a note', () => {
  // `as const` keeps the density as its literal type, where a plain object would widen it to
  // string and no longer fit the preferences.
  const prefs = { cardDensity: 'dense', cardAddress: false } as const;
  card({ governorate: 'حلب', note: 'اتصل أولاً' }, { prefs });
  screen.getByText('حلب');
  screen.getByLabelText('ملاحظة الطلب: اتصل أولاً');
});
