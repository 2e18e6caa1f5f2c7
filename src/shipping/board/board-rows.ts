import type { Order } from '@/domain/records/order';
import type { ShippingBoard, ShippingBoardSection, ShippingSectionKey } from '@/domain/shipping/board';
import {
  applySectionFilter,
  filterInForce,
  type SectionFilter,
  type SectionFilterContext,
  type SectionFilterOptions,
  sectionAreaGroups,
  sectionFilterOptions,
} from './section-filters';

/** What the captain did to one section; what is absent is as at the start. */
export interface SectionView {
  isOpen?: boolean;
  /** How many orders it draws. */
  limit?: number;
  filter?: SectionFilter;
}

export type SectionViews = { readonly [Key in ShippingSectionKey]?: SectionView };

/** The cards are one list with all that stands between them, so that only what is in sight is drawn. */
export type BoardRow = { key: string; section: ShippingSectionKey } & (
  | { kind: 'section'; look: ShippingBoardSection; count: number; isOpen: boolean }
  | { kind: 'remind' | 'follow' }
  | { kind: 'filters'; options: SectionFilterOptions; filter: SectionFilter }
  | { kind: 'nothing' }
  | { kind: 'area'; label: string; count: number }
  /** `place` counts the cards from the top of the board. */
  | { kind: 'order'; order: Order; place: number }
  | { kind: 'more'; hidden: number; limit: number }
);

export const PAGE = 30;

const closedAtFirst: readonly ShippingSectionKey[] = ['delivered', 'returned', 'reassigned'];

const strips = { pickup_due: 'remind', return_due: 'follow' } as const;

const hasStrip = (key: ShippingSectionKey): key is keyof typeof strips => Object.hasOwn(strips, key);

/** The rows of the sections that hold orders; a search opens them all and leaves the strips out. */
export function boardRows(
  board: ShippingBoard,
  views: SectionViews,
  context: SectionFilterContext,
  isSearching: boolean,
): BoardRow[] {
  let drawn = 0;
  return board.sections.flatMap(({ orders, count, ...look }): BoardRow[] => {
    const section = look.key;
    if (count === 0) return [];
    const {
      isOpen: chosen = !closedAtFirst.includes(section),
      limit = PAGE,
      filter = {},
    } = views[section] ?? {};
    const isOpen = isSearching || chosen;
    const header: BoardRow = { kind: 'section', key: section, section, look, count, isOpen };
    if (!isOpen) return [header];

    const rows: BoardRow[] = [header];
    if (hasStrip(section) && !isSearching)
      rows.push({ kind: strips[section], key: `${section} strip`, section });

    const options = sectionFilterOptions(section, orders, context);
    if (Object.values(options).some((list) => list.length > 0))
      rows.push({
        kind: 'filters',
        key: `${section} filters`,
        section,
        options,
        filter: filterInForce(section, orders, filter),
      });

    const filtered = applySectionFilter(section, orders, filter, context);
    if (filtered.length === 0) rows.push({ kind: 'nothing', key: `${section} nothing`, section });

    const shown = filtered.slice(0, limit);
    const places = new Map(shown.map(({ id }, index) => [id, drawn + index]));
    drawn += shown.length;
    for (const { key, label, orders: held } of sectionAreaGroups(shown, context)) {
      rows.push({ kind: 'area', key: `${section} area ${key}`, section, label, count: held.length });
      for (const order of held)
        rows.push({ kind: 'order', key: order.id, section, order, place: places.get(order.id) ?? 0 });
    }

    const hidden = filtered.length - shown.length;
    if (hidden > 0) rows.push({ kind: 'more', key: `${section} more`, section, hidden, limit });
    return rows;
  });
}
