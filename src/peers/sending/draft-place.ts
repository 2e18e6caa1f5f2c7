import type { CaptainStore } from '@/core/store/captain-store';
import { createQueue } from '@/core/store/create-queue';
import { isRecord } from '@/domain/received-values';
import type { Id } from '@/domain/records/vocabulary';

/** Where the device keeps the one draft of a kind. */
export interface DraftPlace<Envelope> {
  read: () => Promise<unknown>;
  save: (envelope: Envelope) => Promise<void>;
  /** Removes the draft with this request id; a newer one that took its place stays. */
  remove: (request: Id) => Promise<void>;
}

const inTurn = createQueue();

const requestOf = (kept: unknown): unknown =>
  isRecord(kept) && isRecord(kept.draft) ? kept.draft.request : undefined;

export const draftPlace = <Envelope>(
  { readDraft, saveDraft }: Pick<CaptainStore, 'readDraft' | 'saveDraft'>,
  owner: Id,
  name: string,
): DraftPlace<Envelope> => ({
  read: () => inTurn(() => readDraft(owner, name)),
  save: (envelope) => inTurn(() => saveDraft(owner, name, envelope)),
  // A send can end long after its screen has gone.
  remove: (request) =>
    inTurn(async () => {
      if (requestOf(await readDraft(owner, name)) === request) await saveDraft(owner, name, null);
    }),
});
