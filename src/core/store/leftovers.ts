import type { Memory } from './memory';
import type { StoreServices } from './services';
import { takeAll } from './take-all';

/**
 * What a captain who is gone can leave on the phone: customers' data, sessions, and a binding that goes on bringing
 * notifications. A sign-out removes it; one that was cut short, or a session that ended while the application was
 * closed, is made up for here.
 */
export function createLeftovers({ session, unbindPush }: StoreServices, memory: Memory) {
  let isGone = false;

  const removeEntries = () => takeAll([memory.forgetAll, session.clear]);

  return {
    removeEntries,

    /** Somebody is signed in. */
    expect() {
      isGone = false;
    },

    /** A sign-out has seen to everything. */
    settle() {
      isGone = true;
    },

    /** Once for each start and each session that ended. */
    async remove() {
      if (isGone) return;
      try {
        await removeEntries();
      } catch {
        // The next refresh tries again.
        return;
      }
      isGone = true;
      // It waits for the network, and the next binding waits for it.
      unbindPush().catch(() => undefined);
    },
  };
}

export type Leftovers = ReturnType<typeof createLeftovers>;
