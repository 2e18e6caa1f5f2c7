import { createContext, useContext } from 'react';
import type { Meaning } from '@/kit/theme/meaning';

export interface ToastItem {
  id: number;
  /** "done" without it. */
  meaning?: Meaning;
  title: string;
  message?: string;
  action?: { label: string; onPress: () => void };
  durationMs?: number;
}

interface Toasts {
  /** Gives back the id by which the toast can be dismissed. */
  show: (item: Omit<ToastItem, 'id'>) => number;
  dismiss: (id: number) => void;
}

export const ToastContext = createContext<Toasts>({ show: () => 0, dismiss: () => undefined });

export const useToast = () => useContext(ToastContext);
