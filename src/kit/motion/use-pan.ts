import { useLayoutEffect, useState } from 'react';
import { type GestureResponderEvent, PanResponder, type PanResponderGestureState } from 'react-native';
import { dragProps } from './drag-props';

export interface Pan {
  /** Whether a touch is taken as soon as it comes down; without it only a moving one is. */
  takesTouch?: () => boolean;
  /** Whether a touch that has moved this far is taken. */
  takesMove: (gesture: PanResponderGestureState) => boolean;
  onGrant?: (event: GestureResponderEvent) => void;
  onMove: (gesture: PanResponderGestureState) => void;
  /** The finger was lifted. */
  onRelease: (gesture: PanResponderGestureState) => void;
  /** The system took the gesture away. */
  onCancel: () => void;
}

/** A finger that has rested this long before it was lifted had no speed left. */
const REST_MS = 100;

/** A gesture outlives many drawings: it is told to the newest of them. */
function createPan() {
  let newest: Pan | undefined;
  let movedAt = 0;
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => newest?.takesTouch?.() ?? false,
    onMoveShouldSetPanResponder: (_, gesture) => newest?.takesMove(gesture) ?? false,
    onPanResponderGrant: (event) => newest?.onGrant?.(event),
    onPanResponderMove: (_, gesture) => {
      movedAt = Date.now();
      newest?.onMove(gesture);
    },
    onPanResponderRelease: (_, gesture) =>
      newest?.onRelease(Date.now() - movedAt < REST_MS ? gesture : { ...gesture, vx: 0, vy: 0 }),
    onPanResponderTerminate: () => newest?.onCancel(),
    onPanResponderTerminationRequest: () => false,
  });
  return {
    panHandlers,
    tell: (pan: Pan) => {
      newest = pan;
    },
  };
}

/** Handlers for a view that is dragged, and that lets nobody take the drag over. */
export function usePan(pan: Pan) {
  const [{ panHandlers, tell }] = useState(createPan);
  useLayoutEffect(() => tell(pan));
  return { ...panHandlers, ...dragProps(pan.takesTouch !== undefined) };
}

export const isSideways = ({ dx, dy }: PanResponderGestureState) => Math.abs(dx) > Math.abs(dy);
