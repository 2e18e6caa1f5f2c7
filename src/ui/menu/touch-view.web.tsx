import { Animated, type PointerEvent } from 'react-native';
import type { Point, TouchViewProps } from './touch-view';

const pointOf = ({ nativeEvent: { clientX, clientY } }: PointerEvent): Point => ({ x: clientX, y: clientY });

/** The mouse counts as a finger. Its release falls on what has opened above, so nothing needs to be taken. */
export const TouchView = ({ onDown, onMove, onUp, isTaken, ...view }: TouchViewProps) => (
  <Animated.View
    onPointerDown={(event) => onDown(pointOf(event))}
    onPointerMove={(event) => onMove(pointOf(event))}
    onPointerUp={onUp}
    onPointerCancel={onUp}
    {...view}
  />
);
