import { Easing, Platform } from 'react-native';

/** Milliseconds. */
export const duration = {
  press: 120,
  feedback: 180,
  enter: 280,
  exit: 200,
  screen: 320,
  stagger: 45,
  brand: 1400,
  breathe: 1600,
  toast: 3600,
};

export const ease = {
  out: Easing.bezier(0.16, 1, 0.3, 1),
  in: Easing.bezier(0.4, 0, 1, 1),
  inOut: Easing.bezier(0.65, 0, 0.35, 1),
  pop: Easing.bezier(0.34, 1.56, 0.64, 1),
  breathe: (t: number) => (1 - Math.cos(Math.PI * t)) / 2,
};

/** Whether opacity and transforms move without the script thread; a browser has no such driver. */
export const native = Platform.OS !== 'web';
