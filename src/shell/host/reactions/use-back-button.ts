import { useBack } from '@/platform/back';
import type { HostObject } from '@/shell/host/create-host';

/** Closes what lies over the screens, then leaves the screen; behind a card both stay as they are. */
export function useBackButton(host: HostObject, isLocked: boolean) {
  useBack('overlay', isLocked ? null : host.closeOverlay);
  useBack('host', isLocked ? null : host.leaveScreen);
}
