import type { PointerEvent } from 'react';
import type { holdPointer as native } from './hold-pointer';

/** A browser tells a disabled button of nothing, not even of a drag that ends above it. */
const onPointerDown = ({ currentTarget, pointerId }: PointerEvent) =>
  currentTarget.setPointerCapture(pointerId);

export const holdPointer: typeof native = { onPointerDown };
