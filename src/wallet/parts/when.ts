import { date } from '@/domain/date-text';
import type { Instant } from '@/domain/records/vocabulary';

/** Date and time in one piece: broken across two lines they read as two. */
export const when = (instant: Instant | null | undefined): string => date(instant).replaceAll(' ', '\u00a0');
