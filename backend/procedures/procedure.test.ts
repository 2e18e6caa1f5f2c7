/*
 * Checks two promises of the procedure layer: a change sent again under the same request id gets
 * its first answer back, and parameters of the wrong shape are refused with the name of the field
 * at fault. The sends share one call object, because the remembered answers live in its world.
 */
import { randomUUID } from 'node:crypto';
import { captains } from '../seed/people';
import { addBusiness } from '../seed/working-day';
import { refuse } from '../world/refusal';
import { createWorld } from '../world/world';
import { id, optional, record, whole } from './parameters';
import { onceEach } from './procedure';

function openCall() {
  const world = createWorld(addBusiness);
  const captain = world.captains.get(captains.me);
  const [user] = world.users.all();
  if (!captain || !user) throw new Error('Nobody is there.');
  return { name: 'count', world, captain, user, origin: '' };
}

test('a request counts once, and a refused one not at all', () => {
  const call = openCall();
  let total = 0;
  const add = onceEach('p_request', { p_request: id, p_by: whole() }, (_, { p_by }) => {
    if (p_by > 10) throw refuse('كثير');
    total += p_by;
    return total;
  });
  const send = (p_request: string, p_by: number) =>
    add.isPublic ? null : add.answer({ p_request, p_by }, call);

  const [first, second] = [randomUUID(), randomUUID()];
  // The refusal is thrown before an answer is stored, so `first` is still free for the sends
  // below.
  expect(() => send(first, 11)).toThrow('كثير');
  // The third send repeats `first` with 5 and still gets 1, since the key holds the request id and
  // not the amount. The second id then adds 2, which gives 3.
  expect([send(first, 1), send(first, 1), send(first, 5), send(second, 2)]).toEqual([1, 1, 1, 3]);
});

test.each([
  [{ order: 1 }, 'order: expected a UUID'],
  [{}, 'order: expected a UUID'],
  [{ order: randomUUID(), pieces: 1.5 }, 'pieces: expected a whole number'],
  [{ order: randomUUID(), piece: 1 }, 'piece is unknown'],
])('the parameters %j are refused by name', (given, message) => {
  expect(() => record({ order: id, pieces: optional(whole()) })(given)).toThrow(message);
});
