/*
 * Checks what `useRewards` makes of a delivery when it is confirmed twice, its answer is lost, it
 * is refused, or the list changes meanwhile. `openReward` mounts the hook, lets the first list
 * arrive and opens the reward; each test then prepares the answers to come and delivers. Answers
 * set for one call are used up before the lasting one, so the way they are queued decides what the
 * hook reads after a failure.
 */
import { act, renderHook } from '@testing-library/react-native';
import { api } from '@/core/backend/client';
import { NetworkError } from '@/core/backend/errors';
import type { ClubClaim } from '@/domain/records/wallet';
import { useRewards } from './use-rewards';

const reward: ClubClaim = {
  claim_id: 'watch',
  revision: 4,
  request_no: 703,
  stage: 'with_captain',
  updated_at: '2025-03-02T08:00:00Z',
  reward_name: 'ساعة',
  recipient_name: 'نور',
  phone: '0944123456',
  address: 'المزة',
  delivery_method: 'تسليم باليد',
  events: [],
};
const delivered: ClubClaim = { ...reward, stage: 'fulfilled', revision: 5 };

/**
 * `jest.mocked` only changes the type, so the client's methods must already be mock functions
 * here.
 */
const list = jest.mocked(api.clubRewards);
const send = jest.mocked(api.deliverClubReward);
/**
 * An empty async `act` lets pending promises resolve and their state updates land before the test
 * goes on.
 */
const settle = () => act(async () => undefined);

/** The screen with the reward open. */
async function openReward(sent = new Set<string>()) {
  // The mocks are shared by the tests, so answers left in the queue by an earlier one are thrown
  // away first.
  list.mockReset().mockResolvedValue([reward]);
  send.mockReset();
  const screen = renderHook(() => useRewards({ sent, readonly: false, haptics: false }));
  await settle();
  act(() => screen.result.current.open(reward));
  return screen;
}

test('two quick confirmations send one delivery, of the reward as it was shown', async () => {
  const { result } = await openReward();
  send.mockResolvedValue(delivered);
  // Both calls come from the same render and see the same state, so it takes the hook's
  // `isSending` ref to stop the second.
  await act(async () => {
    result.current.deliver();
    result.current.deliver();
  });
  expect(send.mock.calls).toEqual([['watch', 4]]);
  expect(result.current.delivery).toMatchObject({ busy: false, refusal: null, done: { stage: 'fulfilled' } });
});

test('after a lost answer a later refusal of the delivered reward is no failure', async () => {
  const { result } = await openReward();
  // Used up by the reread that follows the lost answer; later reads get the lasting value again.
  list.mockRejectedValueOnce(new NetworkError());
  send.mockRejectedValueOnce(new NetworkError());
  await act(async () => result.current.deliver());
  expect(result.current.delivery.refusal).toMatchObject({ kind: 'network', retry: 'resend' });

  // The list could not be read: the captain goes back to it and finds the reward still there.
  act(() => result.current.close());
  act(() => result.current.open(reward));
  list.mockResolvedValue([delivered]);
  // The lost attempt put the claim into `sent`. Together with a fulfilled claim in the list, that
  // turns this refusal into proof that the first delivery arrived.
  send.mockRejectedValueOnce(new Error('الإجراء غير متاح في حالة الجائزة الحالية'));
  await act(async () => result.current.deliver());
  expect(result.current.delivery).toMatchObject({ refusal: null, done: { stage: 'fulfilled' } });
});

test('nobody knows what became of a lost delivery until the list tells, on the next visit either', async () => {
  const sent = new Set<string>();
  const { result, unmount } = await openReward(sent);
  list.mockRejectedValue(new NetworkError());
  send.mockRejectedValueOnce(new NetworkError());
  await act(async () => result.current.deliver());
  unmount();

  // The `sent` set is all that survives the unmount; the hook's own state starts anew.
  const { result: next } = await openReward(sent);
  // With the list unreadable, a claim in `sent` still counts as lost, so the refusal is of kind
  // `network` although the server did answer.
  list.mockRejectedValueOnce(new NetworkError());
  send.mockRejectedValue(new Error('تغيّر طلب الجائزة. حدّثه ثم أعد المحاولة.'));
  await act(async () => next.current.deliver());
  expect(next.current.delivery).toMatchObject({ refusal: { kind: 'network', retry: 'resend' }, done: null });
  list.mockResolvedValue([delivered]);
  await act(async () => next.current.deliver());
  expect(next.current.delivery).toMatchObject({ refusal: null, done: { stage: 'fulfilled' } });
});

test('a change that could not be read is asked for, not passed off as shown', async () => {
  const { result } = await openReward();
  // The claim was not sent before, so an unreadable list does not make the delivery lost: the
  // refusal stays stale and asks for a refresh.
  list.mockRejectedValueOnce(new NetworkError());
  send.mockRejectedValueOnce(new Error('تغيّر طلب الجائزة. حدّثه ثم أعد المحاولة.'));
  await act(async () => result.current.deliver());
  expect(result.current.delivery.refusal).toMatchObject({ kind: 'stale', retry: 'refresh' });
  expect(result.current.delivery.refusal?.detail).not.toContain('حُدّثت البيانات أمامك');
});

test('a reward that somebody else recorded is not reported as delivered now', async () => {
  const { result } = await openReward();
  // The list says fulfilled here too, but the claim is not in `sent` and the server answered, so
  // the refusal stands.
  list.mockResolvedValue([delivered]);
  send.mockRejectedValueOnce(new Error('الإجراء غير متاح في حالة الجائزة الحالية'));
  await act(async () => result.current.deliver());
  expect(result.current.delivery).toMatchObject({ refusal: { kind: 'state' }, done: null });
});

test('the delivery is found in the list that it asked for, also when a newer one shows', async () => {
  const { result } = await openReward();
  let answer: (claims: ClubClaim[]) => void = () => undefined;
  // Holds back the delivery's own reread, so that the refresh below starts later yet finishes
  // first.
  list.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  send.mockRejectedValueOnce(new NetworkError());
  await act(async () => result.current.deliver());
  await act(async () => result.current.refresh());
  // The late answer no longer replaces the shown list, but `load` still returns it to the delivery
  // that waits for it.
  await act(async () => answer([delivered]));
  expect(result.current.delivery.done).toMatchObject({ stage: 'fulfilled' });
  expect(result.current.claims).toEqual([reward]);
});

test('what the administration changed is named, and the next delivery is of the new version', async () => {
  const { result } = await openReward();
  list.mockResolvedValue([{ ...reward, revision: 5, address: 'كفرسوسة' }]);
  send.mockRejectedValueOnce(new Error('تغيّر طلب الجائزة. حدّثه ثم أعد المحاولة.'));
  await act(async () => result.current.deliver());
  expect(result.current.delivery).toMatchObject({ refusal: { kind: 'stale' }, changed: ['address'] });

  send.mockResolvedValue(delivered);
  // The hook delivers the list's copy of the open claim, so revision 5 goes out, not the 4 it was
  // opened with.
  await act(async () => result.current.deliver());
  expect(send).toHaveBeenLastCalledWith('watch', 5);
});
