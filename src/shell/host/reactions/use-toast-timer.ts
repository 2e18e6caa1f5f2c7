import { useEffect } from 'react';
import type { ToastMessage } from '@/contract/requests';
import type { HostObject } from '@/shell/host/create-host';

const TOAST_TIME = 3600;

/**
 * Takes a toast away once it had its time, whether or not it could be shown. Only the news of an earlier sheet waits for
 * the end of a question: nothing else tells of it.
 */
export function useToastTimer(host: HostObject, toast: ToastMessage | null, isAsking: boolean) {
  const isWaiting = isAsking && toast?.isOverSheets === true;
  useEffect(() => {
    if (!toast || isWaiting) return;
    const timer = setTimeout(() => host.set({ toast: null }), TOAST_TIME);
    return () => clearTimeout(timer);
  }, [host, toast, isWaiting]);
}
