import type { Id } from '@/domain/records/vocabulary';
import type { HostCore } from '@/shell/host/host-core';

/** Marks the order as changing while the work runs; no other order can change its status meanwhile. */
export async function whileChanging(core: HostCore, id: Id, work: () => Promise<void>): Promise<void> {
  core.set({ changingId: id });
  try {
    await work();
  } finally {
    core.set({ changingId: null });
  }
}
