// How arguments become the parameters of a request.

import type { Moment } from '@/domain/damascus';

type Text = string | null | undefined;

/** Free text without white space around it; null when nothing is left. */
export const trimmed = (text: Text): string | null => text?.trim() || null;

/** Unchanged; null when missing or empty. */
export const orNull = <Given extends string>(text: Given | null | undefined): Given | null => text || null;

/** ISO text in UTC. */
export const instant = (moment: Moment): string => new Date(moment).toISOString();

/** A period of days; one day alone is a period too. */
export const period = (from: Text, to: Text) => ({ p_from: orNull(from), p_to: orNull(to) ?? orNull(from) });
