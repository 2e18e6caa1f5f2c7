/*
 * Drives ShippingSheet from the outside, by labels, roles and test ids, through slow, refused and
 * lost steps, drafts and agreement ticks. A refresh of the order is played by rendering again with
 * a changed testOrder, because the sheet must also react to what the order itself shows. Time is
 * faked for the whole suite, so transitions and waiting only progress when a test or the user
 * helper advances the clock.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { NetworkError } from '@/core/backend/errors';
import { testOrder } from '@/domain/order-fixture';
import type { Order } from '@/domain/records/order';
import { contentsCheck } from '@/ui/sheet/sheet-contents';
import { ShippingSheet } from './shipping-sheet';

jest.useFakeTimers();
/**
 * The helper waits between its actions; without advancing the fake clock itself, those waits would
 * not end.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
/**
 * The async variant also lets pending promises run between timers, and act applies the resulting
 * updates before the next expectation.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

const company = { id: 'c', name: 'الشهباء', tracking_url: '' };

test('a step that takes too long keeps its fields, and is done once the parcel itself has moved on', async () => {
  // Never settles, so only the passing of time or a changed order can move the sheet on.
  const onRun = jest.fn(() => new Promise(() => undefined));
  const sheet = (changes: Partial<Order>) => (
    <ShippingSheet
      order={testOrder({ fulfillment_type: 'shipping', shipping_stage: 'awaiting_handoff', ...changes })}
      company={company}
      onRun={onRun}
    />
  );
  const { rerender } = render(sheet({}));
  const reopen = async () => {
    await user.press(screen.getByTestId('shipping-op-reopen'));
    await pass(400);
  };
  await reopen();
  await user.type(screen.getByLabelText('سبب إعادة التواصل (مطلوب)'), 'غيّر العنوان');
  await user.press(screen.getByTestId('shipping-footer'));
  await user.press(screen.getByTestId('shipping-footer'));
  // Two presses came before this, yet one call is counted further down. While it is pending the
  // field keeps its text but cannot be edited.
  expect(screen.getByDisplayValue('غيّر العنوان')).toBeDisabled();
  await pass(9_000);
  expect(screen.getByText('الاتصال بطيء، ننتظر الخادم…')).toBeOnTheScreen();
  // With the 9,000 ms before, at least 20,500 ms have passed since the press. The sheet has
  // stopped waiting by now and says that the text is kept.
  await pass(11_500);
  expect(screen.getByText(/ما كتبته محفوظ/)).toBeOnTheScreen();
  expect(screen.getByDisplayValue('غيّر العنوان')).toBeOnTheScreen();
  expect(onRun).toHaveBeenCalledTimes(1);
  expect(onRun).toHaveBeenCalledWith('reopen', expect.objectContaining({ note: 'غيّر العنوان' }));

  // The late answer had been a success after all: the refresh brings the parcel as it is now.
  rerender(sheet({ shipping_stage: 'awaiting_confirmation' }));
  // Success is shown although the promise never resolved and onRun was not called again: the new
  // stage alone settles it.
  expect(screen.getByLabelText('إعادة التواصل مع الزبون: تم')).toBeOnTheScreen();
  expect(screen.queryByTestId('shipping-footer')).toBeNull();
});

test('another step begins without what was said about the last one', async () => {
  render(
    <ShippingSheet
      order={testOrder({ fulfillment_type: 'shipping', shipping_stage: 'awaiting_confirmation' })}
      company={company}
      onRun={async () => undefined}
    />,
  );
  const open = async (name: RegExp) => {
    await user.press(screen.getByRole('button', { name }));
    // Gives the change of screen time to finish before the next press.
    await pass(400);
  };
  await open(/^ملاحظة أخرى/);
  await user.type(screen.getByLabelText(/ما الذي جرى/), 'يريد لوناً آخر');
  await open(/^رجوع/);
  await open(/^ملاحظة أخرى/);
  // Going back and opening the same step again keeps the note; only a different step, as below,
  // drops it.
  expect(screen.getByDisplayValue('يريد لوناً آخر')).toBeOnTheScreen();
  await open(/^رجوع/);
  await open(/^ألغى الزبون/);
  expect(screen.queryByDisplayValue('يريد لوناً آخر')).toBeNull();
});

test('a step that ends late finds another one in its place, also when nothing was typed', async () => {
  render(<ShippingSheet order={testOrder({ fulfillment_type: 'shipping', ...called })} onRun={jest.fn()} />);
  const open = async (name: RegExp) => {
    await user.press(screen.getByRole('button', { name }));
    await pass(400);
  };
  await open(/^لم يرد/);
  // Taken while the first step is open. The check still holds after going back to the list and
  // fails once another step is open, although no field was filled in.
  const isAsSent = contentsCheck();
  await pass(0);
  await open(/^رجوع/);
  expect(isAsSent()).toBe(true);
  await open(/^مغلق/);
  expect(isAsSent()).toBe(false);
});

test('what the customer agreed to counts for nothing else', async () => {
  const sheet = (changes: Partial<Order>) => (
    <ShippingSheet
      order={testOrder({
        fulfillment_type: 'shipping',
        shipping_stage: 'awaiting_confirmation',
        cod_amount: 126_000,
        ...changes,
      })}
      company={company}
      onRun={async () => undefined}
    />
  );
  const { rerender } = render(sheet({}));
  await user.press(screen.getByTestId('shipping-op-confirm'));
  await pass(400);
  // A function, so each use queries the tree as it is after the last render.
  const info = () => screen.getByRole('checkbox', { name: /^المعلومات صحيحة/ });
  const amount = () => screen.getByRole('checkbox', { name: /^المبلغ مؤكد/ });
  await user.press(info());
  await user.press(amount());
  // Only the amount part of the agreement changes, from 126,000 to 195,000, so its tick falls
  // while the one for the details stays.
  rerender(sheet({ cod_amount: 195_000 }));
  expect(info()).toBeChecked();
  expect(amount()).not.toBeChecked();
  await user.press(amount());
  // The phone number belongs to the details, so now that tick falls. The amount is still the
  // 195,000 that was ticked last.
  rerender(sheet({ cod_amount: 195_000, customer_phone: '0900000001' }));
  expect(info()).not.toBeChecked();
  expect(amount()).toBeChecked();
});

const onItsWay = { shipping_stage: 'handed_to_carrier', status: 'in_delivery' } as const;

/**
 * Also read by a test further up, which works because test bodies run after the whole module has
 * been evaluated.
 */
const called = { shipping_stage: 'awaiting_confirmation' } as const;

// Each row holds how the step failed, the expected outcome, the button, the order before, its
// later change and the error. After a NetworkError it is unknown whether the server recorded the
// step, so the changed order decides. A plain Error is a refusal, and the same change must not
// turn it into a success.
test.each<[string, string, RegExp, Partial<Order>, Partial<Order>, Error]>([
  ['lost', 'is recorded', /^لم يرد/, called, { shipping_contact: 'no_answer' }, new NetworkError()],
  ['lost', 'is recorded', /^في الطريق/, onItsWay, { shipping_stage: 'in_transit' }, new NetworkError()],
  ['refused', 'stays open', /^في الطريق/, onItsWay, { shipping_stage: 'in_transit' }, new Error('ليس بعد')],
])('a step that was %s %s once the order shows it: %s', async (_, outcome, name, before, after, failure) => {
  const sheet = (changes: Partial<Order>) => (
    <ShippingSheet
      order={testOrder({ fulfillment_type: 'shipping', ...before, ...changes })}
      company={company}
      onRun={() => Promise.reject(failure)}
    />
  );
  const { rerender } = render(sheet({}));
  await user.press(screen.getByRole('button', { name }));
  await pass(400);
  await user.press(screen.getByTestId('shipping-footer'));
  expect(screen.getByText(failure.message)).toBeOnTheScreen();
  rerender(sheet(after));
  // Querying for all matches lets one expectation cover both outcomes, one label or none.
  expect(screen.queryAllByLabelText(/: تم$/)).toHaveLength(outcome === 'is recorded' ? 1 : 0);
});
