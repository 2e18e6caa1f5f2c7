/** A UUID as text. */
export type Id = string;

/** An instant as ISO 8601 text in UTC. */
export type Instant = string;

/** A Damascus calendar day, YYYY-MM-DD. */
export type Day = string;

/** Amounts arrive as numbers or as numeric text; convert before calculating. */
export type Numeric = number | string;

/** The values known today; the server may send others. */
export type Open<Known extends string> = Known | (string & {});
