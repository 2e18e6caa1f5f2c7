/*
 * Runs createComposition against a simulated line that loses requests or answers, refuses, or
 * changes the signed-in user. Each test opens one or more compositions on the same line, presses
 * send or verify, and then compares three things: the composition's state, what the server
 * recorded, and what the device kept. Reopening from the kept draft stands in for an application
 * that was closed. Fake timers are used where the delayed writing of drafts matters, and have to
 * be set back to real ones at the end.
 */
import { AccessError, RefusalError } from '@/core/backend/errors';
import type { PeerTransferDetails } from '@/domain/records/peer';
import { type PeerDraftEnvelope, type PeerPending, restorePeerDraft } from '@/peers/rules/drafts';
import { draftPlace } from '@/peers/sending/draft-place';
import { createLine, everyFate } from '@/peers/sending/line.fixture';
import { type CompositionStart, createComposition } from './composition';

/**
 * Has to match, letter for letter, what deliver says when an outcome is lost.
 */
const UNSURE = 'انقطع الاتصال قبل استلام النتيجة. حفظنا مرجع الإرسال للتحقق أو إعادة المحاولة بأمان.';

/**
 * Object.assign returns the line itself, not a copy, so setting `fates`, `refusal` or `user` on
 * the result reaches compositions that are already open.
 */
function world() {
  const line = createLine();

  const restored = () => restorePeerDraft(line.kept, 'samer');

  /** Opens the composer on what the device keeps. */
  function open(start: Partial<CompositionStart> = {}) {
    // `start` is spread last, so a test can replace the restored draft or add a correction.
    const composition = createComposition(
      {
        api: {
          peerAction: line.record,
          // The details carry nothing but the id, so the tests can compare no other field of a
          // transfer that was read back.
          peerDetails: (id) => line.read(id, { id } as PeerTransferDetails),
        },
        currentSession: line.currentSession,
        drafts: draftPlace<PeerDraftEnvelope>(line.store, 'samer', 'peer-draft'),
      },
      { owner: 'samer', kind: 'cash', initial: restored(), ...start },
    );
    // Without show() nothing would be sent: deliver stops after writing the draft when the
    // composition is not shown.
    const close = composition.show();
    // Stands in for the composer's own preparation and skips its payload rules. send() calls it
    // when nothing is pending, so a second press after a lost answer repeats the old payload.
    const begin = (): PeerPending => {
      const { id, request, amount } = composition.get().draft;
      return { id, request, revision: 0, action: 'send', payload: { amount } };
    };
    return { ...composition, close, press: () => composition.send(begin) };
  }
  return Object.assign(line, { open, restored });
}

test('whichever requests and answers are lost, one transfer is made and nothing stays behind', async () => {
  for (const fates of everyFate(6)) {
    const here = world();
    here.fates = [...fates];
    let composition = here.open();
    composition.edit({ amount: '100' });
    await composition.press();
    // The captain verifies, sends again, or comes back after the phone has closed the application.
    for (let turn = 0; !composition.get().end && turn < 9; turn++) {
      // Nine turns give each of the three ways back three tries. A composition that never ends
      // leaves the loop and fails at the `sent` check below instead of hanging.
      expect(composition.get()).toMatchObject({ isUncertain: true, isRunning: false });
      // This edit must be ignored because the outcome is open; the payload check after the loop
      // still finds 100.
      composition.edit({ amount: '200' });
      if (turn % 3 === 0) await composition.verify();
      else if (turn % 3 === 1) await composition.press();
      else {
        const { pending } = composition.get();
        // The old composition is deliberately not closed, so the new one depends on what was
        // written before the request went out.
        composition = here.open();
        expect(composition.get().pending).toEqual(pending);
        await composition.verify();
      }
    }
    expect(composition.get().end?.kind).toBe('sent');
    expect([...here.recorded.values()]).toHaveLength(1);
    // Calls are compared as text, so one distinct entry means that every repeat had the same ids,
    // revision, action and payload.
    expect(new Set(here.calls.map((call) => JSON.stringify(call))).size).toBe(1);
    expect(here.calls[0]?.at(-1)).toEqual({ amount: '100' });
    expect(here.kept).toBeNull();
  }
});

test('a refused draft keeps its ids, and is sent again under them', async () => {
  const here = world();
  const composition = here.open();
  const { id, request } = composition.get().draft;
  composition.edit({ amount: '100' });
  here.refusal = new Error('المبلغ كبير');
  await composition.press();
  expect(composition.get()).toMatchObject({ message: 'المبلغ كبير', pending: null, isUncertain: false });
  expect(here.kept).toMatchObject({ draft: { id, request, amount: '100' } });
  // The key has to be absent, not null: createComposition takes any value but undefined for a
  // begun send and would open as uncertain.
  expect(here.kept).not.toHaveProperty('pending');

  here.refusal = null;
  composition.edit({ amount: '50' });
  expect(composition.get().message).toBe('');
  await composition.press();
  // The recorded values are peerAction's arguments in order. The single entry holds 50, so the
  // refused 100 left nothing on the server.
  expect([...here.recorded.values()]).toEqual([[id, request, 0, 'send', { amount: '50' }]]);
});

test.each<[string, (here: ReturnType<typeof world>) => void, string]>([
  [
    'an expired session',
    (here) => {
      here.refusal = new AccessError();
    },
    'انتهت صلاحية الوصول؛ أعد تسجيل الدخول',
  ],
  [
    'a service that was switched off',
    (here) => {
      here.refusal = new RefusalError('العمليات متوقفة حالياً', 'OV403');
    },
    'العمليات متوقفة حالياً',
  ],
  [
    'a server without the procedure',
    (here) => {
      here.refusal = new Error('Could not find the function');
    },
    'العمليات بين الكباتن غير متاحة بعد على الخادم.',
  ],
  [
    'another account',
    (here) => {
      here.user = 'lama';
    },
    'تغيّر حساب الدخول. افتح العملية من الحساب الحالي.',
  ],
])('%s says nothing about a send that was begun before', async (_, happen, text) => {
  const here = world();
  const composition = here.open();
  composition.edit({ amount: '100' });
  // Both attempts of sendTwice end without an answer, which leaves the send open before the row's
  // trouble sets in.
  here.fates = ['fine', 'answer lost', 'request lost'];
  await composition.press();
  expect(composition.get()).toMatchObject({ message: UNSURE, isUncertain: true });
  const { pending } = composition.get();

  happen(here);
  await composition.press();
  // For a repeat, deliver gives up the pending send on a `refused` outcome alone. Other failures
  // change the message and keep the reference, since the first attempt may have been recorded.
  expect(composition.get()).toMatchObject({ message: text, isUncertain: true, pending });
  expect(here.restored()?.pending).toEqual(pending);
});

test('nobody else verifies a send, and a lost connection is nobody else', async () => {
  const here = world();
  // Two losses are needed, because the first is followed by another attempt at once.
  here.fates = ['request lost', 'request lost'];
  const composition = here.open();
  composition.edit({ amount: '100' });
  await composition.press();
  expect(composition.get().message).toBe(UNSURE);
  here.user = 'lama';
  await composition.verify();
  expect(composition.get().message).toBe('تغيّر حساب الدخول قبل الإرسال.');
  // Neither the lost requests nor the stranger's verification counts as a call that reached the
  // server.
  expect(here.calls).toEqual([]);
});

/** The server has recorded the transfer, the phone never heard of it, and a repeat is refused. */
async function recordedUnheard() {
  const here = world();
  const composition = here.open();
  composition.edit({ amount: '100' });
  here.fates = ['fine', 'answer lost', 'request lost'];
  await composition.press();
  // Set after the press, so that only later attempts meet the refusal.
  here.refusal = new Error('سُجّلت من قبل');
  return { here, composition };
}

test('what the server recorded is sent, though it refuses to hear of it again', async () => {
  const { here, composition } = await recordedUnheard();
  // A repeated send passes true as the last argument of attempt, and the recorded transfer then
  // counts as done. Verification passes false and ends as refused, as the next test shows.
  await composition.press();
  expect(composition.get().end).toMatchObject({ kind: 'sent', transfer: { id: composition.get().draft.id } });
  expect(here.kept).toBeNull();
});

test('a refused verification offers what the server holds, and then gives the send up for it', async () => {
  const { here, composition } = await recordedUnheard();
  await composition.verify();
  const { id } = composition.get().draft;
  expect(composition.get()).toMatchObject({ message: 'سُجّلت من قبل', isUncertain: true, current: { id } });
  await composition.review();
  expect(composition.get().end).toMatchObject({ kind: 'reviewed', transfer: { id } });
  expect(here.kept).toBeNull();
});

const corrected = 'cccccccc-cccc-cccc-cccc-cccccccccccc';
/**
 * Holds just the fields these tests need, hence the cast. The amount 40_000 becomes the text
 * "40000" in the correction's draft.
 */
const correction = {
  id: corrected,
  kind: 'cash',
  receiver_id: 'lama',
  receiver_name: 'لمى',
  amount: 40_000,
  items: [],
} as unknown as PeerTransferDetails;

test('a refused correction leaves nothing that could go out as a new transfer', async () => {
  jest.useFakeTimers();
  const here = world();
  here.refusal = new Error('المبلغ كبير');
  const correcting = here.open({ correction });
  const begin = (): PeerPending => ({
    id: corrected,
    request: correcting.get().draft.request,
    revision: 2,
    action: 'correct',
    payload: {},
  });
  // While the correction is at hand, dismiss removes the kept draft but leaves the ids, so the
  // captain can try again under them.
  await correcting.send(begin);
  expect(correcting.get().draft.id).toBe(corrected);
  expect(here.kept).toBeNull();

  // The phone closed the application in the middle of it, and the captain resumes it as a kept draft.
  here.refusal = null;
  here.fates = ['fine', 'answer lost', 'request lost'];
  await correcting.send(begin);
  correcting.close();
  // Opened without `correction`: the pending action alone now tells that this was one.
  const resumed = here.open();
  expect(resumed.get().pending).toEqual(begin());
  here.refusal = new Error('المبلغ كبير');
  await resumed.press();
  // Goes well past the 160 ms writing delay, so a late write would be noticed.
  await jest.advanceTimersByTimeAsync(1000);
  expect(resumed.get()).toMatchObject({ pending: null, message: 'المبلغ كبير', draft: { amount: '' } });
  // The resumed draft gets fresh ids, since under the corrected transfer's id it would go out as a
  // new one.
  expect(resumed.get().draft.id).not.toBe(corrected);
  expect(here.kept).toBeNull();
  resumed.edit({ note: 'جديد' });
  await jest.advanceTimersByTimeAsync(200);
  expect(here.kept).toMatchObject({ draft: resumed.get().draft });
  jest.useRealTimers();
});

test('what is typed last is kept also when the composer closes at once, and an empty one keeps nothing', async () => {
  jest.useFakeTimers();
  const here = world();
  here.open().close();
  await jest.advanceTimersByTimeAsync(200);
  expect(here.kept).toBeNull();

  const composition = here.open();
  composition.edit({ note: 'قبل الخامسة' });
  composition.close();
  // No time passes here, so the note can only have been written by the flush on closing.
  await jest.advanceTimersByTimeAsync(0);
  expect(here.restored()?.draft.note).toBe('قبل الخامسة');

  const emptied = here.open();
  // A blank draft is still written when one was kept before; otherwise the old note would come
  // back.
  emptied.edit({ note: '' });
  await jest.advanceTimersByTimeAsync(200);
  expect(here.restored()?.draft).toEqual({ ...composition.get().draft, note: '' });
  jest.useRealTimers();
});

test('a send that ends after its screen has gone leaves the next draft alone', async () => {
  const here = world();
  const first = here.open();
  first.edit({ amount: '100' });
  const sending = first.press();
  // Waits until the call has reached the line. Closing earlier would make deliver stop before
  // sending.
  while (here.calls.length === 0) await Promise.resolve();
  first.close();
  const second = here.open({ initial: null });
  second.edit({ amount: '7' });
  // Puts the second draft on the device directly, without waiting for the writing delay.
  here.kept = { schema: 1, owner: 'samer', draft: second.get().draft };
  await sending;
  expect(here.recorded.size).toBe(1);
  // finish removes by the first send's request, so the draft with another request has to survive.
  expect(here.restored()?.draft.request).toBe(second.get().draft.request);
});
