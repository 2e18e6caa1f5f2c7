import { Animated, Easing } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { shippingMotion } from './shipping-motion';

/** The sideways "no" of a form or a button. */
export function shake(x: Animated.Value) {
  x.setValue(0);
  Animated.sequence(
    shippingMotion.shakeOffsets.map((offset) => glide(x, offset, shippingMotion.shakeStep, Easing.linear)),
  ).start();
}
