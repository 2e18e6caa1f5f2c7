import type { CaptainSnapshot } from '@/domain/records/snapshot';

/**
 * Only the server knows what a step does to the parcel, so there is nothing to show before the refresh. But with a
 * patch, though an empty one, the change counts as done with the server's answer, and the refresh goes on behind
 * it: on a slow line it alone would outlast the captain's patience.
 */
export const settledByAnswer = { close: false, patch: (snapshot: CaptainSnapshot) => snapshot };
