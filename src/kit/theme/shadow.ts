import { Platform, type ViewStyle } from 'react-native';
import { withAlpha } from './colors';

interface Shadow {
  color: string;
  opacity: number;
  blur: number;
  /** Points downward. */
  drop: number;
  /** Android's own measure, from which it draws the shadow by itself. */
  elevation: number;
}

export const shadow = ({ color, opacity, blur, drop, elevation }: Shadow): ViewStyle =>
  Platform.OS === 'android'
    ? { elevation, shadowColor: color }
    : { boxShadow: `0px ${drop}px ${blur}px ${withAlpha(color, opacity)}` };
