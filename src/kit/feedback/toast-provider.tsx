/*
 * Holds the list of toasts and hands `show` and `dismiss` to everything below it. A card reports
 * its own end through `onGone`, which dismisses it by id, so the list changes after the exit has
 * played.
 */
import { type ReactNode, useRef, useState } from 'react';
import { View } from 'react-native';
import { touchThrough } from '@/kit/theme/touch-through';
import { ToastCard } from './toast-card';
import { ToastContext, type ToastItem } from './toast-context';

const MOST_SHOWN = 3;

/** Shows notices at the top of the screen, above everything else that it holds. */
export function ToastProvider({ topInset = 0, children }: { topInset?: number; children: ReactNode }) {
  const [toasts, setToasts] = useState<ToastItem[]>([]);
  // A ref, so that several calls before the next render still get different ids.
  const lastId = useRef(0);

  const show = (item: Omit<ToastItem, 'id'>) => {
    lastId.current += 1;
    const toast = { ...item, id: lastId.current };
    // A fourth toast drops the oldest at once, without its exit.
    setToasts((shown) => [...shown, toast].slice(-MOST_SHOWN));
    return toast.id;
  };
  // An id that is no longer in the list is ignored.
  const dismiss = (id: number) => setToasts((shown) => shown.filter((toast) => toast.id !== id));

  return (
    <ToastContext value={{ show, dismiss }}>
      {children}
      <View
        style={[
          {
            position: 'absolute',
            top: topInset + 8,
            left: 12,
            right: 12,
            gap: 8,
            zIndex: 1000,
            elevation: 1000,
          },
          touchThrough,
        ]}
      >
        {toasts.map((toast) => (
          <ToastCard key={toast.id} toast={toast} onGone={() => dismiss(toast.id)} />
        ))}
      </View>
    </ToastContext>
  );
}
