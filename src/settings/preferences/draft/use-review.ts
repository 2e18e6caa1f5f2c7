import { useEffect, useRef, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import { messageOf } from '@/core/message-of';
import { changesCount } from '@/domain/draft-changes';
import type { PagePoint } from '@/kit/drafts/use-departure';
import { useToast } from '@/kit/feedback/toast-context';

interface Parts {
  count: number;
  isSaving: boolean;
  apply: (from: PagePoint) => Promise<void>;
}

/** The sheet in which the captain looks through the changes and approves them. */
export function useReview({ count, isSaving, apply }: Parts) {
  const toast = useToast();
  const [isOpen, setOpen] = useState(false);
  const [isApplying, setApplying] = useState(false);
  const [error, setError] = useState('');
  /** Holds something while the sheet shows. */
  const closeRef = useRef<(() => void) | null>(null);
  const close = () => closeRef.current?.();

  const isEmpty = count === 0 && !isSaving;
  useEffect(() => {
    if (isOpen && isEmpty) closeRef.current?.();
  }, [isOpen, isEmpty]);

  const approve = async ({ nativeEvent }: GestureResponderEvent) => {
    // A press by keyboard has no place.
    const from = { x: nativeEvent.pageX ?? 0, y: nativeEvent.pageY ?? 0 };
    setError('');
    setApplying(true);
    try {
      await apply(from);
      toast.show({ title: 'اعتُمدت التغييرات', message: changesCount(count), durationMs: 2600 });
      close();
    } catch (failure) {
      const text = messageOf(failure);
      // Whoever has closed the sheet meanwhile would not see it there.
      if (closeRef.current) setError(text);
      else toast.show({ title: text, meaning: 'problem' });
    }
    setApplying(false);
  };

  return {
    isOpen,
    open: () => {
      setError('');
      setOpen(true);
    },
    close,
    sheet: { closeRef, error, isApplying, onApprove: approve, onClose: () => setOpen(false) },
  };
}
