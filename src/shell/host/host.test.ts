/*
 * Checks that importing the host is enough for the lock to work: the listeners given to foreground
 * are called by hand, with no window mounted.
 */
import { testSnapshot as mockSnapshot } from '@/domain/snapshot-fixture';
import { foreground } from '@/platform/foreground';
import { host } from './host';

jest.mock('@/core/store/captain', () => ({
  captainStore: { get: () => ({ snapshot: mockSnapshot() }), subscribe: jest.fn(), workAhead: jest.fn() },
}));

test('a long absence locks also when no window stood to hear of it', () => {
  jest.useFakeTimers();
  const tell = (state: 'active' | 'background') => {
    for (const [listener] of jest.mocked(foreground.onChange).mock.calls) listener(state);
  };
  host.set({ biometricOwner: mockSnapshot().owner });
  tell('background');
  // One millisecond more than the five minutes that are still allowed.
  jest.advanceTimersByTime(300_001);
  tell('active');
  expect(host.get().biometricLocked).toBe(true);
});
