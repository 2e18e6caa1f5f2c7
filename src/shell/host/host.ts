import { api } from '@/core/backend/client';
import { push } from '@/core/push/push';
import { captainStore } from '@/core/store/captain';
import { foreground } from '@/platform/foreground';
import { biometric } from '@/shell/fingerprint/biometric';
import { createHost } from './create-host';
import { replacePath } from './path';
import { pathOf } from './screens';

/** The host of this application, for the life of the process. */
export const host = createHost({
  captain: captainStore.get,
  onCaptain: captainStore.subscribe,
  api,
  push,
  biometric,
  replace: (screen) => replacePath(pathOf(screen)),
});

captainStore.workAhead((snapshot) => host.listsOf({ ...captainStore.get(), snapshot }, host.get()));

// For the life of the process: Android may close the window, and tell of the return before another one listens.
foreground.onChange(host.lockAfterAbsence);
