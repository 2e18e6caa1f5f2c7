import { useEffect } from 'react';
import { foreground } from '@/platform/foreground';
import type { HostObject } from '@/shell/host/create-host';

/** Locks again after a long absence; the lock at the start comes with the account. */
export function useFingerprintLock(host: HostObject) {
  useEffect(() => foreground.onChange(host.lockAfterAbsence), [host]);
}
