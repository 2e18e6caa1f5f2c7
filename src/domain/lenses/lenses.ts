/*
 * Defines how each order list is grouped and sorted, which sorts it offers, and the compact text
 * in which these choices are stored. `parseLenses` starts from the defaults and replaces only the
 * entries that name a known list and a sort offered there; `serializeLenses` writes the same form
 * back. The labels, defaults and choices are all keyed by the list names, so a new list must be
 * given an entry in each.
 */
import type { IconName } from '@/domain/looks';

/** The five order lists, each with a lens of its own. */
export const lensKeys = ['assigned', 'in_delivery', 'followup', 'postponed', 'done'] as const;

export type LensKey = (typeof lensKeys)[number];

/**
 * Each name needs an entry in the `readings` table of the sorting code, and appears to the captain
 * only where `sortChoices` offers it.
 */
export type LensSort =
  | 'oldest'
  | 'route'
  | 'amount'
  | 'pieces'
  | 'newest'
  | 'manual'
  | 'plan'
  | 'note'
  | 'started'
  | 'overdue'
  | 'nextCall'
  | 'updated'
  | 'soonest';

/** How a list is shown: grouped by area or not, and sorted by what. */
export interface Lens {
  readonly group: boolean;
  readonly sort: LensSort;
}

export type LensMap = Record<LensKey, Lens>;

export interface SortChoice {
  key: LensSort;
  label: string;
  hint: string;
  icon: IconName;
}

export const lensLabels: Record<LensKey, string> = {
  assigned: 'جديد',
  in_delivery: 'قيد التوصيل',
  followup: 'للمتابعة',
  postponed: 'المؤجلة',
  done: 'المنتهية',
};

/**
 * Each default sort is also among the choices of its list. Keep it so, or a serialized default
 * would be refused when it is read back.
 */
export const defaultLenses: Readonly<LensMap> = {
  assigned: { group: true, sort: 'oldest' },
  in_delivery: { group: true, sort: 'plan' },
  followup: { group: false, sort: 'overdue' },
  postponed: { group: false, sort: 'soonest' },
  done: { group: false, sort: 'newest' },
};

const byAmount: SortChoice = {
  key: 'amount',
  label: 'الأعلى مبلغاً',
  hint: 'أكبر تحصيل أولاً',
  icon: 'cash',
};

const byHand: SortChoice = {
  key: 'manual',
  label: 'ترتيبي اليدوي',
  hint: 'كما رتّبتها بنفسك',
  icon: 'swap',
};

/**
 * This is also the whitelist for stored text: removing a choice makes lists that had saved it
 * return to their default.
 */
export const sortChoices: Record<LensKey, readonly SortChoice[]> = {
  assigned: [
    { key: 'oldest', label: 'الأقدم إسناداً', hint: 'الذي ينتظر أكثر أولاً', icon: 'hourglass' },
    { key: 'route', label: 'الأقرب لمسار اليوم', hint: 'مناطق فيها توصيلاتك الجارية أولاً', icon: 'truck' },
    byAmount,
    { key: 'pieces', label: 'الأكثر قطعاً', hint: 'الطلبات الكبيرة أولاً', icon: 'box' },
    { key: 'newest', label: 'الأحدث', hint: 'آخر ما أُسند إليك أولاً', icon: 'inbox' },
    byHand,
  ],
  in_delivery: [
    { key: 'plan', label: 'وقتك المخطط', hint: 'الأقرب موعداً أولاً، ثم بلا وقت', icon: 'hourglass' },
    { key: 'note', label: 'ملاحظتك الخاصة', hint: 'الطلبات بنفس الملاحظة معاً', icon: 'note' },
    { key: 'started', label: 'الأقدم بدءاً', hint: 'ما بدأت توصيله قبل غيره أولاً', icon: 'truck' },
    byAmount,
    byHand,
  ],
  followup: [
    { key: 'overdue', label: 'المستحق أولاً', hint: 'الاتصالات التي حان موعدها ثم الأقدم', icon: 'phone' },
    { key: 'nextCall', label: 'موعد الاتصال القادم', hint: 'الأقرب موعداً أولاً', icon: 'hourglass' },
    { key: 'updated', label: 'آخر تحديث', hint: 'ما تغيّرت حالته مؤخراً أولاً', icon: 'refresh' },
    byHand,
  ],
  postponed: [
    { key: 'soonest', label: 'الموعد الأقرب', hint: 'ما يحين وقته أولاً', icon: 'hourglass' },
    byAmount,
  ],
  done: [
    { key: 'newest', label: 'الأحدث', hint: 'آخر ما انتهى أولاً', icon: 'checkc' },
    { ...byAmount, hint: 'أكبر مبلغ أولاً' },
  ],
};

/** The list that a status filter belongs to. */
export function lensKeyOf(filter: string): LensKey {
  switch (filter) {
    case 'assigned':
    case 'in_delivery':
    case 'postponed':
      return filter;
    case 'followup':
    case 'no_answer':
    case 'closed':
    case 'other':
      return 'followup';
    // Any other text ends here, including "delivered" and unknown filters, so the function has a
    // list for every string.
    default:
      return 'done';
  }
}

/**
 * Both ends are anchored, so a piece must match as a whole: "followup=0.updated" gives the list
 * "followup", the group "0" and the sort "updated".
 */
const lensPattern = /^([a-z_]+)=([01])\.([A-Za-z]+)$/;

/** Reads stored lenses; a list with no valid entry keeps its default. */
export function parseLenses(text: unknown): LensMap {
  // A shallow copy is enough because entries are replaced below and never changed in place, which
  // keeps `defaultLenses` as it was.
  const lenses = { ...defaultLenses };
  if (typeof text !== 'string') return lenses;
  for (const piece of text.split(';')) {
    // A piece that does not match yields an empty array, so all three names are undefined and the
    // piece is skipped.
    const [, list, group, sort] = lensPattern.exec(piece.trim()) ?? [];
    // Searching the known keys, instead of indexing an object with stored text, keeps out
    // inherited names such as "constructor" and narrows the type.
    const key = lensKeys.find((known) => known === list);
    // The sort must be offered by this very list: "done=1.plan" is well formed but leaves the
    // default of `done`.
    const choice = key && sortChoices[key].find((offered) => offered.key === sort);
    if (choice) lenses[key] = { group: group === '1', sort: choice.key };
  }
  return lenses;
}

/**
 * Writes every list in the order of `lensKeys`, defaults included, so equal settings always give
 * equal text.
 */
export const serializeLenses = (lenses: LensMap): string =>
  lensKeys.map((key) => `${key}=${lenses[key].group ? 1 : 0}.${lenses[key].sort}`).join(';');

/**
 * Compares the fields, since a parsed lens is a new object even when it equals the default.
 */
export const isDefaultLens = (key: LensKey, lens: Lens): boolean =>
  lens.group === defaultLenses[key].group && lens.sort === defaultLenses[key].sort;
