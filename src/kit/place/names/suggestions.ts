import type { PlaceArea, PlaceSuggestion } from './place';

/** The first suggestions that lead somewhere, each area once. */
export function placeSuggestions(
  suggestions: readonly PlaceSuggestion[],
  areas: readonly PlaceArea[],
  maximum = 4,
): PlaceSuggestion[] {
  const open = new Set(areas.map((area) => area.id).filter(Boolean));
  return suggestions.filter(({ area }) => open.delete(area)).slice(0, maximum);
}
