/*
 * Hands out places for uploads and marks them once the file is there. reserveFile creates a slot
 * with a null confirmed_at, and confirmFile sets it after finding the object under the slot's
 * bucket and path.
 */
import { randomUUID } from 'node:crypto';
import type { Slot } from '@/domain/records/shipping';
import { refuse } from '../world/refusal';
import type { SlotRow } from '../world/rows';
import type { World } from '../world/world';

const extensions: Record<string, string> = {
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'application/pdf': 'pdf',
};

const slotView = ({ id, bucket, path, confirmed_at }: Readonly<SlotRow>): Slot => ({
  id,
  bucket,
  path,
  confirmed: confirmed_at !== null,
});

type Announced = Pick<SlotRow, 'request' | 'subject_id' | 'kind' | 'bucket' | 'name' | 'mime_type' | 'size'>;

/** The place that a file is uploaded to; asking again with the same request gives the same one. */
export function reserveFile(world: World, captainId: string, file: Announced): Slot {
  // The request is matched within one captain, so two captains may use the same one.
  const known = world.slots.find((slot) => slot.captain_id === captainId && slot.request === file.request);
  if (known) return slotView(known);
  // The id also names the file in the path, so two files of the same name do not collide.
  const id = randomUUID();
  return slotView(
    world.slots.insert({
      ...file,
      id,
      captain_id: captainId,
      path: `${captainId}/${id}.${extensions[file.mime_type]}`,
      created_at: world.clock.instant(),
      confirmed_at: null,
    }),
  );
}

/** The file counts once its bytes have arrived. */
export function confirmFile(world: World, slot: Readonly<SlotRow>, missing: string): Readonly<SlotRow> {
  // The caller words the refusal; the slot then stays unconfirmed.
  if (!world.objects.get(`${slot.bucket}/${slot.path}`)) throw refuse(missing);
  return world.slots.update(slot.id, { confirmed_at: world.clock.instant() });
}
