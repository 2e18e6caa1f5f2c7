/*
 * Exercises transfers and requests for goods through the procedures themselves, on a seeded world.
 * Each test takes its own world from day(), acts as one captain or another, and compares balances
 * and stock with figures read beforehand. Revisions passed to act follow the record: sending gives
 * 1, and each accepted change adds one. The expected messages are fragments of the Arabic
 * refusals, which show which rule answered.
 */
import { randomUUID } from 'node:crypto';
import type { PeerStockRequestDetails, PeerTransferDetails } from '@/domain/records/peer';
import { cashOf } from '../../rules/peers';
import { availableIn, onHand } from '../../rules/stock';
import { captains, warehouses } from '../../seed/people';
import { productId } from '../../seed/products';
import { workingDay } from '../../seed/working-day';
import { createWorld } from '../../world/world';
import { peers } from './peers';

const { me, colleague, neighbour, faraway } = captains;
const soap = productId('S1');

/**
 * The parts of an action a test may need to fix. Left out, id and request are fresh, so two plain
 * calls are two separate actions, and revision is 0.
 */
interface Ids {
  id?: string;
  request?: string;
  revision?: number;
  what?: string;
}

/**
 * Builds a new world on each call, so stock and cash used up in one test do not reach another.
 */
function day() {
  const world = createWorld(workingDay);
  /** Calls as one of the captains does; what is refused leaves nothing behind. */
  function call(by: string, name: string, parameters: object): unknown {
    const captain = world.captains.get(by);
    const user = world.users.get(captain?.auth_user_id ?? '');
    const called = peers[name];
    // Fails with a plain error on a misspelt name, so it cannot pass for a refusal by the rules.
    if (!captain || !user || !called || called.isPublic) throw new Error(`${name} cannot be called.`);
    return world.journal.attempt(() =>
      called.answer(parameters, { name, world, captain, user, origin: 'http://backend' }),
    );
  }
  return {
    world,
    details: (by: string, id: string) =>
      call(by, 'peer_transfer_details', { p_id: id }) as PeerTransferDetails,
    request: (by: string, id: string) =>
      call(by, 'peer_stock_request_details', { p_id: id }) as PeerStockRequestDetails,
    act: (
      by: string,
      p_action: string,
      p_payload: object = {},
      { id = randomUUID(), request = randomUUID(), revision = 0, what = 'peer_transfer_action' }: Ids = {},
    ) => {
      call(by, what, { p_id: id, p_request: request, p_revision: revision, p_action, p_payload });
      // The id is returned so that a test can let act choose it and still refer to the record
      // later.
      return id;
    },
  };
}

const cash = (amount: string, receiver_id = colleague, note = '') => ({
  kind: 'cash',
  receiver_id,
  amount,
  currency: 'ل.س',
  note,
});
const goods = (qty: number, receiver_id = colleague) => ({
  kind: 'stock',
  receiver_id,
  items: [{ product_id: soap, qty }],
  note: '',
});

test('cash is held from its sending on, and moves once however often it is accepted', () => {
  const { world, act, details } = day();
  const before = { mine: cashOf(world, me), hers: cashOf(world, colleague) };
  const request = randomUUID();
  const id = act(me, 'send', cash('100000.50'), { request });
  // Same id and same request as the line before: a repeat that must not hold the money twice.
  act(me, 'send', cash('100000.50'), { id, request });
  // While pending, the balance stays and only the available part falls, by 100000.50 and not
  // 201000 or more.
  expect(cashOf(world, me).cash).toMatchObject({
    balance: before.mine.cash.balance,
    available: before.mine.cash.available - 100_000.5,
  });
  expect(cashOf(world, me).daily_remaining).toBe(Number(before.mine.daily_remaining) - 100_000.5);

  const acceptance = randomUUID();
  act(colleague, 'accept', {}, { id, request: acceptance, revision: 1 });
  // The repeated acceptance still carries revision 1 although the transfer is now at 2; it passes
  // because its request id is already known.
  act(colleague, 'accept', {}, { id, request: acceptance, revision: 1 });
  // With a fresh request id, revision 1 is outdated and refused as stale. Revision 2 is current,
  // so the next call gets past that check and is refused because an accepted transfer offers no
  // further acceptance.
  expect(() => act(colleague, 'accept', {}, { id, revision: 1 })).toThrow('تغيّر السجل');
  expect(() => act(colleague, 'accept', {}, { id, revision: 2 })).toThrow('غير متاح');
  expect(cashOf(world, me).cash.balance).toBe(before.mine.cash.balance - 100_000.5);
  expect(details(colleague, id)).toMatchObject({
    status: 'accepted',
    own_balance_before: before.hers.cash.balance,
    own_balance_after: before.hers.cash.balance + 100_000.5,
    actions: [],
  });
});

test('a dispute keeps the goods reserved, and a correction may use what the transfer holds itself', () => {
  const { world, act, details } = day();
  const free = () => availableIn(world, warehouses.mazzeh).get(soap) ?? 0;
  // Read once before sending; free() looks again each time, so the two can be compared later.
  const all = free();
  const id = act(me, 'send', goods(all));
  expect(free()).toBe(0);
  const found = { note: 'نقص', items: [{ product_id: soap, qty: 1 }] };
  // The dispute reports 1 piece found but releases nothing: the whole quantity stays reserved
  // until the transfer is settled.
  act(colleague, 'dispute', found, { id, revision: 1 });
  expect(free()).toBe(0);
  expect(details(me, id)).toMatchObject({
    actions: ['correct'],
    events: [{ action: 'send' }, { action: 'dispute', note: 'نقص', payload: { items: found.items } }],
  });
  const correction = (qty: number, receiver = colleague) =>
    act(me, 'correct', { ...goods(qty, receiver), note: 'أعدت العد' }, { id, revision: 2 });
  // Free stock is 0 here, yet correcting to the full quantity works, because what this transfer
  // holds counts as available to it. One piece more is refused.
  expect(() => correction(all + 1)).toThrow('المتاح لا يكفي');
  // A correction may change the quantity but not the receiver.
  expect(() => correction(1, neighbour)).toThrow('ثابتان');
  correction(all);

  const shelf = onHand(world, warehouses.midan, soap);
  // Sending, dispute and correction have brought the revision to 3.
  act(colleague, 'accept', {}, { id, revision: 3 });
  expect(onHand(world, warehouses.midan, soap)).toBe(shelf + all);
  // Still 0: the goods went from reserved to gone, without becoming free in between.
  expect(free()).toBe(0);
});

// Each case is meant to trip one rule. 460000.01 is below the amount used for the single transfer
// limit, so with 300000.00 already sent it is the daily limit that refuses it.
test.each<[string, object, string]>([
  ['more than is free', cash('9000000.00'), 'المتاح من عهدتك'],
  ['more than one transfer may hold', cash('500000.01'), 'الحد الأعلى'],
  ['more than is left for the day', cash('460000.01'), 'اليومي'],
  ['another currency', { ...cash('1.00'), currency: 'USD' }, 'عملة'],
  ['nothing', cash('0.00'), 'موجباً'],
  ['another governorate', cash('1.00', faraway), 'محافظتك'],
  ['oneself', cash('1.00', me), 'محافظتك'],
  ['goods to the same warehouse', goods(1, neighbour), 'محافظتك'],
  ['goods that are not there', goods(10_000), 'المتاح لا يكفي'],
])('the server refuses to send %s, and the same request may then succeed', (_, payload, text) => {
  const { act, details } = day();
  act(me, 'send', cash('300000.00'));
  // Both ids are reused after the refusal. The second call succeeds with revision 1, which shows
  // that the refused one neither created the transfer nor used up the request id.
  const ids = { id: randomUUID(), request: randomUUID() };
  expect(() => act(me, 'send', payload, ids)).toThrow(text);
  act(me, 'send', cash('5.00', colleague, 'شكراً'), ids);
  expect(details(me, ids.id)).toMatchObject({ amount: 5, note: 'شكراً', revision: 1 });
  // A captain on neither side is told that the transfer does not exist, not that access is denied.
  expect(() => details(faraway, ids.id)).toThrow('غير موجودة');
});

test('a request for goods becomes a transfer of its own, which only its provider can make', () => {
  const { world, act, request, details } = day();
  const what = 'peer_stock_request_action';
  const wanted = (qty: number) => ({
    provider_id: colleague,
    items: [{ product_id: soap, qty }],
    note: '',
  });
  const stock = onHand(world, warehouses.midan, soap);
  // Asking for one more than the stock is allowed; the shortage comes up only when the provider
  // tries to fulfil it.
  const [tooMuch, id] = [stock + 1, 2].map((qty) => act(me, 'request', wanted(qty), { what }));
  const fulfill = (by: string, asked?: string) =>
    act(by, 'fulfill', { note: '' }, { what, id: asked, revision: 1 });

  expect(() => fulfill(colleague, tooMuch)).toThrow('المتاح لا يكفي');
  expect(() => fulfill(me, id)).toThrow('غير متاح');
  // The provider sees their stock next to the quantity asked for, while the requester gets null.
  expect(request(colleague, id ?? '').items).toMatchObject([{ qty: 2, available: stock }]);
  expect(request(me, id ?? '').items).toMatchObject([{ available: null }]);

  fulfill(colleague, id);
  // Fulfilling links the request to a new transfer, in which the requester is the receiver and
  // must still accept.
  const { transfer_id, status, actions } = request(me, id ?? '');
  expect({ status, actions }).toEqual({ status: 'fulfilled', actions: [] });
  expect(details(me, transfer_id ?? '')).toMatchObject({
    status: 'pending',
    is_sender: false,
    units: 2,
    actions: ['accept', 'dispute', 'reject'],
  });
  // The pending transfer already reserves the 2 pieces.
  expect(availableIn(world, warehouses.midan).get(soap)).toBe(stock - 2);
});
