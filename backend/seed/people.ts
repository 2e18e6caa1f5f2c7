/*
 * Puts the captains, their sign-in users, the three warehouses and the settings into a world. Ids
 * are hashed from fixed names, so other seed code can refer to a captain or warehouse without
 * looking up its row. A table of people holds plain names and phones; on insertion each entry
 * becomes a user and a captain row that points to that user.
 */
import { loginId } from '@/domain/login-id';
import type { CaptainRow } from '../world/rows';
import type { World } from '../world/world';
import { areaId, provinceId } from './places';
import { stableId } from './stable-id';

/** Signs in to the seeded worlds. */
export const seededSignIn = { phone: '0900000100', password: 'captain-2468' };

export const captains = {
  me: stableId('captain samer'),
  /** Of the same governorate, with a warehouse of her own. */
  colleague: stableId('captain lama'),
  /** Of the same governorate and the same warehouse. */
  neighbour: stableId('captain yazan'),
  faraway: stableId('captain karam'),
};

export const warehouses = {
  mazzeh: stableId('warehouse mazzeh'),
  midan: stableId('warehouse midan'),
  aleppo: stableId('warehouse aleppo'),
};

/**
 * Province and areas are written as names and turned into ids later. They must be spelled as in
 * the places table, because the hash accepts any text and a typo gives an id that no area row has.
 */
interface Person {
  id: string;
  name: string;
  phone: string;
  password: string;
  warehouse: string;
  province: string;
  areas: string[];
}

const people: Person[] = [
  {
    id: captains.me,
    name: 'سامر الخطيب',
    ...seededSignIn,
    warehouse: warehouses.mazzeh,
    province: 'دمشق',
    areas: ['المزة', 'كفرسوسة', 'المالكي', 'المهاجرين', 'دمّر'],
  },
  {
    id: captains.colleague,
    name: 'لمى الحسن',
    phone: '0900000200',
    password: 'captain-2468',
    warehouse: warehouses.midan,
    province: 'دمشق',
    areas: ['الميدان', 'باب توما', 'ركن الدين'],
  },
  {
    id: captains.neighbour,
    name: 'يزن الأحمد',
    phone: '0900000300',
    password: 'captain-2468',
    warehouse: warehouses.mazzeh,
    province: 'دمشق',
    areas: ['المزة', 'دمّر'],
  },
  {
    id: captains.faraway,
    name: 'كرم شامي',
    phone: '0900000400',
    password: 'captain-2468',
    warehouse: warehouses.aleppo,
    province: 'حلب',
    areas: ['الفرقان', 'العزيزية', 'الميدان'],
  },
];

/**
 * The payment code takes the last four digits of the phone, so a phone ending in 0100 gives
 * SC-0100. Phones must differ in those digits to keep the codes apart.
 */
const captainRow = ({ id, name, phone, warehouse, province, areas }: Person, user: string): CaptainRow => ({
  id,
  name,
  phone,
  email: loginId(phone),
  warehouse_id: warehouse,
  active: true,
  auth_user_id: user,
  province_id: provinceId(province),
  area_ids: areas.map((area) => areaId(province, area)),
  payment_account: { code: `SC-${phone.slice(-4)}`, account_name: name },
  takes_deposits: true,
});

export function addPeople(world: World) {
  world.warehouses.insert({ id: warehouses.mazzeh, name: 'مستودع المزة' });
  world.warehouses.insert({ id: warehouses.midan, name: 'مستودع الميدان' });
  world.warehouses.insert({ id: warehouses.aleppo, name: 'مستودع حلب' });
  for (const person of people) {
    // The user id hangs on the phone, the captain id on a name: changing a phone gives a new user
    // but the same captain.
    const user = stableId(`user ${person.phone}`);
    world.users.insert({ id: user, email: loginId(person.phone), password: person.password });
    // Both rows get their email from loginId on the same phone, so they agree.
    world.captains.insert(captainRow(person, user));
  }
}

export function addSettings(world: World) {
  // Values are text even for numbers and booleans, as in '3' and 'true'; whoever reads them has to
  // convert.
  const settings = {
    currency: 'ل.س',
    business_name: 'Olvessa',
    phone_country: '963',
    low_stock: '3',
    captain_can_edit_price: 'true',
    peer_max_amount: '500000',
    peer_daily_limit: '800000',
  };
  for (const [key, value] of Object.entries(settings)) world.settings.insert({ key, value });
}
