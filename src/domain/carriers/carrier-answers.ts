/*
 * Guards carrier answers before their figures are used: a value that fails a check becomes
 * undefined. Small predicates for number fields are combined into checks of totals, companies and
 * the whole overview, so one bad figure rejects it all. Payment pages are treated more gently,
 * since their total may be unknown.
 */
import { isRecord } from '@/domain/received-values';
import type { CarrierOrderPage, CarrierOverview, CarrierPaymentPage } from '@/domain/records/carrier';

/** Carrier figures are calculated with as they come, so numeric text does not pass. */
const holdsNumbers = (value: unknown, ...fields: string[]): boolean =>
  isRecord(value) && fields.every((field) => Number.isFinite(value[field]));

/**
 * Absent is accepted and null is not; once present, all four figures must be finite numbers.
 */
const isFlagged = (value: unknown): boolean =>
  value === undefined || holdsNumbers(value, 'count', 'total', 'lost', 'disputed');

const isTotals = (value: unknown): boolean =>
  isRecord(value) &&
  holdsNumbers(value.due, 'count', 'total', 'fees', 'net') &&
  holdsNumbers(value.in_flight, 'count', 'total') &&
  holdsNumbers(value.received, 'count', 'total') &&
  isFlagged(value.flagged);

/**
 * Unlike the totals, a company's due figures need no fees or net.
 */
const isCompany = (value: unknown): boolean =>
  isRecord(value) &&
  typeof value.id === 'string' &&
  typeof value.name === 'string' &&
  holdsNumbers(value.due, 'count', 'total') &&
  holdsNumbers(value.in_flight, 'count', 'total') &&
  holdsNumbers(value.received, 'count', 'total') &&
  isFlagged(value.flagged);

/**
 * holdsNumbers returns a plain boolean, so isRecord is asked again to let the compiler read the
 * fields after it. An empty list of companies passes.
 */
const isOverview = (value: unknown): value is CarrierOverview =>
  holdsNumbers(value, 'owed_to_company') &&
  isRecord(value) &&
  isTotals(value.totals) &&
  Array.isArray(value.companies) &&
  value.companies.every(isCompany);

const isOrderPage = (value: unknown): value is CarrierOrderPage =>
  isRecord(value) && Number.isFinite(value.total) && Array.isArray(value.rows);

export const validCarrierOverview = (value: unknown): CarrierOverview | undefined =>
  isOverview(value) ? value : undefined;

export const validCarrierOrders = (value: unknown): CarrierOrderPage | undefined =>
  isOrderPage(value) ? value : undefined;

/**
 * Builds a new object with just these two fields. A total of '1' becomes null, which morePayments
 * answers by looking at the length of the page instead.
 */
export function validCarrierPayments(value: unknown): CarrierPaymentPage | undefined {
  if (!isRecord(value) || !Array.isArray(value.rows)) return undefined;
  const { total, rows } = value;
  return { total: typeof total === 'number' && Number.isFinite(total) ? total : null, rows };
}
