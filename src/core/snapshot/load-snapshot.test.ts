import { AccessError, NetworkError } from '@/core/backend/errors';
import { fakeBackend, json } from '@/core/backend/fake-backend';
import type { AuthSession } from '@/core/session/auth-session';
import type { Captain } from '@/domain/records/captain';

const captain: Captain = {
  id: 'c',
  name: 'سامر',
  phone: '0999999999',
  email: 'a@b.c',
  warehouse_id: null,
  active: true,
  auth_user_id: 'u',
};

const session: AuthSession = {
  access_token: 'token',
  refresh_token: 'refresh',
  token_type: 'bearer',
  expires_in: 3600,
  expires_at: 1_900_000_000,
  user: { id: 'u', app_metadata: {}, user_metadata: {}, aud: '', created_at: '' },
};

class Refusal {
  constructor(
    readonly status: number,
    readonly code: string,
  ) {}
}

const missing = new Refusal(404, 'PGRST202');
const refused = new Refusal(400, 'OV403');
const broken = new Refusal(400, '23505');
const deposits = { rows: [], custody: 5, counts: { open: 0, done: 0 } };

/** A server that answers null, but for what a test tells otherwise. */
function server(given: Record<string, unknown> = {}) {
  const answers = { ...given };
  const { api, sent } = fakeBackend(({ path }) => {
    const answer = answers[path.replace(/^\/rest\/v1\/(rpc\/)?/, '').replace(/\?.*/, '')] ?? null;
    if (answer === 'cut') throw new TypeError('cut');
    if (answer instanceof Refusal) return json({ code: answer.code, message: 'no' }, answer.status);
    return json(answer);
  });
  return { answers, sent, load: (who = captain) => api.load(session, who) };
}

test('asks everything at once', async () => {
  const { sent, load } = server();
  await load();
  expect(sent.map(({ path, body }) => (body ? [path, body] : decodeURIComponent(path)))).toEqual([
    ['/rest/v1/rpc/working_orders', { p_history_limit: 200, p_captain: 'c' }],
    '/rest/v1/stock?select=product_id,qty,products(name)&warehouse_id=eq.00000000-0000-0000-0000-000000000000',
    '/rest/v1/captain_payments?select=*&captain_id=eq.c&order=created_at.desc',
    '/rest/v1/captain_balances?select=*&captain_id=eq.c',
    '/rest/v1/settings?select=*',
    '/rest/v1/price_requests?select=*&order=created_at.desc&limit=300',
    '/rest/v1/notifications?select=*&order=created_at.desc&limit=150',
    ['/rest/v1/rpc/captain_workbench', {}],
    ['/rest/v1/rpc/captain_withdrawals', {}],
    ['/rest/v1/rpc/captain_stock', {}],
    ['/rest/v1/rpc/captain_operations', {}],
    [
      '/rest/v1/rpc/peer_transfer_page',
      { p_filters: { direction: 'incoming', status: 'open' }, p_offset: 0 },
    ],
    [
      '/rest/v1/rpc/peer_stock_request_page',
      { p_filters: { direction: 'incoming', status: 'requested' }, p_offset: 0 },
    ],
    ['/rest/v1/rpc/captain_stock_holds', {}],
    ['/rest/v1/rpc/captain_invest_deposits', { p_state: 'open', p_offset: 0 }],
  ]);
});

test('an empty server makes an empty day', async () => {
  const snapshot = await server().load();
  expect(snapshot).toMatchObject({
    owner: 'u',
    captain,
    orders: [],
    stock: [],
    payments: [],
    balance: null,
    settings: {},
    peerAttention: 0,
    peerAvailable: true,
    tokenUntil: 1_900_000_000_000,
  });
  expect(snapshot.operations).toBeUndefined();
});

test('puts the answers together', async () => {
  const operations = { followups: [], revisions: [], decisions: [], settings: [], areas: [] };
  const { load } = server({
    stock: [
      { product_id: 'a', qty: 3, products: { name: 'A' } },
      { product_id: 'b', qty: 1, products: { name: 'B' } },
    ],
    captain_stock: { rows: [{ product_id: 'a', reserved: '2', image: 'a.png' }] },
    settings: [
      { key: 'currency', value: 'old' },
      { key: 'currency', value: 'ل.س' },
    ],
    captain_operations: operations,
    peer_transfer_page: { attention: 2 },
    peer_stock_request_page: { total: 3 },
    captain_stock_holds: [],
  });
  expect(await load()).toMatchObject({
    stock: [
      { product_id: 'a', qty: 3, reserved: 2, image: 'a.png', category: null, barcode: null },
      { product_id: 'b', qty: 1, reserved: 0 },
    ],
    settings: { currency: 'ل.س' },
    operations: { ...operations, settings: {} },
    peerAttention: 5,
    holds: [],
  });
});

test('leaves out what the server lacks', async () => {
  const stock = [{ product_id: 'a', qty: 3, products: { name: 'A' } }];
  const snapshot = await server({
    stock,
    captain_workbench: missing,
    captain_stock: missing,
    captain_operations: missing,
    peer_transfer_page: missing,
    captain_stock_holds: broken,
    captain_invest_deposits: missing,
  }).load();
  expect(snapshot).toMatchObject({ stock, peerAvailable: false });
  expect(JSON.parse(JSON.stringify(snapshot))).not.toHaveProperty(['workbench']);
  expect(snapshot.holds).toBeUndefined();
});

test.each([
  ['a required read', { settings: 'cut', captain_workbench: broken }, NetworkError],
  ['an optional read that failed', { captain_workbench: 'cut' }, NetworkError],
  ["another captain's order", { working_orders: [{ id: 'o', captain_id: 'x' }] }, AccessError],
])('fails on %s', async (_, answers, expected) => {
  await expect(server(answers).load()).rejects.toThrow(expected);
});

test('shows the last deposits again while the server does not answer, to their captain only', async () => {
  const { answers, load } = server({ captain_invest_deposits: deposits });
  const shown = async (who?: Captain) => (await load(who)).investDeposits?.custody;
  expect(await shown()).toBe(5);
  answers.captain_invest_deposits = 'cut';
  expect(await shown()).toBe(5);
  expect(await shown({ ...captain, id: 'd' })).toBeUndefined();

  answers.captain_invest_deposits = deposits;
  await load();
  answers.captain_invest_deposits = refused;
  expect(await shown()).toBeUndefined();
  answers.captain_invest_deposits = 'cut';
  expect(await shown()).toBeUndefined();
});
