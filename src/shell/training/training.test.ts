/*
 * Tests the training object without network or screen, through a mocked call and a clock that
 * stands still. start() builds a fresh object for each test together with the answers of a willing
 * service, and a test changes single answers to play out a failure.
 */
import { createTraining } from './training';
import { type TrainingCall, TrainingError } from './training-service';

function start() {
  const time = { now: 1_000_000 };
  // Looked up at the moment of each call, so a test can replace or delete an answer midway. An
  // action that is not listed gets an empty record.
  const answers: Record<string, () => Record<string, unknown>> = {
    login: () => ({ challenge: 'c1', expiresIn: 300 }),
    verify: () => ({ session: 's1' }),
    view: () => ({ user: { name: 'هدى', role: 'marketer', approved: true } }),
    'request-id': () => ({ request: 'r1' }),
  };
  // Being async, it turns an answer that throws into a rejected promise, just as the real call
  // fails.
  const call = jest.fn<ReturnType<TrainingCall>, Parameters<TrainingCall>>(
    async ({ action }) => answers[action]?.() ?? {},
  );
  const onExit = jest.fn();
  const training = createTraining(call, { now: () => time.now }, onExit);
  const signIn = async () => {
    // Typed in Arabic-Indic digits on purpose; the first test expects 0944111222 and 739517 to be
    // sent.
    training.set({ phone: '٠٩٤٤١١١٢٢٢', password: 'secret' });
    await training.login();
    training.set({ code: '٧٣٩٥١٧' });
    await training.confirm();
  };
  return { answers, call, onExit, training, signIn, shown: training.state.getState };
}

test('digits of any script sign in', async () => {
  const { call, signIn, shown } = start();
  await signIn();
  // The order counts: the challenge from login goes into verify, and the session from verify into
  // view.
  expect(call.mock.calls.slice(0, 3)).toEqual([
    [{ action: 'login', phone: '0944111222', password: 'secret' }],
    [{ action: 'verify', challenge: 'c1', code: '739517' }],
    [{ action: 'view', session: 's1' }],
  ]);
  expect(shown()).toMatchObject({ view: { user: { name: 'هدى' } }, password: '', busy: false });
});

// The first two lie just outside 1 to 20, one is empty and one is not whole.
test.each(['0', '21', '', '1.5'])('a quantity of "%s" is not sent', async (quantity) => {
  const { call, training, signIn, shown } = start();
  await signIn();
  // Forgets the calls of the sign-in, so the last check speaks of sendOrder() alone.
  call.mockClear();
  training.set({ quantity });
  await training.sendOrder();
  expect(shown().message).toBe('اختر كمية بين 1 و20.');
  expect(call).not.toHaveBeenCalled();
});

test('an order that got no answer is sent again as it was', async () => {
  const { answers, call, training, signIn } = start();
  await signIn();
  // A plain Error stands for a lost answer: the service may or may not have the order.
  answers.order = () => {
    throw new Error('تعذر الاتصال بالتدريب.');
  };
  training.set({ quantity: '3' });
  await training.sendOrder();
  // The action now gets the empty record, which counts as accepted.
  delete answers.order;
  training.set({ quantity: '9' });
  await training.sendOrder();
  const orders = call.mock.calls.flatMap(([request]) => (request.action === 'order' ? [request] : []));
  // Both calls carry the request id and the quantity 3, although 9 was typed before the second.
  expect(orders).toEqual(Array(2).fill({ action: 'order', session: 's1', request: 'r1', quantity: 3 }));
});

test('a session that the service ended leads back to the number, and leaving asks nothing more', async () => {
  const { answers, call, onExit, training, signIn, shown } = start();
  await signIn();
  answers.view = () => {
    // The 401 is what ends the session; a plain Error would leave the account signed in.
    throw new TrainingError('انتهت الجلسة', 401);
  };
  await training.reload();
  expect(shown()).toMatchObject({ isSignedIn: false, view: null, message: 'انتهت الجلسة' });
  call.mockClear();
  await training.leave();
  // With the session gone there is nothing to log out from, so leaving goes straight to onExit.
  expect(call).not.toHaveBeenCalled();
  expect(onExit).toHaveBeenCalled();
});
