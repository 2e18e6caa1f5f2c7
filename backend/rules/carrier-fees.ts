/*
 * Reads and saves the bands of collection fees that a captain keeps for each carrier. A row
 * without an area holds the general bands, and a row with one holds an exception for that area.
 * Both directions depend on the areas that the carrier serves for this captain. Saving makes all
 * its checks before the first write, so a refused save changes nothing.
 */
import { randomUUID } from 'node:crypto';
import type { CompanyFeeSet, FeeArea, FeeBand } from '@/domain/records/shipping';
import type { Id } from '@/domain/records/vocabulary';
import { refuse } from '../world/refusal';
import type { FeeBandsRow } from '../world/rows';
import type { World } from '../world/world';

const bandsOf = (world: World, captainId: Id, companyId: Id): Readonly<FeeBandsRow>[] =>
  world.feeBands.where((row) => row.captain_id === captainId && row.company_id === companyId);

function servedAreas(world: World, captainId: Id, companyId: Id): FeeArea[] {
  return world.shippingAreas
    .where((area) => area.captain_id === captainId && area.company_id === companyId)
    .map((area) => placeOf(world, area.area_id));
}

function placeOf(world: World, areaId: Id): FeeArea {
  const area = world.areas.get(areaId);
  return {
    area_id: areaId,
    name: area?.name ?? '',
    province: (area && world.provinces.get(area.province_id)?.name) ?? null,
  };
}

/** What each carrier of the captain's areas takes for collecting the money. */
export function carrierFees(world: World, captainId: Id): CompanyFeeSet[] {
  return world.companies.all().flatMap(({ id, name }) => {
    const areas = servedAreas(world, captainId, id);
    // A carrier that serves none of the captain's areas is left out, even if bands are stored for
    // it.
    if (areas.length === 0) return [];
    const rows = bandsOf(world, captainId, id);
    const general = rows.find((row) => row.area_id === null);
    return [
      {
        company_id: id,
        company: name,
        tiers: general?.tiers ?? [],
        exceptions: rows.flatMap(({ area_id, tiers, updated_at }) =>
          area_id === null ? [] : [{ ...placeOf(world, area_id), tiers, updated_at }],
        ),
        areas,
        updated_at: general?.updated_at ?? null,
        updated_by_admin: rows.some((row) => row.updated_by_admin),
      },
    ];
  });
}

/** Every band begins where the one before it ends; only the last may be open. */
function assertContiguous(tiers: readonly FeeBand[]) {
  // Both ends of a band belong to it, so the next begins one higher: 0 to 100, then 101 to 500,
  // then 501 and open. A second band from 100 would be refused. An empty list passes, which
  // removing an exception needs.
  let start = 0;
  tiers.forEach(({ from, to }, index) => {
    const isLast = index === tiers.length - 1;
    if (from !== start || (to === null ? !isLast : to < from)) throw refuse('شرائح رسوم التحصيل غير متصلة.');
    // The fallback to `from` is reached just for an open band, which is the last, so that value is
    // not read again.
    start = (to ?? from) + 1;
  });
}

/** Without an area these are the carrier's general bands; an area without bands follows them again. */
export function saveCarrierFees(
  world: World,
  captainId: Id,
  { company, area, tiers }: { company: Id; area: Id | null; tiers: FeeBand[] },
) {
  const areas = servedAreas(world, captainId, company);
  if (areas.length === 0) throw refuse('شركة الشحن هذه غير مربوطة بمناطقك.');
  if (area !== null && !areas.some((one) => one.area_id === area))
    throw refuse('هذه المنطقة لا تخدمها شركة الشحن.');
  // An empty list means removal, which is possible for an exception but not for the general bands.
  if (area === null && tiers.length === 0) throw refuse('أضف شريحة واحدة على الأقل.');
  assertContiguous(tiers);

  const rows = bandsOf(world, captainId, company);
  // The mark is cleared on all rows of the carrier, not just the saved one, because `carrierFees`
  // reports it as soon as one row has it.
  for (const { id } of rows.filter((row) => row.updated_by_admin))
    world.feeBands.update(id, { updated_by_admin: false });

  // Null equals null here, so one lookup finds the general row as well as an exception.
  const known = rows.find((row) => row.area_id === area);
  const content = { tiers, updated_at: world.clock.instant(), updated_by_admin: false };
  if (tiers.length === 0) {
    // Removing an exception that does not exist is accepted and does nothing.
    if (known) world.feeBands.remove(known.id);
  } else if (known) {
    world.feeBands.update(known.id, content);
  } else {
    world.feeBands.insert({
      ...content,
      id: randomUUID(),
      captain_id: captainId,
      company_id: company,
      area_id: area,
    });
  }
}
