/*
 * Stores a notice for a captain, then records one push for each device of the captain's user. The
 * push opens the order if the notice names one, and the start page otherwise.
 */
import { randomUUID } from 'node:crypto';
import type { Id } from '@/domain/records/vocabulary';
import type { DeviceRow, NoticeRow } from '../world/rows';
import type { World } from '../world/world';

type Notice = Pick<NoticeRow, 'kind' | 'title' | 'body'> & Partial<NoticeRow>;

export function push(world: World, device: Readonly<DeviceRow>, orderId?: Id | null) {
  world.pushes.insert({
    id: randomUUID(),
    app_scope: 'captain',
    binding_id: device.id,
    url: orderId ? `/?order=${orderId}` : '/',
  });
}

/** Writes a notice to the captain and pushes it to the devices they are signed in on. */
export function notify(world: World, captainId: Id, notice: Notice) {
  // The notice is spread last, so a caller can set level, read_by or even created_at in place of
  // these defaults.
  world.notices.insert({
    id: randomUUID(),
    captain_id: captainId,
    created_at: world.clock.instant(),
    level: null,
    read_by: [],
    ...notice,
  });
  const user = world.captains.get(captainId)?.auth_user_id;
  for (const device of world.devices.where((one) => one.user_id === user))
    push(world, device, notice.order_id);
}
