/*
 * Adds up a captain's parcels by where their money stands, once for everything and once for each
 * carrier. The parcels are read a single time through carrierOrdersOf, and bucketsOf sorts them by
 * the same filters that passes offers for lists, so a count and its list agree.
 */
import type { CarrierCompany, CarrierOrder, CarrierOverview } from '@/domain/records/carrier';
import type { Id } from '@/domain/records/vocabulary';
import type { World } from '../../world/world';
import { sum } from '../ledger';
import { carrierOrdersOf } from './parcels';

export type ParcelFilter = 'all' | 'due' | 'in_flight' | 'flagged' | 'received';

/**
 * States such as awaiting, prepaid and closed belong to no group and pass only under "all".
 */
const states: Record<Exclude<ParcelFilter, 'all'>, readonly string[]> = {
  due: ['due'],
  in_flight: ['in_flight', 'returning'],
  flagged: ['lost', 'disputed'],
  received: ['received'],
};

export const passes = ({ state }: CarrierOrder, filter: ParcelFilter): boolean =>
  filter === 'all' || states[filter].includes(state);

function bucketsOf(parcels: readonly CarrierOrder[], payments: number) {
  const tally = (filter: ParcelFilter) => {
    const of = parcels.filter((parcel) => passes(parcel, filter));
    return { of, count: of.length, total: sum(of.map((parcel) => parcel.cod_amount)) };
  };
  // The list of parcels is split off here, so only the count and the total reach the answer; the
  // list itself serves the further sums below.
  const { of: unpaid, ...due } = tally('due');
  const { of: marked, ...flagged } = tally('flagged');
  const { of: _travelling, ...in_flight } = tally('in_flight');
  const { of: _paid, ...received } = tally('received');
  const fees = sum(unpaid.map((parcel) => parcel.expected_fee));
  const lost = marked.filter(({ state }) => state === 'lost').length;
  // Net is what should arrive after the carrier's fees: 300 due with fees of 20 gives 280. The
  // flagged group holds two states only, so 5 marked with 2 lost leaves 3 disputed.
  return {
    due: {
      ...due,
      fees,
      net: sum([due.total, -fees]),
      overdue: unpaid.filter(({ overdue }) => overdue).length,
    },
    in_flight,
    received: { ...received, payments },
    flagged: { ...flagged, lost, disputed: flagged.count - lost },
  };
}

/** What the carriers still hold of a captain's money. */
export function carrierOverview(world: World, captainId: Id): CarrierOverview {
  const parcels = carrierOrdersOf(world, captainId);
  // Voided payments are left out, in line with the parcels, which no longer count as received
  // through them.
  const payments = world.carrierPayments.where((one) => one.captain_id === captainId && !one.voided_at);
  const companies = world.companies.all().flatMap(({ id, name }): CarrierCompany[] => {
    const own = parcels.filter(({ company_id }) => company_id === id);
    const paid = payments.filter(({ company_id }) => company_id === id).length;
    // A carrier without parcels of this captain is dropped, even if it has payments.
    return own.length === 0 ? [] : [{ id, name, ...bucketsOf(own, paid) }];
  });
  const owed = world.ledger.where((row) => row.captain_id === captainId && row.scope === 'shipping');
  // The totals come from all parcels and not from the carriers' sums, so a parcel without a known
  // carrier still counts in them.
  return {
    owed_to_company: sum(owed.map(({ amount }) => amount)),
    currency: world.settings.get('currency')?.value ?? '',
    totals: bucketsOf(parcels, payments.length),
    companies,
  };
}
