/*
 * Runs `createPush` against a phone made of doubles, from binding and unbinding to opened
 * notifications. `phone` holds what the doubles answer and record, and they read it at call time,
 * so a test can change the user, the permission or the server's reply in the middle of a binding.
 * `sent` keeps the actions in the order they reached the server, and `stored` is the vault, which
 * outlives one `createPush`.
 */
import type { AuthSession } from '@/core/session/auth-session';
import type { CaptainInstaller } from '@/platform/native-installer';
import type { OpenedNotification } from '@/platform/notifications';
import { createPush, type PushServices } from './create-push';

const order = '0b8f5c1e-6f0a-4f4e-9a51-2f2f6f1a0001';

/** A phone bound to nobody, whose server binds whoever asks. */
function createPhone(change: { config?: object; permission?: string; native?: null } = {}) {
  const stored = new Map<string, unknown>();
  const phone = {
    stored,
    user: 'user-1' as string | undefined,
    permission: change.permission ?? 'granted',
    sent: [] as string[],
    // `bind` accepts the answer only with `saved`, a binding id and the account it asked for, so
    // the reply names whoever is signed in when it is made.
    reply: (action: string): object | Promise<object> => ({
      ok: true,
      ...(action === 'bind' && { saved: true, account_id: phone.user, binding_id: 'binding-1' }),
    }),
    token: jest.fn(async () => 'fcm'),
    requestPermission: jest.fn(async (): Promise<string> => phone.permission),
    // Does nothing until `listen` puts its own listener here; calling `phone.opened` afterwards is
    // a tap.
    received: (_data: unknown) => {},
    opened: (_opened: OpenedNotification) => {},
    launched: null as OpenedNotification | null,
    native: {
      pushState: jest.fn(async () => ({ generation: 7, lastReceivedAt: 5 })),
      flushPush: jest.fn(async () => true),
      savePushBinding: jest.fn(async () => undefined),
      clearPushBinding: jest.fn(async () => undefined),
    },
  };
  const doubles = {
    config: {
      backendUrl: 'https://backend',
      backendKey: 'key',
      appOrigin: 'https://app.test',
      preview: false,
      firebaseConfigured: true,
      ...change.config,
    },
    vault: {
      get: async (key: string) => stored.get(key) ?? null,
      set: async (key: string, value: unknown) => void stored.set(key, value),
    },
    currentSession: async () =>
      phone.user ? ({ user: { id: phone.user }, access_token: 'token' } as AuthSession) : null,
    native: change.native === null ? null : (phone.native as unknown as CaptainInstaller),
    notifications: {
      permission: async () => phone.permission,
      requestPermission: phone.requestPermission,
      token: phone.token,
      createChannel: async () => undefined,
      dismissAll: jest.fn(async () => undefined),
      onReceived: (listener: (data: unknown) => void) => {
        phone.received = listener;
        return () => undefined;
      },
      onOpened: (listener: typeof phone.opened) => {
        phone.opened = listener;
        return () => undefined;
      },
      lastOpened: async () => phone.launched,
    },
    random: { uuid: () => 'installation', bytes: (count: number) => new Uint8Array(count).fill(10) },
    // The HTTP answer succeeds throughout, so a refusal is told by `ok: false` in the body. The
    // action is noted before the reply is awaited, which makes a request that still hangs visible
    // in `sent`.
    fetch: async (_address: string, { body }: { body: string }) => {
      const { action } = JSON.parse(body);
      phone.sent.push(action);
      const reply = await phone.reply(action);
      return { ok: true, json: async () => reply };
    },
  };
  const services = doubles as unknown as PushServices;
  return { phone, services, push: createPush(services) };
}

test('binding tells the server, the native side and the vault, once for callers at the same time', async () => {
  const { phone, push } = createPhone();
  // The second caller has the same account and the same right to ask, so it shares the first one's
  // promise.
  await Promise.all([push.enable(), push.enable()]);
  expect(phone.sent).toEqual(['bind']);
  // `pushState` names no installation, so `device` makes the secret itself: 32 bytes of 10, each
  // written as `0a`, are 64 characters.
  const secret = '0a'.repeat(32);
  expect(phone.native.savePushBinding).toHaveBeenCalledWith(
    'installation',
    secret,
    'fcm',
    'user-1',
    'binding-1',
    7,
  );
  expect(phone.stored.get('device')).toMatchObject({ owner: 'user-1', binding: 'binding-1', secret });
});

test.each([
  ['signed out', {}, 'سجل الدخول أولًا'],
  ['a preview build', { config: { preview: true } }, 'إشعارات FCM تختبر على حزمة الكابتن الأصلية'],
  ['no Firebase', { config: { firebaseConfigured: false } }, 'يلزم تضمين إعداد Firebase في بناء Android'],
  ['no native module', { native: null }, 'خدمة إشعارات Android غير مضمنة في التطبيق'],
  ['no permission', { permission: 'denied' }, 'فعّل الإشعارات من إعدادات الجهاز'],
])('%s: nothing is bound', async (name, change, text) => {
  const { phone, push } = createPhone(change);
  // Set in the vault, since `createPhone` has no option for it.
  if (name === 'signed out') phone.stored.set('logged-out', true);
  // `false` forbids asking, so a denied permission must fail without a prompt.
  await expect(push.enable(false)).rejects.toThrow(text);
  expect(phone.requestPermission).not.toHaveBeenCalled();
  expect(phone.sent).toEqual([]);
});

test('a sign-out while the phone is bound leaves it unbound everywhere', async () => {
  const { phone, push } = createPhone();
  // Falls between the two owner checks: the first still sees `user-1`, and only the one after
  // saving can notice the sign-out and undo the binding.
  phone.native.savePushBinding.mockImplementationOnce(async () => {
    phone.stored.set('logged-out', true);
    phone.user = undefined;
  });
  await expect(push.enable()).rejects.toThrow('تغير الحساب أثناء ربط الجهاز');
  expect(phone.sent).toEqual(['bind', 'unbind']);
  expect(phone.native.clearPushBinding).toHaveBeenCalled();
  // `release` drops the owner and the binding but keeps the installation's id and secret, which
  // the server needs to unbind it.
  expect(phone.stored.get('device')).not.toHaveProperty('binding');
});

test('an unbinding that the server missed is sent again before the next binding', async () => {
  const { phone, push } = createPhone();
  await push.enable();
  const { reply } = phone;
  // Both the server and the native side fail, yet `unbind` resolves; what remains is the mark that
  // the server still has to be told.
  phone.reply = () => ({ ok: false });
  phone.native.clearPushBinding.mockRejectedValueOnce(new Error('busy'));
  await push.unbind();
  expect(phone.sent).toEqual(['bind', 'unbind']);
  expect(phone.stored.get('device')).toMatchObject({ pendingUnbind: true });
  phone.reply = reply;
  phone.sent = [];
  // The stored mark makes `bind` repeat the unbinding first, and clear it before it goes on.
  await push.enable();
  expect(phone.sent).toEqual(['unbind', 'bind']);
});

test('a captain gets a binding of their own, also while the last one is still being bound', async () => {
  const { phone, push } = createPhone();
  const { reply } = phone;
  // Answered from a timer, so the first binding is still running when the second captain asks.
  phone.reply = () => new Promise((resolve) => setTimeout(() => resolve({ ok: false, error: 'busy' })));
  const first = expect(push.enable(false)).rejects.toThrow('busy');
  // Lets the first call read `user-1` as its account before the user changes.
  await new Promise(setImmediate);
  phone.user = 'user-2';
  const second = push.enable(false);
  await first;
  phone.reply = reply;
  // The second call waits for the first to end, ignores its failure and then binds for `user-2`.
  expect(await second).toBe(true);
  expect(phone.stored.get('device')).toMatchObject({ owner: 'user-2' });
});

test('who may be asked for the permission does not share a binding that may not ask', async () => {
  const { phone, push } = createPhone({ permission: 'undetermined' });
  // Grants the prompt without changing `phone.permission`, so the silent call is refused whichever
  // of the two runs first.
  phone.requestPermission.mockImplementationOnce(async () => 'granted');
  const silent = expect(push.enable(false)).rejects.toThrow('فعّل الإشعارات من إعدادات الجهاز');
  expect(await push.enable()).toBe(true);
  await silent;
});

test('a binding waits for the unbinding before it', async () => {
  const { phone, push } = createPhone();
  await push.enable();
  const { reply } = phone;
  let answer = (_: object) => {};
  // Holds back the server's answer to the unbinding until the test calls `answer`.
  phone.reply = () =>
    new Promise((resolve) => {
      answer = resolve;
    });
  const unbound = push.unbind();
  await new Promise(setImmediate);
  phone.reply = reply;
  const bound = push.enable();
  await new Promise(setImmediate);
  // No second `bind` yet: it waits in the queue behind the unbinding. Were it to go ahead, the
  // last write of `release` would replace the new record with one that has no binding.
  expect(phone.sent).toEqual(['bind', 'unbind']);
  answer({ ok: true });
  await Promise.all([unbound, bound]);
  expect(phone.stored.get('device')).toMatchObject({ binding: 'binding-1', pendingUnbind: false });
});

test('a phone that never names itself to Firebase holds nobody up', async () => {
  jest.useFakeTimers();
  const { phone, push } = createPhone();
  phone.token.mockReturnValueOnce(new Promise(() => {}));
  // The expectation is attached before the clock moves, so the rejection finds a handler.
  const refused = expect(push.enable()).rejects.toThrow('تعذّر الاتصال بالخادم');
  // As long as `TOKEN_LIMIT`, the time `bind` gives the token.
  await jest.advanceTimersByTimeAsync(20_000);
  await refused;
  // Later tests wait on `setImmediate`, which fake timers would hold back.
  jest.useRealTimers();
});

// The last column is the order that `onOrder` gets and the number of refreshes. A message for this
// binding causes one or the other; a foreign one causes neither.
test.each([
  ['an order', { url: `/orders?order=${order}` }, [order, 0]],
  ['no order', { url: '/orders' }, [undefined, 1]],
  ['another binding', { binding_id: 'binding-0' }, [undefined, 0]],
  ['another application', { app_scope: 'marketer' }, [undefined, 0]],
])('opening a notification with %s', async (_, change, [opened, refreshed]) => {
  const { phone, push } = createPhone();
  await push.enable();
  const onOrder = jest.fn();
  const onRefresh = jest.fn();
  push.listen(onOrder, onRefresh);
  phone.opened({ id: 'tapped', data: { app_scope: 'captain', binding_id: 'binding-1', ...change } });
  await new Promise(setImmediate);
  expect(onOrder.mock.calls[0]?.[0]).toBe(opened);
  expect(onRefresh).toHaveBeenCalledTimes(Number(refreshed));
});

test('a phone without room for another word still opens what is tapped', async () => {
  const { phone, push, services } = createPhone();
  await push.enable();
  // Replaced only after `enable`, which must still store its binding. From here the list of opened
  // notifications cannot be written, and the tap has to work without it.
  services.vault.set = async () => Promise.reject(new Error('full'));
  const onOrder = jest.fn();
  push.listen(onOrder, jest.fn());
  const data = { app_scope: 'captain', binding_id: 'binding-1', url: `/?order=${order}` };
  phone.opened({ id: 'tapped', data });
  await new Promise(setImmediate);
  expect(onOrder).toHaveBeenCalledWith(order);
});

test('the notification that started the application opens its order only once', async () => {
  const { phone, push, services } = createPhone();
  await push.enable();
  const data = { app_scope: 'captain', binding_id: 'binding-1', url: `/?order=${order}` };
  phone.launched = { id: 'first', data };
  const onOrder = jest.fn();
  // The first `listen` takes up the launch notification and its listeners are removed at once; the
  // second finds it taken and does not ask again.
  push.listen(onOrder, jest.fn())();
  push.listen(onOrder, jest.fn());
  // Android may tell of the same tap twice.
  phone.opened(phone.launched);
  await new Promise(setImmediate);
  expect(onOrder.mock.calls).toEqual([[order]]);

  // The same order under another id is a new tap, so it opens again.
  phone.opened({ id: 'second', data });
  await new Promise(setImmediate);
  expect(onOrder).toHaveBeenCalledTimes(2);

  // Android restores the application hours later, with what started it first.
  const restored = createPush(services);
  // A new `createPush` reads the launch notification afresh. The vault already lists `first`,
  // behind `second`, so it stays closed; remembering only the latest id would open it again.
  restored.listen(onOrder, jest.fn());
  await new Promise(setImmediate);
  expect(onOrder).toHaveBeenCalledTimes(2);
});
