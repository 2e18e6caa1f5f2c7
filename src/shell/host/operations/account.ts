import type { StatusChip } from '@/contract/host-state';
import type { Order } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';
import type { HostCore } from '@/shell/host/host-core';
import { captainState } from '@/shell/host/state';

const firstChips: readonly StatusChip[] = ['assigned', 'in_delivery', 'no_answer', 'closed', 'other'];

/** The first list that holds anything. */
const startChip = (orders: readonly Order[]): StatusChip =>
  firstChips.find((chip) => orders.some(({ status }) => status === chip)) ?? 'assigned';

/** Who the host works for. */
export function createAccount(core: HostCore, { checkLock }: { checkLock: (owner: Id) => Promise<void> }) {
  let shown: Id | null = null;
  let lastCaptain: Id | null = null;

  /** Begins the day of the captain who has just come on screen, before anything of it is drawn. */
  function followAccount() {
    const { snapshot, prefs } = core.captain();
    const owner = snapshot?.owner ?? null;
    if (owner === shown) return;
    shown = owner;

    core.set({
      ...(owner && owner !== lastCaptain && captainState()),
      sheet: null,
      confirmation: null,
      toast: null,
      lensOpen: false,
      search: '',
      listLimit: 100,
      seenOrders: null,
      // Signed out, the list stays: an arrangement that was begun belongs to it.
      ...(snapshot && { listTab: startChip(snapshot.orders) }),
    });
    if (!owner) return;
    lastCaptain = owner;
    if (core.scene().screen !== prefs.home) core.replace(prefs.home);
    void checkLock(owner);
  }

  return { followAccount };
}
