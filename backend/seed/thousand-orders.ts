/*
 * Fills a world with one captain's orders, spread over the last days, by moving the world's clock
 * before each order is placed. Customers, statuses and lines are worked out from the loop index,
 * so the same lists give the same orders again. The base records and the stock must be added
 * first, because areas and products are read back from the world.
 */
import { placeOrder } from '../rules/orders/placing';
import type { World } from '../world/world';
import { captains } from './people';
import { addStock } from './products';
import { stableId } from './stable-id';
import { addBusiness } from './working-day';

const COUNT = 1000;
const MINUTE = 60_000;

const first = ['رنا', 'هدى', 'سوسن', 'ميساء', 'عبير', 'دعاء', 'لينا', 'فرح', 'نجلاء', 'وفاء', 'أمل'];
const last = ['العلي', 'منصور', 'قباني', 'درويش', 'سليمان', 'الصباغ', 'حداد', 'الزعبي', 'عيسى'];
const streets = ['الشارع الرئيسي', 'خلف المدرسة', 'قرب الحديقة', 'فوق الصيدلية، الطابق الثالث', 'جانب الفرن'];
const statuses = [
  'assigned',
  'assigned',
  'in_delivery',
  'in_delivery',
  'no_answer',
  'closed',
  'other',
] as const;

/**
 * Wraps round the list, so index 9 in a list of 8 gives item 1. An empty list makes the index NaN,
 * finds nothing and throws.
 */
function pick<Value>(list: readonly Value[], index: number): Value {
  const value = list[index % list.length];
  if (value === undefined) throw new Error('The list is empty.');
  return value;
}

/** A captain with 1,000 open orders, to measure lists and refreshes with. */
export function thousandOrders(world: World) {
  addBusiness(world);
  addStock(world, 1000);
  const products = world.products.all();
  const areas = world.areas.all().slice(0, 8);
  const now = world.clock.now();
  for (let index = 0; index < COUNT; index++) {
    // Orders lie seven minutes apart: the first is placed 7,000 minutes before now, the last 7
    // minutes before.
    world.clock.moveTo(now - (COUNT - index) * 7 * MINUTE);
    const area = pick(areas, index * 3);
    const status = pick(statuses, index);
    const started = status !== 'assigned';
    // Gives one to three lines: index 5 keeps 5, 26 and 57, while index 6 keeps only 6.
    const lines = [index, index * 5 + 1, index * 11 + 2].slice(0, 1 + (index % 3));
    placeOrder(
      world,
      {
        id: stableId(`order ${index + 1}`),
        order_no: index + 1,
        captain_id: captains.me,
        status,
        customer_name: `${pick(first, index)} ${pick(last, index * 7)}`,
        customer_phone: `0900${String(600_000 + index)}`,
        governorate: 'دمشق',
        province_id: area.province_id,
        area_id: area.id,
        customer_address: `دمشق، ${area.name}، ${pick(streets, index)}`,
        delivery_fee: 15_000,
        fulfillment_warehouse_id: started ? world.captains.get(captains.me)?.warehouse_id : null,
        note: index % 4 === 0 ? 'الرجاء الاتصال قبل الوصول' : null,
      },
      lines.map((line) => ({ product: pick(products, line), qty: 1 + (line % 2) })),
    );
  }
  world.clock.moveTo(Date.now());
}
