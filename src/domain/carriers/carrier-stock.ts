import type { CarrierStock } from '@/domain/records/shipping';

export const stockPieces = (stock: CarrierStock): number =>
  stock.companies.reduce((sum, company) => sum + company.pieces, 0);

/** Days until a parcel must be picked up, and until the carrier returns it. */
export const shippingDaysValid = (pickup: number, back: number): boolean =>
  Number.isInteger(pickup) && Number.isInteger(back) && pickup >= 1 && pickup < back && back <= 120;
