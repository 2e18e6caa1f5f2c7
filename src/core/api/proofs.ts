/*
 * Uploads a proof in three steps: announce the file to get a slot, store the bytes at the slot's
 * place, confirm the slot. The order is needed because the slot supplies both the place and the id
 * to confirm.
 */
import type { Calls } from '@/core/backend/calls';
import type { ProofFile } from '@/domain/records/peer';
import type { Slot } from '@/domain/records/shipping';
import type { Id } from '@/domain/records/vocabulary';
import { storeFile } from './stored-files';

interface Proof {
  name: string;
  mimeType: string;
  size: number;
}

/**
 * Sends a description without the bytes. `storeFile` later holds the bytes to the same size.
 */
const announce = ({ call }: Calls, transfer: Id, request: Id, { name, mimeType, size }: Proof) =>
  call<Slot>('peer_proof_intent', {
    p_transfer: transfer,
    p_request: request,
    p_name: name,
    p_mime: mimeType,
    p_size: size,
  });

const confirm = ({ call }: Calls, id: Id) => call<unknown>('peer_proof_confirm', { p_id: id });

/** Photos and papers of what passed between two captains. */
export const proofOperations = (calls: Calls) => ({
  peerProofs: (transfer: Id) => calls.call<ProofFile[]>('peer_proof_list', { p_transfer: transfer }),

  peerProofIntent: (transfer: Id, request: Id, file: Proof) => announce(calls, transfer, request, file),

  peerProofConfirm: (id: Id) => confirm(calls, id),

  /** Stores a proof once, however often the same request is repeated. */
  async uploadPeerProof(transfer: Id, request: Id, file: Proof & { uri: string }) {
    const slot = await announce(calls, transfer, request, file);
    // A slot confirmed by an earlier try skips reading and storing the file.
    if (!slot.confirmed) await storeFile(calls, slot, file, 'تغيّر حجم المرفق؛ اختر الملف من جديد.');
    // Not reached when storing throws, so a failed upload stays unconfirmed.
    await confirm(calls, slot.id);
  },
});
