/*
 * Starts the local server on one of the seeded worlds, chosen on the command line. A wrong world
 * name or a failed start ends the process with its message and exit code 1.
 */
import { parseArgs } from 'node:util';
import { thousandOrders } from './seed/thousand-orders';
import { thousandParcels } from './seed/thousand-parcels';
import { workingDay } from './seed/working-day';
import { startServer } from './server';

const worlds = { day: workingDay, thousand: thousandOrders, parcels: thousandParcels };

/** `node --import tsx backend/main.ts --port 8110 --root dist/web --world day` */
async function main() {
  const { values } = parseArgs({
    options: {
      port: { type: 'string', default: '8100' },
      root: { type: 'string' },
      world: { type: 'string', default: 'day' },
    },
  });
  // Searching the object's own entries means a name such as toString finds nothing and is refused,
  // where a plain index would reach the prototype.
  const world = Object.entries(worlds).find(([name]) => name === values.world)?.[1];
  if (!world) throw new Error(`--world is one of ${Object.keys(worlds).join(', ')}.`);
  await startServer({ world, root: values.root, port: Number(values.port) });
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
