/*
 * Runs the scan hook against a lookup that answers after 300 ms of fake time. The tests check
 * which reads reach the lookup, how the phase moves on, and that an unmounted scanner stays quiet.
 */
import { act, renderHook } from '@testing-library/react-native';
import { haptic } from '@/platform/haptics';
import type { ScanAnswer } from './scan-phase';
import { useScan } from './use-scan';

jest.useFakeTimers();
// Earlier tests call the haptic mock too; without this the last test would see their calls.
beforeEach(() => jest.clearAllMocks());

const added: ScanAnswer = { kind: 'added', title: 'أُضيف صابون', detail: '' };

/** Looks every code up for 300 ms. */
function open(answer: () => ScanAnswer) {
  const find = jest.fn(
    (_code: string) =>
      new Promise<ScanAnswer>((resolve, reject) =>
        setTimeout(() => {
          // A throw inside a timer callback would not reject the promise, so it is caught and
          // passed on.
          try {
            resolve(answer());
          } catch (failure) {
            reject(failure);
          }
        }, 300),
      ),
  );
  const { result, unmount } = renderHook(() => useScan(find));
  // A function, because result.current is replaced on each render.
  return { scan: () => result.current, find, unmount };
}

/**
 * The async form also lets promise callbacks run, so the phase has settled afterwards.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('a camera that rests on a barcode counts it again only after a while, a typed code at once', async () => {
  const { scan, find } = open(() => added);
  const read = (code: string) => act(() => scan().read(code));
  read(' ٦٢٩ 10');
  read('77777');
  expect(scan().phase).toEqual({ kind: 'looking', code: '62910' });
  await pass(300);
  expect(scan().phase.kind).toBe('added');
  read('77777');
  // The lookup ended at 300 ms, so scanning resumes at 1900. Reads at 1900 and 2700 come 1600 and
  // 2400 ms after it, under the 2500 limit; the one at 2800 is exactly 2500 after and passes.
  await pass(1600);
  expect(scan().phase.kind).toBe('scanning');
  read('62910');
  await pass(800);
  read('62910');
  expect(find).toHaveBeenCalledTimes(1);
  await pass(100);
  read('62910');
  await pass(300);
  act(() => scan().lookUp('62910'));
  expect(find.mock.calls).toEqual([['62910'], ['62910'], ['62910']]);
});

test('what failed is looked up again, what is missing is put away', async () => {
  const answers = [
    () => {
      throw new Error('مشغول');
    },
    (): ScanAnswer => ({ kind: 'missing', title: 'لا منتج', detail: '' }),
  ];
  // Each lookup uses up one answer; after the second, any further one would get added.
  const { scan, find } = open(() => answers.shift()?.() ?? added);
  act(() => scan().read('62910'));
  await pass(300);
  expect(scan().phase).toEqual({ kind: 'failed', code: '62910', message: 'مشغول' });
  act(() => scan().again());
  await pass(300);
  expect(scan().phase.kind).toBe('missing');
  // Only returns to scanning, so the count of lookups stays at two.
  act(() => scan().again());
  expect(scan().phase.kind).toBe('scanning');
  expect(find).toHaveBeenCalledTimes(2);
});

test('an answer for a scanner that has gone is not felt', async () => {
  const { scan, unmount } = open(() => added);
  act(() => scan().read('62910'));
  unmount();
  await pass(300);
  expect(haptic).not.toHaveBeenCalled();
});
