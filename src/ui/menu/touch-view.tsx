import type { ReactNode } from 'react';
import {
  Animated,
  type NativeTouchEvent,
  type StyleProp,
  type ViewProps,
  type ViewStyle,
} from 'react-native';

export interface Point {
  x: number;
  y: number;
}

export interface TouchWatcher {
  onDown: (point: Point) => void;
  onMove: (point: Point) => void;
  onUp: () => void;
  /** Whether what lies below the finger must no longer take its release for a press. */
  isTaken: () => boolean;
}

export type TouchViewProps = TouchWatcher & {
  children: ReactNode;
  style?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
} & Pick<ViewProps, 'testID' | 'accessibilityActions' | 'onAccessibilityAction'>;

const pointOf = ({ pageX, pageY }: NativeTouchEvent): Point => ({ x: pageX, y: pageY });

/** Follows a finger without taking the touch from what lies inside. */
export const TouchView = ({ onDown, onMove, onUp, isTaken, ...view }: TouchViewProps) => (
  <Animated.View
    onTouchStart={({ nativeEvent }) => onDown(pointOf(nativeEvent))}
    onTouchMove={({ nativeEvent }) => onMove(pointOf(nativeEvent))}
    onTouchEnd={onUp}
    onTouchCancel={onUp}
    onMoveShouldSetResponderCapture={isTaken}
    {...view}
  />
);
