import { useState } from 'react';
import { type CelebrationProps, CelebrationWindow } from './celebration-window';

interface Props extends CelebrationProps {
  /** The dialog has left the screen. */
  onHidden?: () => void;
}

/** Celebrates something in a dialog that stays on screen until it has faded. */
export function Celebration({ onHidden, ...dialog }: Props) {
  const [isMounted, setMounted] = useState(dialog.visible);
  if (dialog.visible && !isMounted) setMounted(true);
  if (!isMounted) return null;
  return (
    <CelebrationWindow
      {...dialog}
      onGone={() => {
        setMounted(false);
        onHidden?.();
      }}
    />
  );
}
