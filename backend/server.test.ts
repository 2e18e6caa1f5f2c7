/*
 * Runs the backend on a real port and talks to it mostly through the Supabase client, so that
 * sign-in, procedures, table reads, storage, functions and realtime are checked over the wire.
 * Each test opens its own server with its own world, and the hook after each test closes whatever
 * was opened. Tests reach around the wire only to steer: control makes calls fail or moves the
 * clock, act lets others do something, and world shows the records. Orders are picked by their
 * seeded numbers, so the tests depend on the state in which the seed leaves those orders.
 */
import { randomUUID } from 'node:crypto';
import { mkdtemp, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as startTimer } from 'node:timers';
import { createClient } from '@supabase/supabase-js';
import ws from 'ws';
import { loginId } from '@/domain/login-id';
import { isRecord } from '@/domain/received-values';
import type { Order } from '@/domain/records/order';
import type { Slot } from '@/domain/records/shipping';
import { captains, seededSignIn } from './seed/people';
import { type RunningServer, type ServerOptions, startServer } from './server';

// The client library needs one at hand, and Node 20 has none.
Object.assign(globalThis, { WebSocket: globalThis.WebSocket ?? ws });

// It also leaves timers behind, which would keep the process alive for ten seconds.
Object.assign(globalThis, {
  // Calls the timer imported from Node, not the global one it replaces, which would call itself
  // without end. An unreferenced timer still fires, but does not keep the process running by
  // itself.
  setTimeout(run: () => void, delay?: number) {
    const timer: unknown = startTimer(run, delay);
    if (isRecord(timer) && typeof timer.unref === 'function') timer.unref();
    return timer;
  },
});

const key = 'local-public-key';
const servers: RunningServer[] = [];

async function openServer(options?: ServerOptions) {
  const server = await startServer(options);
  servers.push(server);
  return server;
}

/**
 * A random storage key keeps the clients of one process apart, and without automatic refresh a
 * token changes only when a test asks for it.
 */
async function signIn({ url }: RunningServer) {
  const client = createClient(url, key, {
    auth: { persistSession: false, autoRefreshToken: false, storageKey: randomUUID() },
  });
  const email = loginId(seededSignIn.phone);
  const { data, error } = await client.auth.signInWithPassword({ email, password: seededSignIn.password });
  if (error) throw error;
  return { client, session: data.session };
}

type Client = Awaited<ReturnType<typeof signIn>>['client'];

async function ordersOf(client: Client): Promise<Order[]> {
  const { data, error } = await client.rpc('working_orders', {
    p_history_limit: 200,
    p_captain: captains.me,
  });
  if (error) throw error;
  return data;
}

/**
 * Searches only what working_orders returns for the captain, so an order in other hands throws
 * here.
 */
async function orderOf(client: Client, number: number): Promise<Order> {
  const order = (await ordersOf(client)).find((one) => one.order_no === number);
  if (!order) throw new Error(`Order ${number} is missing.`);
  return order;
}

afterEach(async () => {
  // Emptying the list while reading it means that no server is closed a second time after the next
  // test.
  await Promise.all(servers.splice(0).map((server) => server.close()));
});

test('a wrong password is refused, a refresh token works once', async () => {
  const server = await openServer();
  const { client, session } = await signIn(server);
  const email = loginId(seededSignIn.phone);
  const wrong = await client.auth.signInWithPassword({ email, password: 'guess' });
  expect(wrong.error?.code).toBe('invalid_credentials');

  const refresh = { refresh_token: session.refresh_token };
  expect((await client.auth.refreshSession(refresh)).data.session?.user.id).toBe(session.user.id);
  // The first refresh has used up this token, so the same request now fails.
  expect((await client.auth.refreshSession(refresh)).error?.code).toBe('refresh_token_not_found');
});

test('a delivery changes every read that depends on it, once its revision is current', async () => {
  const server = await openServer();
  const { client } = await signIn(server);
  const order = await orderOf(client, 1026);
  const custody = async () =>
    (await client.from('captain_balances').select().eq('captain_id', captains.me).maybeSingle()).data
      ?.balance;
  const before = await custody();

  const deliver = (revision: number) =>
    client.rpc('captain_deliver_order', {
      p_order: order.id,
      p_expected_revision: revision,
      p_note: null,
    });
  // One below the current revision stands for a screen that is out of date. The refusal must name
  // its reason in the details and leave the custody alone.
  const conflict = await deliver(order.content_revision - 1);
  expect(JSON.parse(conflict.error?.details ?? '')).toMatchObject({ code: 'revision_changed' });
  expect(await custody()).toBe(before);
  // Also proves that a balance was found; two missing balances would have passed as equal above.
  expect(before).toBeGreaterThan(0);

  expect((await deliver(order.content_revision)).error).toBeNull();
  expect((await orderOf(client, 1026)).status).toBe('delivered');
  // Custody grows by the price of the items alone, without the delivery fee.
  expect(await custody()).toBe(before + Number(order.items_total));
  // The order is already delivered, so this refusal carries no details, unlike the revision
  // conflict above.
  expect((await deliver(order.content_revision)).error).toMatchObject({ code: 'P0001', details: null });
});

test('strangers, unknown names and other captains get nothing', async () => {
  const server = await openServer();
  const { client } = await signIn(server);
  const stranger = createClient(server.url, key, { auth: { persistSession: false, storageKey: 'stranger' } });
  const others = { p_history_limit: 200, p_captain: captains.colleague };

  expect((await client.rpc('no_such_procedure')).error?.code).toBe('PGRST202');
  expect((await client.rpc('working_orders', others)).error?.code).toBe('42501');
  expect((await stranger.rpc('captain_workbench')).error?.code).toBe('42501');
  // A table read without a session gives an empty list where a procedure gives an error.
  expect((await stranger.from('notifications').select()).data).toEqual([]);
  expect((await stranger.rpc('app_brand_logo', { p_app: 'captain' })).error).toBeNull();

  server.control.captain({ active: false });
  expect((await client.rpc('captain_workbench')).error?.code).toBe('42501');
  server.control.session({ revoke: true });
  // The captain is still inactive here, yet the code differs from the one above: the ended session
  // is noticed before the captain's state is looked at.
  expect((await client.rpc('captain_workbench')).error?.code).toBe('PGRST301');
});

test('a photo goes to the place that was named for it, and is read through a signed address', async () => {
  const server = await openServer();
  const { client } = await signIn(server);
  const order = await orderOf(client, 1042);
  const photo = new Uint8Array([0xff, 0xd8, 0xff, 0xd9]);
  const ask = { p_order: order.id, p_request: randomUUID(), p_name: 'notice.jpg', p_kind: 'handoff' };
  // The slot is asked for with the exact size, 4 bytes, and the uploads below are held to it.
  const intent = { ...ask, p_mime: 'image/jpeg', p_size: photo.length };
  const slot: Slot = (await client.rpc('shipping_receipt_intent', intent)).data;
  const upload = (path: string, bytes = photo) =>
    client.storage.from(slot.bucket).upload(path, bytes, { contentType: 'image/jpeg', upsert: false });

  // Nothing has been uploaded yet, so there is nothing to confirm.
  expect((await client.rpc('shipping_receipt_confirm', { p_id: slot.id })).error?.code).toBe('P0001');
  expect((await upload('elsewhere.jpg')).error).toMatchObject({ statusCode: '403' });
  // Nine bytes do not match the four that were announced, although the path is right.
  expect((await upload(slot.path, new Uint8Array(9))).error).toMatchObject({ statusCode: '403' });
  expect((await upload(slot.path)).error).toBeNull();
  expect((await upload(slot.path)).error).toMatchObject({ statusCode: '409' });
  expect((await client.rpc('shipping_receipt_confirm', { p_id: slot.id })).data.id).toBe(slot.id);
  // Repeating the request with the same p_request gives the same slot again, now confirmed, and
  // does not open a second one.
  expect((await client.rpc('shipping_receipt_intent', intent)).data).toEqual({ ...slot, confirmed: true });

  const signed = await client.storage.from(slot.bucket).createSignedUrl(slot.path, 120);
  const address = signed.data?.signedUrl ?? '';
  expect(new Uint8Array(await (await fetch(address)).arrayBuffer())).toEqual(photo);
  // The address was signed for 120 seconds; 121,000 milliseconds puts the server's clock one
  // second past that.
  server.control.clock({ by: 121_000 });
  expect((await fetch(address)).status).toBe(400);
});

test('a change reaches the channel of the captain it concerns, and no other world', async () => {
  const [server, other] = [await openServer(), await openServer()];
  const { client } = await signIn(server);
  const events: string[] = [];
  const channel = client.channel(`captain-native-${captains.me}`);
  for (const table of ['orders', 'captain_payments', 'price_requests', 'notifications'])
    channel.on('postgres_changes', { event: '*', schema: 'public', table }, ({ table: changed }) =>
      events.push(changed),
    );
  // Waits for the subscription to stand, since changes made earlier would not be reported. Any
  // other status leaves the promise open until the test times out.
  await new Promise<void>((resolve) => {
    channel.subscribe((status) => {
      if (status === 'SUBSCRIBED') resolve();
    });
  });

  // The two writes that must stay unheard come first, so that a leaked event would take a place in
  // the list before the expected ones.
  other.act.write_note({ order: 1016, note: 'في عالم آخر' });
  server.act.write_note({ order: 1060, note: 'لزميلتك' });
  server.act.write_note({ order: 1016, note: 'اتصل قبل الوصول' });
  // One note gives two events: the order is updated first, then its notice is added.
  while (events.length < 2) await new Promise((resolve) => setTimeout(resolve, 5));
  expect(events).toEqual(['orders', 'notifications']);
  expect((await orderOf(client, 1016)).note).toBe('اتصل قبل الوصول');
  expect(other.world.orders.find((order) => order.order_no === 1016)?.note).toBe('في عالم آخر');
  await client.realtime.disconnect();
});

test('tests in another process steer the backend over its address', async () => {
  const server = await openServer();
  const { client } = await signIn(server);
  const steer = (command: object) =>
    fetch(`${server.url}/control`, { method: 'POST', body: JSON.stringify(command) });
  const order = await orderOf(client, 1024);
  const deliver = () => client.rpc('deliver_order', { p_order: order.id, p_note: null });

  // The failure holds for one call and leaves the order as it was, so the next call can still
  // deliver it.
  await steer({ do: 'fail', name: 'deliver_order', code: 'OV409', message: 'قديم' });
  expect((await deliver()).error).toMatchObject({ code: 'OV409', message: 'قديم' });
  // Here the delivery is carried out and only its answer is cut off, which is why the order reads
  // as delivered although the caller saw an error.
  await steer({ do: 'lose', name: 'deliver_order' });
  expect((await deliver()).error?.message).toContain('fetch failed');
  expect((await orderOf(client, 1024)).status).toBe('delivered');
  await steer({ do: 'missing', names: ['deliver_order'] });
  expect((await deliver()).error?.code).toBe('PGRST202');
  // Counts the failed, the lost and the missing call alike.
  expect(server.control.calls({ name: 'deliver_order' })).toHaveLength(3);
  expect((await steer({ do: 'nonsense' })).status).toBe(400);
});

test('a device is bound by whoever is signed in, and let go by its secret alone', async () => {
  const server = await openServer();
  const { client, session } = await signIn(server);
  const device = { installation_id: 'phone', secret: 'a'.repeat(64), app_scope: 'captain', fcm_token: '' };
  // Returns the data alone, so a refusal shows up as null.
  const ask = async (action: string, secret = device.secret) => {
    const { data } = await client.functions.invoke('native-device', { body: { ...device, action, secret } });
    return data;
  };

  const bound = await ask('bind');
  expect(bound).toMatchObject({ ok: true, saved: true, account_id: session.user.id });
  await ask('test');
  expect(server.world.pushes.all()).toMatchObject([{ app_scope: 'captain', binding_id: bound.binding_id }]);
  // A wrong secret is refused even while the captain is signed in.
  expect(await ask('unbind', 'b'.repeat(64))).toBeNull();
  await client.auth.signOut({ scope: 'local' });
  expect(await ask('bind')).toBeNull();
  // Signing out does not stop the device from letting go, and doing it again gives the same
  // answer. The two calls run one after the other.
  expect([await ask('unbind'), await ask('unbind')]).toEqual([{ ok: true }, { ok: true }]);
  expect(server.world.devices.all()).toEqual([]);
});

test('the built application is served beside its backend, and nothing outside its folder', async () => {
  // The secret lies one level above the served root, where only a path that climbs out could reach
  // it.
  const folder = await mkdtemp(join(tmpdir(), 'site-'));
  await writeFile(join(folder, 'secret.json'), '{}');
  const root = await mkdtemp(join(folder, 'site-'));
  await writeFile(join(root, 'index.html'), 'the application');
  const { url } = await openServer({ root });
  const get = async (path: string) => {
    const response = await fetch(url + path);
    return [response.status, await response.text()];
  };

  expect(await get('/')).toEqual([200, 'the application']);
  // A path without a file extension gets the index page, so the application can route it; a
  // missing script gets a plain 404.
  expect(await get('/orders')).toEqual([200, 'the application']);
  expect(await get('/missing.js')).toEqual([404, '']);
  // The encoded slash keeps fetch from resolving the two dots itself, so they reach the server as
  // written.
  expect(await get('/..%2Fsecret.json')).toEqual([404, '']);
});
