import type { SheetKind } from '@/contract/requests';

/** The sheets that follow an order up. */
export const followupSheetKinds = [
  'call',
  'postpone',
  'outcome',
  'decision',
  'whatsapp',
  'revision',
] as const satisfies readonly SheetKind[];

export type FollowupSheetKind = (typeof followupSheetKinds)[number];
