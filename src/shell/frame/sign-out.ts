import { messageOf } from '@/core/message-of';
import type { FrameHost } from '@/shell/host/use-host';

/** Signs out, or says why it did not work. */
export const signOut = (host: Pick<FrameHost, 'signOut' | 'show'>) =>
  void host.signOut().catch((failure: unknown) => host.show(messageOf(failure), true));
