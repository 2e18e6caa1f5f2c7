/*
 * Gives one captain his shipping areas and the collection fees of one carrier. Routes name places
 * by province and area, which are hashed to the ids of the seeded areas. The fee rows are stamped
 * with the world's clock, so its position at the time of the call shows in the data.
 */
import type { World } from '../world/world';
import { captains } from './people';
import { areaId, carriers } from './places';
import { stableId } from './stable-id';

const routes: [province: string, area: string, company: string, deliveryFee: number, days: number | null][] =
  [
    ['حلب', 'الفرقان', carriers.shahba, 30_000, null],
    ['حلب', 'العزيزية', carriers.shahba, 30_000, null],
    ['حمص', 'الإنشاءات', carriers.shahba, 25_000, 5],
    ['اللاذقية', 'الزراعة', carriers.sahel, 35_000, null],
    ['اللاذقية', 'الرمل الشمالي', carriers.sahel, 35_000, null],
  ];

/** Where the captain ships to, with whom, and what the carriers take for collecting. */
export function addShipping(world: World) {
  // The row id is built from province and area without the carrier, so an area may appear only
  // once in the routes. Return days are twice the pickup days, 5 giving 10, while null stays null.
  for (const [province, area, company_id, delivery_fee, days] of routes)
    world.shippingAreas.insert({
      id: stableId(`shipping ${province} ${area}`),
      captain_id: captains.me,
      area_id: areaId(province, area),
      company_id,
      delivery_fee,
      officer_fee: 5_000,
      pickup_days: days,
      return_days: days && days * 2,
    });

  const bands = {
    captain_id: captains.me,
    company_id: carriers.shahba,
    updated_at: world.clock.instant(),
    updated_by_admin: true,
  };
  // Tiers join without gap or overlap in whole amounts, and the last is open-ended with a null
  // limit: 150,000 falls in the second, with a fee of 6,000. The null area_id sets this row apart
  // from the one below, which names a single area.
  world.feeBands.insert({
    ...bands,
    id: stableId('fees general'),
    area_id: null,
    tiers: [
      { from: 0, to: 99_999, fee: 3_000 },
      { from: 100_000, to: 299_999, fee: 6_000 },
      { from: 300_000, to: null, fee: 10_000 },
    ],
  });
  world.feeBands.insert({
    ...bands,
    id: stableId('fees homs'),
    area_id: areaId('حمص', 'الإنشاءات'),
    tiers: [{ from: 0, to: null, fee: 4_500 }],
  });
}
