/*
 * Provides the logic behind the carrier screens without any display code. It picks the tabs and
 * the company to start with, joins pages and tells whether more follow, cleans search text, and
 * words counts in Arabic. Apart from the fixed lists and sizes, results depend on the arguments
 * alone, and list helpers return new arrays, so loaded data stays unchanged.
 */
import { cutText } from '@/domain/cut-text';
import { ascii } from '@/domain/digits';
import { maskedAmount } from '@/domain/money';
import type { CarrierOverview, CarrierPaymentPage } from '@/domain/records/carrier';
import type { AccountOverview } from '@/domain/records/custody';

export type CarrierTabKey = 'due' | 'in_flight' | 'flagged' | 'received' | 'payments';

export type CarrierTab = { key: CarrierTabKey; label: string };

/** The captain's balance in its two parts. */
export type BalanceSplit = { delivery: number; shipping: number; officer: boolean };

export const carrierPageSize = 30;

/**
 * morePayments takes a page of this length as a sign of more when the total is unknown, so
 * requests must ask for as many rows.
 */
export const carrierPaymentPageSize = 50;

/**
 * The order matters: carrierTabsFor puts the flagged tab after the first two entries.
 */
export const carrierTabs: CarrierTab[] = [
  { key: 'due', label: 'لم تُقبض' },
  { key: 'in_flight', label: 'لم تصل' },
  { key: 'received', label: 'مقبوضة' },
  { key: 'payments', label: 'الدفعات' },
];

const flaggedTab: CarrierTab = { key: 'flagged', label: 'معلّمة' };

/** The flagged tab shows while there are flagged parcels, and does not vanish under the captain. */
export function carrierTabsFor(
  flagged: { count: number } | null | undefined,
  selected: CarrierTabKey,
): CarrierTab[] {
  const showsFlagged = (flagged?.count ?? 0) > 0 || selected === 'flagged';
  const flaggedTabs = showsFlagged ? [flaggedTab] : [];
  return [...carrierTabs.slice(0, 2), ...flaggedTabs, ...carrierTabs.slice(2)];
}

/**
 * With an unknown total, a last page that happens to be full reports more, and the next, empty
 * page ends the paging.
 */
export const morePayments = (loaded: number, lastPage: CarrierPaymentPage): boolean =>
  lastPage.total === null ? lastPage.rows.length >= carrierPaymentPageSize : loaded < lastPage.total;

/** Pages shift when rows are added on the server meanwhile, so a page can repeat rows of the one before. */
export function appendById<Row extends { id: string }>(loaded: Row[], added: Row[]): Row[] {
  // Holds only the ids loaded before, so doubles within the added page are kept.
  const known = new Set(loaded.map((row) => row.id));
  return [...loaded, ...added.filter((row) => !known.has(row.id))];
}

const directionMarks = /[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069\ufeff]/g;

export const carrierSearch = (text: string | null | undefined): string =>
  cutText(
    ascii(text ?? '')
      .replace(directionMarks, '')
      .replace(/\s+/g, ' ')
      .trim(),
    60,
  );

/**
 * Prefers the first company with due parcels, then a company that is the only one. Several
 * companies with nothing due give null, which leaves the choice open.
 */
export function defaultCompany(overview: CarrierOverview | null | undefined): string | null {
  const companies = overview?.companies ?? [];
  const owing = companies.find((company) => company.due.count > 0);
  return (owing ?? (companies.length === 1 ? companies[0] : undefined))?.id ?? null;
}

export const carrierAmount = maskedAmount;

type CountForms = { none: string; one: string; two: string; few: string; many: string };

/**
 * Arabic has its own words for one and two, a plural from 3 to 10 and another form from 11 on, so
 * 10 and 11 differ. The number is written only from 3 on.
 */
function counted(count: number, forms: CountForms): string {
  if (count === 0) return forms.none;
  if (count === 1) return forms.one;
  if (count === 2) return forms.two;
  return `${count} ${count > 10 ? forms.many : forms.few}`;
}

export const ordersWord = (count: number): string =>
  counted(count, { none: 'لا طلبات', one: 'طلب واحد', two: 'طلبان', few: 'طلبات', many: 'طلباً' });

export const paymentsWord = (count: number): string =>
  counted(count, { none: 'لا دفعات', one: 'دفعة واحدة', two: 'دفعتان', few: 'دفعات', many: 'دفعة' });

/** Nothing for a captain whom shipping does not concern. */
export function balanceSplit(overview: AccountOverview | null | undefined): BalanceSplit | null {
  const scopes = overview?.scopes;
  // Both parts must be finite numbers; with only one of them there is no split at all.
  if (!scopes || !Number.isFinite(scopes.delivery) || !Number.isFinite(scopes.shipping)) return null;
  const officer = scopes.shipping_officer === true;
  // A share of −2 counts as much as a positive one, since only 0 means that shipping plays no
  // part.
  return officer || scopes.shipping !== 0
    ? { delivery: scopes.delivery, shipping: scopes.shipping, officer }
    : null;
}
