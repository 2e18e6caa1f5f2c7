/*
 * Tests the handing over of a reward against the seeded day, watching both the stage of the claim
 * and the captain's stock. The first test sends a delivery twice; the second goes through the
 * refusals and checks that nothing moved.
 */
import { availableIn } from '../../rules/stock';
import { captains } from '../../seed/people';
import { productId } from '../../seed/products';
import { stableId } from '../../seed/stable-id';
import { workingDay } from '../../seed/working-day';
import { createActs } from '../../steering/acts';
import { createWorld } from '../../world/world';
import { club } from './club';

/** The seeded day, and a delivery of reward 703: a product that is with the captain. */
function openDay() {
  const world = createWorld(workingDay);
  const reward = () => world.claims.get(stableId('reward 703'));
  // The revision is read at the moment of the call, so a plain deliver() sends the current one.
  // Passing undefined has the same effect, which lets a test change just the captain.
  const deliver = (revision = reward()?.revision, who = captains.me): unknown => {
    const captain = world.captains.get(who);
    const [user] = world.users.all();
    const procedure = club.club_reward_action;
    if (!captain || !user || !procedure || procedure.isPublic) throw new Error('Nobody answers.');
    const parameters = { p_claim: reward()?.claim_id, p_revision: revision, p_action: 'deliver' };
    return world.journal.attempt(() =>
      procedure.answer(parameters, { name: 'club_reward_action', world, captain, user, origin: '' }),
    );
  };
  const shelf = world.captains.get(captains.me)?.warehouse_id ?? '';
  return {
    deliver,
    stage: () => reward()?.stage,
    act: createActs(world),
    // A product that is absent from the shelf counts as 0.
    left: () => availableIn(world, shelf).get(productId('B1')) ?? 0,
  };
}

test('a product leaves the stock once, however often its delivery is sent', () => {
  const { deliver, left } = openDay();
  const before = left();
  expect(deliver()).toMatchObject({ stage: 'fulfilled' });
  expect(deliver()).toMatchObject({ stage: 'fulfilled' });
  expect(left()).toBe(before - 1);
});

test('what may not be handed over stays where it is, and says why', () => {
  const { deliver, stage, left, act } = openDay();
  const before = left();
  // Revision 0 stands for a screen that shows an outdated claim.
  expect(() => deliver(0)).toThrow('تغيّر طلب الجائزة');
  expect(() => deliver(undefined, captains.colleague)).toThrow('ليس معك');
  act.prepare_reward({ reward: 703, stage: 'preparing' });
  // The revision is fresh here, so it is the stage 'preparing' that gets refused.
  expect(() => deliver()).toThrow('غير متاح في حالة');
  expect([stage(), left()]).toEqual(['preparing', before]);
  act.cancel_reward({ reward: 703 });
  // A cancelled claim does not throw: the call answers with its final stage, as it does for one
  // already fulfilled.
  expect(deliver()).toMatchObject({ stage: 'rejected' });
});
