import type { MouseEvent, PointerEvent } from 'react';
import type { dragProps as native } from './drag-props';

/** Text that a drag has selected would be carried off by the next one. */
const onMouseDown = (event: MouseEvent<HTMLElement>) => {
  event.preventDefault();
  event.currentTarget.focus({ preventScroll: true });
};

/** A browser tells a disabled button of nothing, not even of a drag that ends above it. */
const onPointerDown = ({ currentTarget, pointerId }: PointerEvent) =>
  currentTarget.setPointerCapture(pointerId);

const whole = { onMouseDown, onPointerDown };

export const dragProps: typeof native = (isWhole) => (isWhole ? whole : { onMouseDown });
