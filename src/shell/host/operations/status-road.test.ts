/*
 * Drives changes of an order's status, plan, payment and products through testHost. The outcome is
 * read from the host state, from the orders in host.lists() and from the calls that the mocked api
 * received. A delivery takes two steps, changeStatus and then completeConfirmation, while a status
 * without a question runs at once and needs settled() before its outcome can be read. publish and
 * learn bring in a day that moved while a question or a request was open. A NetworkError leaves it
 * unknown whether the server did the work, until learn tells.
 */
import { renderHook } from '@testing-library/react-native';
import { ConflictError, NetworkError } from '@/core/backend/errors';
import { testOrder } from '@/domain/order-fixture';
import { defaults } from '@/domain/preferences';
import type { Order, OrderStatus } from '@/domain/records/order';
import { testSnapshot } from '@/domain/snapshot-fixture';
import { settled, testHost } from '@/shell/host/host.fixture';
import { useSheetContents } from '@/ui/sheet/sheet-contents';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The old note is there so that a test can tell a kept note from a cleared one.
 */
const inDelivery = testOrder({ status: 'in_delivery', captain_note: 'قديمة' });
const noPlan = { prefs: { ...defaults, askPlan: false } };
const withOrder = (order: Order) => ({ snapshot: testSnapshot({ orders: [order] }) });

describe('what comes before a status change', () => {
  const parcel = testOrder({ fulfillment_type: 'shipping', shipping_stage: 'awaiting_handoff' });
  const prepaid = testOrder({ status: 'in_delivery', payment_method: 'shamcash_prepaid' });
  const marketers = testOrder({ order_source: 'marketer_app' });
  const privateSale = testOrder({ order_source: 'captain_sale', status: 'cancelled' });

  // Each row stops at another branch of detourOf or questionOf. The note ' ' counts as no reason
  // because changeStatus trims it first, and the padded notes must come out trimmed in the plan
  // sheet and in the question.
  test.each<[string, Order, OrderStatus, string, object]>([
    ['a parcel goes the way of carriers', parcel, 'delivered', '', { sheet: { kind: 'shipping' } }],
    [
      'a cancellation needs a reason',
      inDelivery,
      'cancelled',
      ' ',
      { sheet: { kind: 'status', initial: 'cancelled' } },
    ],
    ['a prepayment comes first', prepaid, 'delivered', '', { sheet: { kind: 'payment', forDelivery: true } }],
    [
      'a start asks for the plan, with the note typed so far',
      testOrder(),
      'in_delivery',
      ' بعد العصر ',
      { sheet: { kind: 'plan', start: true, order: { captain_note: 'بعد العصر' } } },
    ],
    [
      'a delivery needs the source of its products',
      marketers,
      'delivered',
      '',
      { sheet: null, toast: { text: 'ابدأ التوصيل أولًا لتحديد مصدر المنتجات.', error: true } },
    ],
    [
      'a private sale is not reopened',
      privateSale,
      'assigned',
      '',
      { sheet: null, toast: { text: 'إعادة فتح هذا الطلب تحتاج مراجعة الإدارة.', error: true } },
    ],
    [
      'a cancellation is confirmed with its reason',
      inDelivery,
      'cancelled',
      ' سافر ',
      { confirmation: { message: 'هل تريد إلغاء هذا الطلب؟ السبب: «سافر»', danger: true } },
    ],
  ])('%s', (_, order, status, note, expected) => {
    const { host, api, changeStatus } = testHost(withOrder(order));
    changeStatus(order, status, note);
    expect(host.get()).toMatchObject(expected);
    // A detour ends the change, and a question holds it until completeConfirmation, so in none of
    // these rows may a request have gone out.
    expect(api.status).not.toHaveBeenCalled();
    expect(api.deliver).not.toHaveBeenCalled();
  });
});

test('a confirmed delivery shows its receipt and keeps the note', async () => {
  const { host, api, changeStatus, completeConfirmation } = testHost(withOrder(inDelivery));
  changeStatus(inDelivery, 'delivered');
  // The promise is not awaited yet, so that the state in the middle of the request can be looked
  // at.
  const committed = completeConfirmation();
  expect(host.get()).toMatchObject({ confirmBusy: true, changingId: inDelivery.id });
  // While the confirmation is busy, closing it has no effect; otherwise the captain could lose the
  // question before its answer is known.
  host.actions.closeConfirmation();
  expect(host.get().confirmation).not.toBeNull();
  await committed;

  // The revision is null because this snapshot has no operations, and the note is empty because
  // none was typed.
  expect(api.deliver).toHaveBeenCalledWith(inDelivery.id, null, '');
  // An empty note on a delivery falls back to the note that the held order had.
  expect(host.lists().allOrders).toMatchObject([{ status: 'delivered', captain_note: 'قديمة' }]);
  expect(host.get()).toMatchObject({
    confirmation: null,
    confirmBusy: false,
    changingId: null,
    toast: { text: 'تم التسليم', error: false },
    sheet: { kind: 'receipt', order: { status: 'delivered' } },
  });
});

test('a receipt tells when this delivery was, not an earlier one that was undone', async () => {
  // The held order still carries the time of the earlier delivery. As it equals the time on the
  // order that was passed in, the receipt must take the clock instead.
  const undone = { ...inDelivery, delivered_at: '2025-03-01T09:00:00Z' };
  const { host, changeStatus, completeConfirmation } = testHost(withOrder(undone));
  changeStatus(undone, 'delivered');
  await completeConfirmation();
  // Fake timers hold the time still, so this reading and the one in the receipt agree to the
  // millisecond.
  expect(host.get().sheet).toMatchObject({ order: { delivered_at: new Date().toISOString() } });
});

test('a question that comes late leaves the open one under the finger', () => {
  const { host, changeStatus, confirm } = testHost(withOrder(inDelivery));
  changeStatus(inDelivery, 'delivered');
  // The second question is dropped rather than queued or swapped in: a tap meant for the delivery
  // must not confirm something else.
  confirm({ title: 'تحديث الواجهات جاهز', message: '', work: async () => undefined });
  expect(host.get().confirmation?.title).toBe('تأكيد التسليم');
});

test('an order that changed since the question is not delivered', async () => {
  const { host, api, publish, changeStatus, completeConfirmation } = testHost(withOrder(inDelivery));
  changeStatus(inDelivery, 'delivered');
  // The total alone differs, and that is enough: the captain agreed to a delivery with another
  // amount.
  publish(withOrder({ ...inDelivery, total: 70_000 }));
  await completeConfirmation();
  expect(api.deliver).not.toHaveBeenCalled();
  expect(host.get()).toMatchObject({
    confirmation: null,
    toast: { text: 'تغيّرت بيانات الطلب. افتحه مجددًا وراجع المبلغ والحالة.', error: true },
  });
});

test('a delivery refused for unseen changes shows them; another failure leaves the question open', async () => {
  // With operations in the snapshot, send passes the order's content_revision to the server
  // instead of null.
  const operations = { followups: [], revisions: [], decisions: [], settings: {} };
  const { host, api, changeStatus, completeConfirmation } = testHost({
    snapshot: testSnapshot({ orders: [inDelivery], operations }),
  });
  // This failure is not an outdated revision, so change throws it on. The question stays open with
  // the error, and whileChanging has cleared changingId, which makes a second try possible.
  api.deliver.mockRejectedValueOnce(new NetworkError());
  changeStatus(inDelivery, 'delivered');
  await completeConfirmation();
  expect(host.get()).toMatchObject({
    confirmError: 'تعذّر الاتصال بالخادم',
    changingId: null,
    confirmBusy: false,
  });
  expect(host.get().confirmation).not.toBeNull();

  // The second try meets the revision conflict. Now showChanges removes the question and opens the
  // revision sheet, with no error toast beside it.
  api.deliver.mockRejectedValueOnce(new ConflictError('تغيّر الطلب', { code: 'revision_changed' }));
  await completeConfirmation();
  expect(api.deliver).toHaveBeenLastCalledWith(inDelivery.id, inDelivery.content_revision, '');
  expect(host.get()).toMatchObject({
    confirmation: null,
    toast: null,
    sheet: { kind: 'revision', conflict: true },
  });
});

test.each<[OrderStatus, object | null]>([
  ['no_answer', { kind: 'whatsapp', order: { status: 'no_answer' } }],
  ['other', null],
])('%s is saved at once; a customer who was not reached gets a message', async (status, sheet) => {
  const { host, api, changeStatus } = testHost({ ...withOrder(inDelivery), ...noPlan });
  // changingId is set before the first await, so the next call already finds it and returns
  // without a request.
  changeStatus(inDelivery, status, 'ملاحظة');
  // One change at a time.
  changeStatus(inDelivery, 'closed');
  await settled();
  // Two calls and one request: the change to 'closed' was dropped, not kept for later.
  expect(api.status).toHaveBeenCalledTimes(1);
  expect(host.get().toast?.text).toBe('تم حفظ الحالة');
  if (sheet) expect(host.get().sheet).toMatchObject(sheet);
  else expect(host.get().sheet).toBeNull();
});

test('a sheet opened while the change ran stays open', async () => {
  const { host, run, openSheet, changeStatus } = testHost(withOrder(inDelivery));
  // The cart is open when the work starts and the basket when it ends. A finished change may close
  // the sheet it began under, but not one that came after it.
  openSheet({ kind: 'cart' });
  const change = run(async () => undefined, 'تم');
  openSheet({ kind: 'basket' });
  await change;
  expect(host.get().sheet?.kind).toBe('basket');

  host.actions.closeSheet();
  // Here the change itself has a sheet to offer, the message for 'no_answer'. It gives way to the
  // basket, while the toast still appears.
  changeStatus(inDelivery, 'no_answer');
  openSheet({ kind: 'basket' });
  await settled();
  expect(host.get()).toMatchObject({ sheet: { kind: 'basket' }, toast: { text: 'تم حفظ الحالة' } });
});

test('a delivery that comes to light late is told over what is typed by then, and takes nothing of it away', async () => {
  const { host, api, changeStatus, openSheet, learn } = testHost(withOrder(inDelivery));
  // The request fails for the captain, although the day that learn brings later shows the delivery
  // as done.
  api.deliver.mockRejectedValue(new NetworkError());
  changeStatus(inDelivery, 'delivered');
  await host.actions.completeConfirmation();
  // The failure has ended the busy state, so this time the question does close.
  host.actions.closeConfirmation();
  // The open sheet belongs to another order, so neither a receipt nor the closing of a sheet may
  // touch it.
  openSheet({ kind: 'decision', order: testOrder({ id: 'another' }) });
  learn({ orders: [{ ...inDelivery, status: 'delivered', status_at: '2025-03-02T12:00:00Z' }] });
  // The toast lies over the sheet and carries the order, in place of the receipt that has no room.
  expect(host.get()).toMatchObject({
    sheet: { kind: 'decision' },
    toast: { text: 'تم التسليم', isOverSheets: true, order: inDelivery },
  });
});

test.each([
  ['closes its sheet', 'لا يرد', null],
  ['leaves another note that is typed there by then', 'سافر', { kind: 'status' }],
])('a status that comes to light late %s', async (_, typed, sheet) => {
  const { host, api, changeStatus, openSheet, closeSheet, learn } = testHost(withOrder(inDelivery));
  // Stands in for the note field of the open sheet: the hook's argument is what is typed there at
  // the moment.
  const { rerender } = renderHook(useSheetContents, { initialProps: 'لا يرد' });
  const request = { kind: 'status', order: inDelivery } as const;
  openSheet(request);
  api.status.mockRejectedValue(new NetworkError());
  changeStatus(inDelivery, 'other', 'لا يرد');
  await settled();
  // In the first row the typed text equals the note that was saved, so the sheet has nothing left
  // to lose. In the second it is a new text, and closing would throw it away.
  rerender(typed);
  // Status and note both match what was sent, which is how the failed request is recognised as
  // done after all.
  learn({ orders: [{ ...inDelivery, status: 'other', captain_note: 'لا يرد' }] });
  expect(host.get()).toMatchObject({ sheet, toast: { text: 'تم حفظ الحالة', isOverSheets: true } });
  // It may have been on its way out already.
  closeSheet(request);
  expect(host.get().sheet).toBeNull();
});

test('an edit is refused when the order got other products meanwhile', async () => {
  const { host, api, saveEdit } = testHost(withOrder(inDelivery));
  const line = {
    id: 'line-1',
    product_id: 'product-1',
    qty: 1,
    unit_price: 5_000,
    list_price: 5_000,
    products: null,
  };
  // The edited order holds a line that the order in the snapshot does not, so the edit rests on
  // products that are no longer current.
  await saveEdit({ ...inDelivery, order_items: [line] }, [], '');
  expect(api.editOrder).not.toHaveBeenCalled();
  expect(host.get().toast?.text).toBe('تغيّرت بيانات الطلب. افتحه مجددًا وراجع المبلغ والحالة.');
});

describe('a start with a plan', () => {
  const eta = '2025-03-02T12:00:00.000Z';

  test('keeps the delivery when only the plan fails', async () => {
    const { host, api, startWithPlan } = testHost();
    api.setPlan.mockRejectedValue(new Error('الوقت مضى'));
    // The start and the plan are two requests. The first succeeds and must stand, with its trimmed
    // note, although the second fails.
    await startWithPlan(testOrder(), ' قرب الجامع ', eta);
    const plan = { status: 'in_delivery', captain_note: 'قرب الجامع', captain_eta: null };
    expect(host.lists().allOrders).toMatchObject([plan]);
    // start is false because the delivery already runs; what is still open is the time.
    expect(host.get()).toMatchObject({
      changingId: null,
      sheet: { kind: 'plan', start: false, order: plan },
      toast: { text: 'بدأ التوصيل، لكن لم يُحفظ الوقت: الوقت مضى', error: true },
    });
  });

  test('asks for the time no longer once the day shows that it was saved', async () => {
    const { host, api, startWithPlan, learn } = testHost();
    api.setPlan.mockRejectedValue(new NetworkError());
    await startWithPlan(testOrder(), '', eta);
    expect(host.get().sheet).toMatchObject({ kind: 'plan', start: false });
    // The order arrives with the very time that was sent, so the sheet that asked again is closed.
    learn({ orders: [testOrder({ status: 'in_delivery', captain_eta: eta })] });
    expect(host.get()).toMatchObject({ sheet: null, toast: { text: 'الطلب الآن قيد التوصيل، وحُفظت خطتك' } });
  });

  test('goes back to the sheet when the delivery did not start', async () => {
    const { host, api, startWithPlan } = testHost();
    api.status.mockRejectedValue(new Error('مرفوض'));
    // The rejection goes back to the caller, the sheet that is still open, which is why no toast
    // appears. Without a started delivery there is nothing to plan, so setPlan is not reached.
    await expect(startWithPlan(testOrder(), '', eta)).rejects.toThrow('مرفوض');
    expect(api.setPlan).not.toHaveBeenCalled();
    expect(host.get()).toMatchObject({ changingId: null, toast: null });
  });

  test('tells whoever has closed the sheet meanwhile why it failed', async () => {
    const { host, api, openSheet, closeSheet, startWithPlan } = testHost();
    openSheet({ kind: 'plan', order: testOrder(), start: true });
    api.status.mockRejectedValue(new Error('مرفوض'));
    const start = startWithPlan(testOrder(), '', eta);
    // Closed before the request has failed, so the sheet can no longer show the reason and a toast
    // has to.
    closeSheet();
    await expect(start).rejects.toThrow('مرفوض');
    expect(host.get().toast).toMatchObject({ text: 'مرفوض', error: true });
  });

  test('comes to light late without covering a question', async () => {
    const { host, api, confirm, startWithPlan, learn } = testHost();
    api.status.mockRejectedValue(new NetworkError());
    await expect(startWithPlan(testOrder(), '', eta)).rejects.toThrow();
    confirm({ title: 'تسجيل الخروج', message: '', work: async () => undefined });
    // The order is in delivery but has no captain_eta: the start got through and the plan did not.
    // Normally the plan sheet would ask again, but a question is open, so an error toast tells it.
    learn({ orders: [testOrder({ status: 'in_delivery' })] });
    expect(host.get()).toMatchObject({ sheet: null, toast: { error: true, isOverSheets: true } });
  });
});

test.each(['setPlan', 'deliver'] as const)(
  '%s fails after its captain has left: nobody hears of it',
  async (call) => {
    const { host, api, publish, startWithPlan, changeStatus, completeConfirmation } = testHost(
      withOrder(inDelivery),
    );
    // The snapshot goes before the failure arrives, as when the captain signs out during the
    // request.
    api[call].mockImplementation(async () => {
      publish({ snapshot: null });
      throw new ConflictError('تغيّر الطلب', { code: 'revision_changed' });
    });
    if (call === 'setPlan') await startWithPlan(testOrder(), '', '2025-03-02T12:00:00.000Z');
    else changeStatus(inDelivery, 'delivered');
    // For 'setPlan' no question is open, so this has nothing to run; for 'deliver' it sends the
    // request.
    await completeConfirmation();
    // In the delivery case showChanges finds another owner than before the request and stops
    // before it opens or shows anything.
    expect(host.get()).toMatchObject({ sheet: null, toast: null });
  },
);

const prepaid = { ...inDelivery, payment_method: 'shamcash_prepaid' } satisfies Order;
const paidByTransfer = {
  method: 'shamcash_prepaid',
  status: 'paid',
  fulfillment: 'door',
  changed: true,
} as const;

test('a payment confirmed on the way to a delivery leads on to it, with its note', async () => {
  const { host, api, paymentSaved, changeStatus, completeConfirmation } = testHost(withOrder(prepaid));
  changeStatus(prepaid, 'delivered', 'عند الجار');
  const request = host.get().sheet;
  // Also narrows the type, so that request.note can be read below.
  if (request?.kind !== 'payment') throw new Error('The payment was not asked for.');
  // Returns the order as paid. The old object would still await its payment and lead back to the
  // same sheet.
  const paid = paymentSaved(request, paidByTransfer);
  expect(host.get()).toMatchObject({ toast: { text: 'تم تأكيد الدفع؛ لا تحصيل عند الباب' } });

  if (paid) changeStatus(paid, 'delivered', request.note);
  await completeConfirmation();
  expect(api.deliver).toHaveBeenCalledTimes(1);
  // The note travelled from the first changeStatus through the payment sheet to the request.
  expect(api.deliver).toHaveBeenCalledWith(prepaid.id, null, 'عند الجار');
});

test('a late answer to a payment closes and asks nothing, and means nothing to the next captain', async () => {
  const { host, openSheet, paymentSaved } = testHost(withOrder(prepaid));
  const request = { kind: 'payment', order: prepaid, forDelivery: true } as const;
  // By now the payment sheet of another order is open, so the answer must neither close it nor
  // lead on to a delivery.
  openSheet({ kind: 'payment', order: testOrder({ id: 'another' }) });
  expect(paymentSaved(request, paidByTransfer)).toBeUndefined();
  await settled();
  expect(host.get().sheet).toMatchObject({ order: { id: 'another' } });
  // The payment itself did happen, so the held order is marked as paid all the same.
  expect(host.lists().allOrders).toMatchObject([{ payment_status: 'paid' }]);

  const next = testHost(withOrder(prepaid));
  // The captain_id differs from that of the captain signed in now, and that makes the answer void.
  const earlier = { ...request, order: { ...prepaid, captain_id: 'the last captain' } };
  expect(next.paymentSaved(earlier, paidByTransfer)).toBeUndefined();
  expect(next.host.get().toast).toBeNull();
});
