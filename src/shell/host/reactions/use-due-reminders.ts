import { useEffect } from 'react';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { HostObject } from '@/shell/host/create-host';

/** Looks for due calls and postponements whenever the clock or the snapshot moves. */
export function useDueReminders(host: HostObject, snapshot: CaptainSnapshot | null, now: number) {
  useEffect(() => {
    if (snapshot) host.announceDue(now);
  }, [host, snapshot, now]);
}
