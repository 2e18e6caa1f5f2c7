import type { Id } from '@/domain/records/vocabulary';

/** Preferences outlive a sign-out, so they are no private entry. */
export const preferencesKey = (owner: Id): string => `preferences:${owner}`;
