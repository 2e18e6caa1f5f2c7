import type { RunningServer } from '../backend/server';

/** The time has come to call a customer. */
export function remind({ world }: RunningServer) {
  const call = world.followups.find(({ kind }) => kind === 'call');
  if (!call) throw new Error('Nobody is to be called.');
  world.followups.update(call.id, { due_at: '2020-01-01T10:00:00Z', version: call.version + 1 });
}
