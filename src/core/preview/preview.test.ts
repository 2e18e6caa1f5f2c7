/*
 * Exercises the count of running operations and the phases of the controller, without an update
 * service. The first test reads the counter at each change it hears of; the others give a
 * controller a driver that succeeds unless a case overrides it, and compare the phases or the
 * calls to `reload`.
 */
import { guardPreviewApi } from './guard-preview-api';
import { PreviewController, type PreviewDriver } from './preview-controller';
import { PreviewOperations } from './preview-operations';

test('counts the operations in flight, also the failed ones', async () => {
  const counter = new PreviewOperations();
  const seen: number[] = [];
  const stop = counter.subscribe(() => seen.push(counter.snapshot()));
  const operations = {
    factor: 2,
    async double(this: { factor: number }, value: number) {
      return value * this.factor;
    },
    fail: () => Promise.reject(new Error('no')),
  };
  const api = guardPreviewApi(operations, counter);
  await expect(Promise.all([api.double(4), api.fail()])).rejects.toThrow('no');
  // `factor` is no function, so it passes through uncounted; `double` runs on the target and finds
  // its `factor` there: 2 × 2 = 4.
  expect(await api.double(api.factor)).toBe(4);
  stop();
  await api.double(1);
  // Two calls together give 1, 2, 1, 0 and the third 1, 0; the last comes after `stop` and leaves
  // no trace.
  expect(seen).toEqual([1, 2, 1, 0, 1, 0]);
});

/**
 * Holds the fields of both answers, so it serves `check` and `fetch` alike.
 */
const nothing = { isAvailable: false, isRollBack: false, isNew: false };
const found = { isAvailable: true, isRollBack: false, isNew: true };

function controllerWith(driver: Partial<PreviewDriver>) {
  const controller = new PreviewController({
    enabled: () => true,
    pending: () => false,
    check: async () => found,
    fetch: async () => found,
    reload: async () => {},
    ...driver,
  });
  const phases: string[] = [];
  controller.subscribe(() => phases.push(controller.snapshot().phase));
  return { controller, phases };
}

test.each<[string, Partial<PreviewDriver>, string[]]>([
  ['a new update', {}, ['checking', 'downloading', 'ready']],
  [
    'a way back to the built-in scripts',
    {
      // Nothing is available or new here; `isRollBack` alone must carry it past both tests.
      check: async () => ({ ...nothing, isRollBack: true }),
      fetch: async () => ({ ...nothing, isRollBack: true }),
    },
    ['checking', 'downloading', 'ready'],
  ],
  ['nothing new', { check: async () => nothing }, ['checking', 'current']],
  ['an empty download', { fetch: async () => nothing }, ['checking', 'downloading', 'error']],
  ['no connection', { check: () => Promise.reject(new Error('offline')) }, ['checking', 'error']],
  ['a build without updates, each time it is asked', { enabled: () => false }, ['error', 'error']],
  ['an update that waits already', { pending: () => true }, ['ready']],
])('%s', async (_, driver, expected) => {
  const { controller, phases } = controllerWith(driver);
  // The second call finds a busy phase and adds nothing, except after `error`, which a disabled
  // build reaches at once: hence its two errors.
  await Promise.all([controller.check(), controller.check()]);
  expect(phases).toEqual(expected);
});

test('restarts only when nothing holds it back, and says when it failed', async () => {
  let isBusy = true;
  const reload = jest.fn(() => Promise.reject(new Error('no')));
  const { controller } = controllerWith({ reload, locked: () => isBusy });
  // Still `idle`, so this one is ignored; the next two are stopped by the driver's lock and the
  // controller's own.
  await controller.restart();
  await controller.check();
  await controller.restart();
  isBusy = false;
  controller.setLocked(true);
  await controller.restart();
  expect(reload).not.toHaveBeenCalled();

  controller.setLocked(false);
  await controller.restart();
  expect(reload).toHaveBeenCalledTimes(1);
  expect(controller.value).toEqual({
    phase: 'ready',
    message: 'تعذّر إعادة الفتح؛ احفظ عملك وحاول مجدداً',
  });
});
