import { groupByLetter, sortPlaces } from '@/kit/place/names/order';
import type { PlaceArea } from '@/kit/place/names/place';

export type ListRow = { key: string; letter: string } | { key: string; area: PlaceArea };

const rowOf = (area: PlaceArea): ListRow => ({ key: area.id, area });

/** The areas in their order; a long list has its letters between them. */
export function listRows(areas: readonly PlaceArea[]): ListRow[] {
  const sections = groupByLetter(areas);
  if (!sections) return sortPlaces(areas).map(rowOf);
  return sections.flatMap(({ letter, items }, index) => [
    { key: `letter ${index}`, letter },
    ...items.map(rowOf),
  ]);
}
