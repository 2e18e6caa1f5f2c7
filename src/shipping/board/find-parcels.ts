import type { ShippingCompanies } from '@/contract/shipping-due';
import type { Order } from '@/domain/records/order';
import { shippingSearchMatches } from '@/domain/shipping/search';

/** The parcels that a search finds; all of them while it is blank. */
export const findParcels = (
  parcels: readonly Order[],
  search: string,
  companies: ShippingCompanies,
): readonly Order[] =>
  search.trim() === ''
    ? parcels
    : parcels.filter((order) =>
        shippingSearchMatches(order, search, companies[order.shipping_company_id ?? '']?.name),
      );
