import { useEffect } from 'react';
import type { ToastMessage } from '@/contract/requests';
import type { HostObject } from '@/shell/host/create-host';

const TOAST_TIME = 3600;

/** Takes a toast away once it had its time, whether or not it could be shown. */
export function useToastTimer(host: HostObject, toast: ToastMessage | null) {
  useEffect(() => {
    if (!toast) return;
    const timer = setTimeout(() => host.set({ toast: null }), TOAST_TIME);
    return () => clearTimeout(timer);
  }, [host, toast]);
}
