import { isRecord } from '@/domain/received-values';
import type { CaptainOperations } from '@/domain/records/followup';

const hasLists = (value: unknown): value is CaptainOperations =>
  isRecord(value) &&
  Array.isArray(value.followups) &&
  Array.isArray(value.revisions) &&
  Array.isArray(value.decisions);

/** The captain's follow-up work; undefined when the server sent anything else. */
export const validOps = (value: unknown): CaptainOperations | undefined =>
  hasLists(value) ? { ...value, settings: isRecord(value.settings) ? value.settings : {} } : undefined;
