/*
 * Writes an instant as its damascusDate text, passed through unbroken.
 */
import { damascusDate } from '@/domain/date-text';
import type { Instant } from '@/domain/records/vocabulary';
import { unbroken } from '@/domain/unbroken';

export const when = (instant: Instant): string => unbroken(damascusDate(instant));
