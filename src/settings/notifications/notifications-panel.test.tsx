/*
 * Drives the notifications panel as a captain would, by pressing tabs and buttons, and checks
 * which notices are listed and what is reported back. A small stateful wrapper plays the server's
 * part, so that a notice marked as read comes back as read in the next render. The callbacks are
 * mocks shared by all the tests and cleared before each one.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import type { Notification } from '@/domain/records/captain';
import { testSnapshot } from '@/domain/snapshot-fixture';
import { NotificationsPanel } from './notifications-panel';

// Must come before `userEvent.setup`, whose waits run on the same faked clock.
jest.useFakeTimers();
/**
 * User events wait between their steps; with fake timers those waits end only when something moves
 * the clock on.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTimeAsync });
const press = (name: string) => user.press(screen.getByRole('button', { name }));
const choose = (name: string) => user.press(screen.getByRole('tab', { name }));

/**
 * The address of the captain in the very fixture that `Panel` renders, so a notice with it in
 * `read_by` counts as read.
 */
const reader = testSnapshot().captain.email;

/**
 * Read and about an order unless `fields` says otherwise. The title repeats the id, so a test can
 * press a card by its id.
 */
const notice = (id: string, fields: Partial<Notification> = {}): Notification => ({
  id,
  kind: 'order_assigned',
  title: id,
  body: '',
  created_at: '2025-03-02T08:00:00Z',
  read_by: [reader],
  ...fields,
});

type Props = Partial<Omit<ComponentProps<typeof NotificationsPanel>, 'data'>>;

const calls = { onRead: jest.fn(), onOrder: jest.fn(), onPeer: jest.fn(), onEnable: jest.fn() };

/** Marks notices as the server does: they are read in the next snapshot. */
function Panel({ first, ...props }: Props & { first: Notification[] }) {
  // `first` is only the starting value; later changes come through `onRead`.
  const [notifications, setNotifications] = useState(first);
  return (
    <NotificationsPanel
      data={testSnapshot({ notifications })}
      readonly={false}
      busy={false}
      {...calls}
      onRead={async (ids) => {
        // Awaited before the state changes, so a mock that rejects leaves the notices unread, as a
        // failed request would.
        await calls.onRead(ids);
        setNotifications((known) =>
          known.map((one) => (ids.includes(one.id) ? { ...one, read_by: [reader] } : one)),
        );
      }}
      {...props}
    />
  );
}

/**
 * Cards are told from the other buttons by having an expanded state, whether true or false; the
 * labels come back in the order of the list.
 */
const titles = () =>
  screen
    .getAllByRole('button')
    .flatMap(({ props }) =>
      props.accessibilityState?.expanded === undefined ? [] : [props.accessibilityLabel],
    );

// Clears the recorded calls, so counts such as `toHaveBeenCalledTimes(1)` start from zero in each
// test.
beforeEach(() => jest.clearAllMocks());

// Four notices, three of them read. 'news' has a kind of no subject, so it shows under the read
// ones but under no subject; 'payment' has a null `read_by`, which counts as unread.
test.each([
  ['الطلبات', ['order']],
  ['المقروء', ['order', 'news', 'deposit']],
  ['غير المقروء', ['payment']],
  ['إيداعات', ['deposit']],
])('%s lists its notices', async (filter, expected) => {
  render(
    <Panel
      first={[
        notice('order'),
        notice('payment', { kind: 'payment', read_by: null }),
        notice('news', { kind: 'a_new_kind' }),
        notice('deposit', { kind: 'invest_deposit_cancelled' }),
      ]}
    />,
  );
  await choose(filter);
  expect(titles()).toEqual(expected);
});

// With steps of 24 the limit goes 24, 48, 72: the second press uncovers the last two of the 50 and
// the button goes. Another filter sets the limit back to 24, though all 50 match it too.
test('older notices follow on request, until another filter is chosen', async () => {
  render(<Panel first={Array.from({ length: 50 }, (_, index) => notice(`n${index}`))} />);
  expect(titles()).toHaveLength(24);
  await press('عرض الإشعارات الأقدم');
  await press('عرض الإشعارات الأقدم');
  expect(titles()).toHaveLength(50);
  expect(screen.queryByRole('button', { name: 'عرض الإشعارات الأقدم' })).toBeNull();
  await choose('الطلبات');
  expect(titles()).toHaveLength(24);
});

// 'both' carries three ids, but `Panel` supplies roads for only two of them.
test('a notice is read when it opens, and leads to what it is about', async () => {
  render(
    <Panel
      first={[
        notice('both', { order_id: 'o', peer_transfer_id: 't', stock_transfer_id: 's', read_by: [] }),
        notice('other', { read_by: [] }),
      ]}
    />,
  );
  expect(screen.getByText('2 غير مقروء')).toBeOnTheScreen();
  await press('both');
  expect(calls.onRead.mock.calls).toEqual([[['both']]]);
  expect(screen.getByText('1 غير مقروء')).toBeOnTheScreen();
  await press('عرض الطلب');
  await press('عرض العملية بين الكباتن');
  expect(calls.onOrder).toHaveBeenCalledWith('o');
  expect(calls.onPeer).toHaveBeenCalledWith('t');
  // Nobody said where that would lead.
  expect(screen.queryByRole('button', { name: 'عرض المناقلات الواردة' })).toBeNull();

  // The first press closes the card and the second opens it again; it is read by then, so nothing
  // more is sent.
  await press('both');
  await press('both');
  expect(calls.onRead).toHaveBeenCalledTimes(1);
});

// Opening 'a' marks it, yet it stays listed while it is the kept one. Opening 'b' passes that
// place on, so 'a' goes; closing 'b' leaves only 'c'. Choosing another filter gives the place up
// even though 'c' was not closed.
test('a notice opened among the unread ones stays to be read, until it closes or another choice is made', async () => {
  render(<Panel first={['a', 'b', 'c'].map((id) => notice(id, { read_by: [] }))} />);
  await choose('غير المقروء');
  await press('a');
  expect(titles()).toEqual(['a', 'b', 'c']);
  await press('b');
  expect(titles()).toEqual(['b', 'c']);
  await press('b');
  expect(titles()).toEqual(['c']);
  await press('c');
  await choose('الكل');
  await choose('غير المقروء');
  expect(screen.getByText('ما في إشعارات غير مقروءة')).toBeOnTheScreen();
});

// Both notices were read by somebody else only, so for this captain they are unread.
test('all at once means also those that another filter hides', async () => {
  render(<Panel first={['a', 'b'].map((id) => notice(id, { read_by: ['another@example.com'] }))} />);
  await choose('الدفعات');
  expect(screen.getByText('لا توجد إشعارات في هذا التصنيف')).toBeOnTheScreen();
  // Rejects just once: the first press shows the reason, and the second succeeds and takes it
  // away.
  calls.onRead.mockRejectedValueOnce(new Error('انتظر اكتمال العملية الحالية'));
  await press('تعليم الكل كمقروء');
  expect(screen.getByRole('alert')).toHaveTextContent('انتظر اكتمال العملية الحالية');
  await press('تعليم الكل كمقروء');
  expect(calls.onRead).toHaveBeenLastCalledWith(['a', 'b']);
  expect(screen.getByText('كل الإشعارات مقروءة')).toBeOnTheScreen();
  expect(screen.queryByRole('alert')).toBeNull();
});

// The links of an open notice still work here; marking it and enabling the device are what is held
// back.
test('without a connection notices open, but none is marked', async () => {
  render(<Panel readonly first={[notice('a', { read_by: [], order_id: 'o' })]} />);
  await press('a');
  expect(screen.getByRole('button', { name: 'عرض الطلب' })).toBeEnabled();
  expect(screen.getByRole('button', { name: 'تفعيل الجهاز' })).toBeDisabled();
  expect(calls.onRead).not.toHaveBeenCalled();
});
