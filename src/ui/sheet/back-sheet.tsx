import { type ComponentProps, useRef } from 'react';
import { useBack } from '@/platform/back';
import { Sheet } from './sheet';

/** A sheet of a screen's own: the back button closes it before it leaves the screen. */
export function BackSheet(props: Omit<ComponentProps<typeof Sheet>, 'closeRef'>) {
  const close = useRef<(() => void) | null>(null);
  useBack('screen', () => close.current?.());
  return <Sheet {...props} closeRef={close} />;
}
