import { useBack } from '@/platform/back';
import type { HostObject } from '@/shell/host/create-host';

/** Closes what lies over the screens, then leaves the screen. */
export function useBackButton(host: HostObject) {
  useBack('overlay', host.closeOverlay);
  useBack('host', host.leaveScreen);
}
