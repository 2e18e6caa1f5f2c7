import { api } from '@/core/backend/client';
import { appendById, carrierPageSize } from '@/domain/carriers/carrier-settlement';
import type { CarrierOrder } from '@/domain/records/carrier';
import type { Id } from '@/domain/records/vocabulary';

/** A payment covers no more parcels than this, so no more pages are begun. */
const ENOUGH = 500;

/** What a carrier still owes the captain, parcel by parcel. */
export async function dueParcels(company: Id): Promise<CarrierOrder[]> {
  let parcels: CarrierOrder[] = [];
  for (let offset = 0; offset < ENOUGH; offset += carrierPageSize) {
    const page = await api.carrierOrders({ state: 'due', company, offset });
    parcels = appendById(parcels, page.rows);
    if (page.rows.length === 0 || offset + carrierPageSize >= page.total) break;
  }
  return parcels;
}
