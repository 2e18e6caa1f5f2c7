/*
 * Holds the map of the seeded worlds: provinces with their areas, and the carriers. Ids are
 * computed from names, so other seed code can name a place without reading the world.
 */
import type { World } from '../world/world';
import { stableId } from './stable-id';

// One name stands in two provinces: lists must tell them apart.
const provinces: [name: string, areas: string[]][] = [
  ['دمشق', ['المزة', 'كفرسوسة', 'المالكي', 'الميدان', 'باب توما', 'ركن الدين', 'المهاجرين', 'دمّر']],
  ['ريف دمشق', ['جرمانا', 'صحنايا', 'قدسيا']],
  ['حلب', ['الفرقان', 'العزيزية', 'الميدان']],
  ['حمص', ['الإنشاءات', 'الوعر']],
  ['اللاذقية', ['الزراعة', 'الرمل الشمالي']],
];

export const provinceId = (province: string) => stableId(`province ${province}`);
/**
 * The province is part of the hashed text because الميدان exists in both دمشق and حلب; hashing the
 * area alone would give the two rows one id.
 */
export const areaId = (province: string, area: string) => stableId(`area ${province} ${area}`);

export const carriers = {
  shahba: stableId('carrier shahba'),
  sahel: stableId('carrier sahel'),
};

export function addPlaces(world: World) {
  // The province goes in before its areas, whose province_id refers to it.
  for (const [province, areas] of provinces) {
    world.provinces.insert({ id: provinceId(province), name: province });
    for (const area of areas)
      world.areas.insert({ id: areaId(province, area), name: area, province_id: provinceId(province) });
  }
  world.companies.insert({
    id: carriers.shahba,
    name: 'الشهباء للشحن',
    tracking_url: 'https://track.shahba.test/parcels/{waybill}',
    return_loss_bearer: 'olvessa',
  });
  world.companies.insert({
    id: carriers.sahel,
    name: 'الساحل للنقل',
    tracking_url: '',
    return_loss_bearer: 'captain',
  });
}
