import type { LedgerKind } from '@/domain/records/custody';
import { book } from '../rules/ledger';
import type { World } from '../world/world';
import { calendar, relive } from './history';
import { captains } from './people';
import { workingDay } from './working-day';

const COUNT = 3000;

/** What is booked in turn; a round of it leaves the custody as it was. */
const movements: readonly [kind: LedgerKind, amount: number, why: string][] = [
  ['collection', 185_000, 'تحصيل طلب'],
  ['collection', 92_500, 'تحصيل طلب'],
  ['wallet_delivery_fee', -15_000, 'أجرة توصيل من الرصيد'],
  ['adjustment', -12_500, 'فرق جرد'],
  ['admin_payment', -250_000, 'تسديد جزئي'],
];

/** A working day with 3,000 more movements of the captain's custody, to measure the ledger with. */
export function thousandMovements(world: World) {
  workingDay(world);
  const { today } = calendar(world.clock.now());
  const booked = Array.from({ length: COUNT / movements.length }, () => movements).flat();
  relive(
    world,
    booked.map(([kind, amount, why], index) => ({
      at: today(index / COUNT),
      happens: () => book(world, captains.me, { kind, amount, why }),
    })),
  );
}
