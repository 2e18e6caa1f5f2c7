import type { ReactNode } from 'react';
import type { AccessibilityProps, Animated, StyleProp, ViewProps, ViewStyle } from 'react-native';

/** Milliseconds. */
export const HOLD = 400;

/** How far a finger may wander and still hold. */
export const SLACK = 8;

export interface Hold {
  onStart?: () => void;
  onHeld: () => void;
  /** The finger has moved on or has left. */
  onEnd?: () => void;
}

export type HoldViewProps = Hold & {
  children: ReactNode;
  style?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
} & Pick<ViewProps, 'testID'> &
  AccessibilityProps;
