/*
 * Collects the parcels and then the payments of one carrier, or of all when `company` is null,
 * page after page, and turns them into one statement. `tell` gets a progress text before each
 * request. A request that fails rejects the whole gathering, and the pages fetched until then are
 * dropped.
 */
import { api } from '@/core/backend/client';
import { appendById, morePayments } from '@/domain/carriers/carrier-settlement';
import { type CarrierStatement, carrierStatement } from '@/domain/carriers/carrier-statement';
import type { CarrierOrder, CarrierOverview, CarrierPayment } from '@/domain/records/carrier';
import type { Id } from '@/domain/records/vocabulary';
import { clock } from '@/platform/clock';

/**
 * Both limits are checked between pages, so the last page may pass them: with 2990 parcels
 * gathered, one more page is still fetched whole.
 */
const MOST_PARCELS = 3000;
const MOST_PAYMENTS = 2000;

type Tell = (progress: string) => void;

async function gatherParcels(company: Id | null, tell: Tell): Promise<CarrierOrder[]> {
  let parcels: CarrierOrder[] = [];
  // Unknown until the first page has come, so the first progress text gives the number gathered
  // without a total.
  let total: number | undefined;
  do {
    tell(`جارٍ جمع الطرود… ${parcels.length}${total === undefined ? '' : ` من ${total}`}`);
    const page = await api.carrierOrders({ state: 'all', company, offset: parcels.length });
    const known = parcels.length;
    parcels = appendById(parcels, page.rows);
    total = page.total;
    // The same offset again would bring the same page.
    if (parcels.length === known) break;
  } while (parcels.length < total && parcels.length < MOST_PARCELS);
  return parcels;
}

async function gatherPayments(company: Id | null, tell: Tell): Promise<CarrierPayment[]> {
  let payments: CarrierPayment[] = [];
  let hasMore = true;
  while (hasMore && payments.length < MOST_PAYMENTS) {
    tell('جارٍ جمع الدفعات…');
    const page = await api.carrierPayments(company, payments.length);
    const known = payments.length;
    payments = appendById(payments, page.rows);
    // The gathered length is the next offset as well as the base for `morePayments`. `known` is
    // taken before the rows are appended, so that a page which added nothing ends the loop.
    hasMore = payments.length > known && morePayments(payments.length, page);
  }
  return payments;
}

/** Every parcel and payment of a carrier, or of all, as one document. */
export async function gatherStatement(
  overview: CarrierOverview,
  company: Id | null,
  captain: string,
  tell: Tell,
): Promise<CarrierStatement> {
  const orders = await gatherParcels(company, tell);
  const payments = await gatherPayments(company, tell);
  const issuedAt = new Date(clock.now()).toISOString();
  return carrierStatement({ overview, company, captain, orders, payments, issuedAt });
}
