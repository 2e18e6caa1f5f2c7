/*
 * Tests what signing in, signing out and a change of captain do to the host's state, and how the
 * fingerprint lock follows the account. signedOut builds a host without a snapshot and subscribes
 * followAccount; publishing a snapshot then plays a sign-in, and publishing null a sign-out. Time
 * is fake, so an absence is a step of the clock, and settled lets the asynchronous look at the
 * enrolled owner finish before anything is expected.
 */
import { testOrder } from '@/domain/order-fixture';
import { defaults } from '@/domain/preferences';
import { testSnapshot } from '@/domain/snapshot-fixture';
import { settled, testHost } from '@/shell/host/host.fixture';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const product = { id: 'tea', name: 'شاي', admin_price: 10, available: 2 };
/**
 * Its single order is closed, which makes 'closed' the first list that holds anything.
 */
const salmas = testSnapshot({ orders: [testOrder({ status: 'closed' })] });
const omars = testSnapshot({ owner: 'omar' });

/** A host as it stands at the sign-in screen. */
function signedOut(enrolled?: string) {
  const test = testHost({ snapshot: null }, 'stock', enrolled);
  // As a listener it runs within publish, so a test can read the new state directly after
  // publishing.
  test.host.onCaptain(test.host.followAccount);
  return test;
}

test('a captain begins on the chosen screen with the first list that holds anything', () => {
  const { host, publish } = signedOut();
  // Left over from before the sign-in: the search and the sheet must go, and the limit must fall
  // from 300 to 100.
  host.set({ search: 'سلمى', listLimit: 300, sheet: { kind: 'basket' } });
  publish({ snapshot: salmas, prefs: { ...defaults, home: 'orders' } });
  expect(host.scene().screen).toBe('orders');
  expect(host.get()).toMatchObject({ listTab: 'closed', search: '', listLimit: 100, sheet: null });
});

test('another captain finds nothing of the one before, the same one finds the cart and the arrangement', async () => {
  const { host, publish, show, addToCart, startArrange } = signedOut();
  publish({ snapshot: salmas });
  await addToCart(product);
  startArrange('orders');
  host.set({ arrangeReview: true });
  publish({ snapshot: null });
  // The same owner returns, so the cart and the arrangement must come back although the snapshot
  // was null in between.
  publish({ snapshot: salmas });
  expect(host.get().cart).toHaveLength(1);
  expect(host.get().arrange?.orders).toEqual(['order-1']);

  // The message names an order of this captain, so it must be gone as soon as the sign-out is
  // published, not just at the next sign-in.
  show('أُنشئ الطلب الخاص #1024');
  publish({ snapshot: null });
  expect(host.get().toast).toBeNull();
  publish({ snapshot: omars });
  expect(host.get()).toMatchObject({ cart: [], arrange: null, saleRequest: null });
  // arrangeReview was set to true under the captain before; an arrangement begun by the next one
  // must not start in that state.
  startArrange('orders');
  expect(host.get().arrangeReview).toBe(false);
});

test('the failure of a change that a sign-out overtook is not shown to whoever comes next', async () => {
  const { host, publish, run } = signedOut();
  publish({ snapshot: salmas });
  const late = new Error('تعذّر تسليم الطلب #1024');
  // Both the sign-out and the next sign-in happen while the change is still running. Its error
  // must reach the caller, but not the screen.
  const change = run(async () => {
    publish({ snapshot: null });
    publish({ snapshot: omars });
    throw late;
  }, 'تم');
  await expect(change).rejects.toBe(late);
  expect(host.get().toast).toBeNull();
});

test('what the server has answered one captain changes nothing for the next', async () => {
  const { host, publish, patchOps } = signedOut();
  const operations = { followups: [], revisions: [], decisions: [], settings: {} };
  const startAt = (owner: string, work_start: string) =>
    patchOps(owner, (known) => ({ ...known, settings: { work_start } }));
  const shown = () => host.captain().snapshot?.operations?.settings;

  publish({ snapshot: { ...salmas, operations } });
  await startAt(salmas.owner, '08:00');
  expect(shown()).toEqual({ work_start: '08:00' });

  publish({ snapshot: null });
  publish({ snapshot: { ...omars, operations } });
  // The owner passed in is salma while omar is signed in, so the patch must be dropped and his
  // settings stay empty.
  await startAt(salmas.owner, '10:00');
  expect(shown()).toEqual({});
});

test('a sign-out that fails says why, also when it was asked for in a confirmation that is gone by then', async () => {
  const { host, publish, confirm, completeConfirmation, signOut } = signedOut();
  publish({
    snapshot: salmas,
    // Publishes null before it fails, so the confirmation is already cleared when the error
    // arrives; the message has to appear without it.
    logout: async () => {
      publish({ snapshot: null });
      throw new Error('الذاكرة ممتلئة');
    },
  });
  confirm({ title: 'تسجيل الخروج', message: '', label: 'نعم، خروج', work: signOut });
  await completeConfirmation();
  expect(host.get()).toMatchObject({ confirmation: null, toast: { text: 'الذاكرة ممتلئة', error: true } });
});

describe('the fingerprint lock', () => {
  // Waits after each snapshot, because the enrolled owner is read asynchronously and the lock is
  // decided only after that.
  const shown = async (enrolled: string, ...captains: (typeof salmas)[]) => {
    const test = signedOut(enrolled);
    for (const snapshot of captains) {
      test.publish({ snapshot });
      await settled();
    }
    return test;
  };

  test('covers the start of the captain who enrolled', async () => {
    const { host, signOut } = await shown('salma', salmas);
    expect(host.get()).toMatchObject({
      biometricOwner: 'salma',
      biometricLocked: true,
      lockCheckedFor: 'salma',
    });
    await signOut();
    expect(host.get()).toMatchObject({ biometricOwner: null, biometricLocked: false });
    // The enrolment itself must be gone, not just the copy in the host's state, or the next start
    // would lock again.
    expect(await host.biometric.owner()).toBeNull();
  });

  test('is gone after a sign-out before anything could be shown', async () => {
    const { host, publish, signOut } = signedOut('salma');
    // No snapshot has come yet, so the host cannot know whose enrolment this is; the sign-out must
    // remove it all the same.
    await signOut();
    publish({ snapshot: salmas });
    await settled();
    expect(host.get()).toMatchObject({ lockCheckedFor: 'salma', biometricLocked: false });
  });

  test('stays when a sign-out fails: the session may still be there', async () => {
    const { host, publish, signOut } = await shown('salma', salmas);
    // Fails without publishing null, so the captain stays signed in and both the lock and the
    // enrolment must remain.
    publish({ logout: () => Promise.reject(new Error('الذاكرة ممتلئة')) });
    await signOut();
    expect(host.get()).toMatchObject({ biometricOwner: 'salma', biometricLocked: true });
    expect(await host.biometric.owner()).toBe('salma');
  });

  test('ends when somebody else signs in', async () => {
    // The second captain follows directly, with no sign-out between them, and must still end the
    // enrolment of the first.
    const { host } = await shown('salma', salmas, omars);
    expect(host.get()).toMatchObject({
      biometricOwner: null,
      biometricLocked: false,
      lockCheckedFor: 'omar',
    });
    expect(await host.biometric.owner()).toBeNull();
  });

  // Exactly five minutes is still allowed, one millisecond more is not. In the last row the
  // enrolled owner is not the captain signed in, so even a long absence does not lock.
  test.each([
    ['salma', 300_000, false],
    ['salma', 300_001, true],
    ['omar', 300_001, false],
  ])('of %s after %i ms in the background: %s', async (owner, absence, isLocked) => {
    const { host } = await shown('salma', salmas);
    host.set({ biometricOwner: owner, biometricLocked: false });
    host.lockAfterAbsence('background');
    jest.advanceTimersByTime(absence);
    // A step through 'inactive' on the way back must neither end the absence nor start it anew.
    host.lockAfterAbsence('inactive');
    host.lockAfterAbsence('active');
    expect(host.get().biometricLocked).toBe(isLocked);
  });

  test.each([
    ['to before they left', 1000, -60_000],
    ['to a minute after they left', 300_001, 60_000],
  ])('asks again when the clock was set back %s', async (_, absence, shownAbsence) => {
    const { host } = await shown('salma', salmas);
    host.set({ biometricLocked: false });
    const left = Date.now();
    host.lockAfterAbsence('background');
    jest.advanceTimersByTime(absence);
    // The clock now shows an absence of minus one minute or of one minute. Both are under the
    // limit, yet the lock must fall.
    jest.setSystemTime(left + shownAbsence);
    host.lockAfterAbsence('active');
    expect(host.get().biometricLocked).toBe(true);
  });

  test('stays off when the fingerprint was not given', async () => {
    const { host, publish, toggleBiometric } = signedOut();
    publish({ snapshot: salmas });
    // The toast must carry the host's own words, not the 'cancelled' of this error.
    jest.spyOn(host.biometric, 'enable').mockRejectedValue(new Error('cancelled'));
    await toggleBiometric(true);
    expect(host.get()).toMatchObject({
      biometricOwner: null,
      toast: { text: 'لم يكتمل التحقق، فبقي حفظ الدخول متوقفاً', error: true },
    });
  });
});
