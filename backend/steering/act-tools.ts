/*
 * Gives the acts their shared helpers: finding captains and orders or failing with a readable
 * error, sending an order's captain a notice, and wrapping each act in one attempt on the journal.
 */
import { notify } from '../rules/notices';
import type { OrderRow } from '../world/rows';
import type { World } from '../world/world';
import { command } from './command';

export function found<Value>(value: Value | undefined, what: string): Value {
  if (value === undefined) throw new Error(`There is no ${what}.`);
  return value;
}

/** What every act works with: the world, who is in it, and an attempt that leaves nothing half done. */
export function createActTools(world: World) {
  // Only run is inside the attempt; command deals with the shape and hands over the given values.
  const act: typeof command = (shape, run) =>
    command(shape, (given) => world.journal.attempt(() => run(given)));

  return {
    world,
    act,
    // Goes by position: the first captain in the world is the one at work, the second the
    // colleague.
    me: () => found(world.captains.all()[0], 'captain'),
    colleague: () => found(world.captains.all()[1], 'colleague'),
    orderOf: (number: number): Readonly<OrderRow> =>
      found(
        world.orders.find((order) => order.order_no === number),
        `order ${number}`,
      ),
    tell(order: Readonly<OrderRow>, kind: string, title: string) {
      notify(world, order.captain_id, { kind, title, body: `الطلب #${order.order_no}`, order_id: order.id });
    },
  };
}

export type ActTools = ReturnType<typeof createActTools>;
