/*
 * Runs a training visit: login brings a challenge, its code brings a session, and the session
 * fetches the view and pays for each later action. The screen reads the store, while the session
 * and a held order stay in the closure. Work goes through run(), which sets busy, clears the old
 * message and turns failures into a new one. Changes are followed by a fresh view from the
 * service.
 */
import { createStore } from 'zustand/vanilla';
import { ascii } from '@/domain/digits';
import { readView, type TrainingView } from './training-records';
import { type TrainingCall, TrainingError } from './training-service';

export interface TrainingState {
  phone: string;
  password: string;
  code: string;
  quantity: string;
  /** Not empty while a code is awaited. */
  challenge: string;
  /** When the code stops being valid, in epoch milliseconds. */
  expiresAt: number;
  now: number;
  view: TrainingView | null;
  isSignedIn: boolean;
  busy: boolean;
  message: string;
}

const initial: TrainingState = {
  phone: '',
  password: '',
  code: '',
  quantity: '1',
  challenge: '',
  expiresAt: 0,
  now: 0,
  view: null,
  isSignedIn: false,
  busy: false,
  message: '',
};

/** One visit to the training service. Its session lives in here only, and ends with it. */
export function createTraining(call: TrainingCall, clock: { now: () => number }, onExit: () => void) {
  const state = createStore<TrainingState>(() => initial);
  const { getState: get, setState: set } = state;
  let session = '';
  /** An order that the service has not accepted yet: it is sent again as it was. */
  let held: { request: string; quantity: number } | null = null;

  /** One piece of work at a time; what fails shows its message. */
  async function run(work: () => Promise<void>) {
    // The test and the set below happen without an await between them, so a second press in the
    // same moment is dropped.
    if (get().busy) return;
    set({ busy: true, message: '' });
    try {
      await work();
    } catch (failure) {
      // Only a 401 during a session ends it. Before sign-in the same status just shows its
      // message, and the challenge stays, so the code can be typed again.
      if (failure instanceof TrainingError && failure.status === 401 && session) {
        session = '';
        set({ isSignedIn: false, view: null, challenge: '' });
      }
      set({ message: failure instanceof Error ? failure.message : 'تعذرت العملية.' });
    } finally {
      set({ busy: false });
    }
  }

  async function beginCode(request: Parameters<TrainingCall>[0]) {
    const { challenge, expiresIn } = await call(request);
    if (!challenge || !expiresIn) throw new Error('تعذّر بدء التحقق.');
    // Read once for both fields, so the countdown starts at its full length: at 1,000,000 with 300
    // seconds the code ends at 1,300,000. The password has done its work by now and is cleared.
    const now = clock.now();
    set({
      code: '',
      password: '',
      challenge: String(challenge),
      now,
      expiresAt: now + Number(expiresIn) * 1000,
    });
  }

  async function loadView() {
    const view = readView(await call({ action: 'view', session }));
    // Thrown before the set, so a failed refresh leaves the earlier view on screen.
    if (!view) throw new Error('تعذّر قراءة الدور.');
    set({ view });
  }

  async function confirm() {
    const { challenge, code } = get();
    const reply = await call({ action: 'verify', challenge, code: ascii(code) });
    if (!reply.session) throw new Error('تعذّر تأكيد الرمز.');
    // Stored before the view is loaded, because loadView() sends it. If that load fails, the visit
    // stays signed in and the view can be fetched again.
    session = String(reply.session);
    set({ isSignedIn: true, challenge: '', code: '' });
    await loadView();
  }

  async function sendOrder() {
    // Without the fallback an empty text would become 0. NaN is not an integer, so the next line
    // refuses it like 0, 21 or 1.5.
    const quantity = Number(ascii(get().quantity) || Number.NaN);
    if (!Number.isInteger(quantity) || quantity < 1 || quantity > 20) throw new Error('اختر كمية بين 1 و20.');
    // A held order keeps its first id and quantity: after 3 got no answer, typing 9 sends 3 again.
    // The service can thus recognise a repeat by its id.
    if (!held) {
      const { request } = await call({ action: 'request-id', session });
      if (!request) throw new Error('تعذر تجهيز طلب التدريب.');
      held = { request: String(request), quantity };
    }
    await call({ action: 'order', session, ...held });
    // Dropped before the view loads, so a failure in loading it does not send the accepted order
    // again.
    held = null;
    await loadView();
  }

  const change = (request: Parameters<TrainingCall>[0]) =>
    run(async () => {
      await call({ ...request, session });
      await loadView();
    });

  return {
    state,
    set,
    tick: () => set({ now: clock.now() }),
    login: () =>
      run(() => beginCode({ action: 'login', phone: ascii(get().phone), password: get().password })),
    resend: () => run(() => beginCode({ action: 'resend', challenge: get().challenge })),
    confirm: () => run(confirm),
    // Needs no service, so it does not go through run(). The phone stays filled in for correction.
    changeNumber: () => set({ challenge: '', code: '', message: '' }),
    reload: () => run(loadView),
    approve: (id: string) => change({ action: 'approve', id }),
    advance: (id: string, to: 'in_delivery' | 'delivered') => change({ action: 'advance', id, to }),
    sendOrder: () => run(sendOrder),
    leave: () =>
      run(async () => {
        // If the logout fails, the lines after it do not run: the message shows and the visit
        // stays open.
        if (session) await call({ action: 'logout', session });
        session = '';
        onExit();
      }),
  };
}

export type Training = ReturnType<typeof createTraining>;
