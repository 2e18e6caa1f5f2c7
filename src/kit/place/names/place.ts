/** Every id is the caller's own. */
export interface PlaceProvince {
  id: string;
  name: string;
}

export interface PlaceArea {
  id: string;
  name: string;
  /** Empty or missing for an area without a province. */
  province_id?: string | null;
}

export interface PlaceSuggestion {
  /** The id of the suggested area. */
  area: string;
  /** Why it is suggested, in a word or two. */
  tag: string;
  /** "gold" stands out; any other value is plain. */
  tone?: string;
}
