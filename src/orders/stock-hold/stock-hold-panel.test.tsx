/*
 * Exercises StockHoldPanel together with its real check hook on fake timers. A helper renders the
 * panel with mock callbacks and a chosen `confirm`, and the tests then press the check button and
 * move the clock past the shortest checking time. They look at the buttons on offer, the texts
 * shown, what is announced and which callbacks run.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';
import type { HoldLine, StockConfirmation } from '@/domain/records/stock';
import { announce } from '@/platform/announcements';
import { StockHoldPanel } from './stock-hold-panel';

jest.useFakeTimers();
// Clears the recorded calls, since one test expects that nothing was announced and would otherwise
// see calls from the test before.
beforeEach(() => jest.clearAllMocks());

const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
/**
 * The async form lets promise callbacks run between timers, which the hook needs because it awaits
 * the answer and then a pause.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
/**
 * Lists the labels in render order, so comparing with toEqual checks the order of the buttons as
 * well.
 */
const buttons = () => screen.queryAllByRole('button').map((button) => button.props.accessibilityLabel);

const line: HoldLine = {
  product_id: 'soap',
  name: 'صابون',
  state: 'out',
  short: 2,
  needed: 2,
  incoming: 6,
  eta_basis: 'supply',
  transfer: null,
};
/**
 * `remaining` is null, so the piece count falls back to `incoming`, which is why the expected
 * label speaks of 6.
 */
const coming: HoldLine = { ...line, transfer: { id: 'transfer', transfer_no: 71, remaining: null } };

const supply = 'طلب المنتج من مسؤول التوريد';
const onTheWay = 'مناقلة في الطريق رقم 71، فيها 6 قطعة من صابون';

function panel(confirm: () => Promise<StockConfirmation>, readonly = false) {
  const calls = { onSupply: jest.fn(), onTransfer: jest.fn(), onInvoice: jest.fn(), onCleared: jest.fn() };
  const hold = { order_id: 'order', order_no: 12, lines: [coming] };
  render(<StockHoldPanel hold={hold} readonly={readonly} confirm={confirm} {...calls} />);
  return calls;
}

/** What the server says 100 ms after it was asked. */
const answers = (cleared: boolean, lines: HoldLine[]) => () =>
  new Promise<StockConfirmation>((resolve) =>
    setTimeout(() => resolve({ cleared, order_no: 12, lines }), 100),
  );

const check = () => user.press(screen.getByRole('button', { name: 'تأكيد التوفر' }));

// The panel always opens with the line that has a transfer; the table varies what the server
// answers. A transfer brings the receive button, and its absence brings the invoice button
// instead.
test.each([
  [[coming], [onTheWay, 'استلام المناقلة', supply, 'إعادة تأكيد التوفر']],
  [[line], [supply, 'إعادة تأكيد التوفر', 'إدخال فاتورة منتجات']],
])('what is still missing decides what can be done: %#', async (lines, offered) => {
  panel(answers(false, lines));
  expect(buttons()).toEqual([onTheWay, supply, 'تأكيد التوفر']);
  await check();
  // The answer arrives after 100 ms but is held back until 700 ms, so at 600 the check still shows
  // and another 100 reveals the result.
  await pass(600);
  expect(screen.getByText('نراجع رصيد مستودعك…')).toBeOnTheScreen();
  await pass(100);
  expect(screen.getByText('ما زال الطلب ينتظر')).toBeOnTheScreen();
  expect(buttons()).toEqual(offered);
});

test('a covered order is told and handed on', async () => {
  const { onCleared } = panel(answers(true, []));
  await check();
  await pass(700);
  expect(announce).toHaveBeenCalledWith('اكتمل مخزون الطلب');
  // The callback runs on this press, not when the answer arrives.
  await user.press(screen.getByRole('button', { name: 'العودة إلى الطلبات' }));
  expect(onCleared).toHaveBeenCalledWith({ cleared: true, order_no: 12, lines: [] });
});

test('a check that fails says so at once and can be repeated', async () => {
  panel(() => Promise.reject(new Error('لا يوجد اتصال')));
  // No time has to pass here, because a rejection skips the pause.
  await check();
  expect(screen.getByRole('alert')).toHaveTextContent('لا يوجد اتصال');
  expect(buttons()).toContain('إعادة تأكيد التوفر');
});

test('an answer that comes after the panel has gone is not told', async () => {
  panel(answers(true, []));
  await check();
  // Unmounting while the answer is pending makes the hook drop it.
  screen.unmount();
  await pass(1000);
  expect(announce).not.toHaveBeenCalled();
});

test('without a connection the panel only informs', async () => {
  const { onTransfer } = panel(answers(true, []), true);
  expect(buttons()).toEqual([onTheWay]);
  // The transfer still has the role of a button, but it is disabled, so the press must not reach
  // the callback.
  await user.press(screen.getByRole('button', { name: onTheWay }));
  expect(onTransfer).not.toHaveBeenCalled();
});
