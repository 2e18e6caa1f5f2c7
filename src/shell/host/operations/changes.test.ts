/*
 * Checks what run does once its work has ended: whether the next step may follow, and which order
 * the toast names when the captain has moved to another sheet meanwhile.
 */
import { testOrder } from '@/domain/order-fixture';
import { testHost } from '@/shell/host/host.fixture';

test.each([
  ['follows a change', false],
  ['does not cover a question that the captain has come to meanwhile', true],
])('the next step %s', async (_, isAsked) => {
  const { run, confirm } = testHost();
  const next = jest.fn();
  const work = async () => {
    if (isAsked)
      confirm({ title: 'إلغاء الطلب', message: 'هل تريد إلغاء هذا الطلب؟', work: async () => undefined });
  };
  // The question comes up during the work, so it is not the confirmation that run noted at its
  // start: it stays open and holds next back.
  await run(work, 'تم التسليم', { next });
  expect(next).toHaveBeenCalledTimes(isAsked ? 0 : 1);
});

test('a captain who has gone on to another sheet hears there what became of which order', async () => {
  const { host, run, openSheet } = testHost();
  openSheet({ kind: 'shipping', order: testOrder({ id: 'first' }) });
  const goOn = async () => openSheet({ kind: 'shipping', order: testOrder({ id: 'second' }) });
  await run(async () => undefined, 'لم يرد: تم', { close: false });
  expect(host.get().toast?.isOverSheets).toBeFalsy();
  await run(goOn, 'لم يرد: تم', { close: false });
  expect(host.get().toast).toMatchObject({ text: 'لم يرد: تم', isOverSheets: true, order: { id: 'first' } });

  const goOnInVain = () => {
    openSheet({ kind: 'shipping', order: testOrder({ id: 'third' }) });
    return Promise.reject(new Error('مرفوض'));
  };
  // The order is noted when run begins. By then the second sheet is open, so the failure names
  // second, although the work has opened third.
  await expect(run(goOnInVain, 'لم يرد: تم')).rejects.toThrow();
  expect(host.get().toast).toMatchObject({ text: 'مرفوض', error: true, order: { id: 'second' } });
});
