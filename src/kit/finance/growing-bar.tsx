import { Animated, View } from 'react-native';
import { between } from '@/kit/motion/between';
import { useUITheme } from '@/kit/theme/ui-context';

interface Props {
  height: number;
  /** Of the track, from 0 to 1. */
  share: number;
  color: string;
  growth: Animated.Value;
}

/** A track whose bar grows from the right edge. */
export const GrowingBar = ({ height, share, color, growth }: Props) => (
  <View style={{ height, borderRadius: 5, overflow: 'hidden', backgroundColor: useUITheme().surfaceAlt }}>
    <Animated.View
      style={{
        position: 'absolute',
        top: 0,
        bottom: 0,
        right: 0,
        width: between(growth, '0%', `${share * 100}%`),
        borderRadius: 5,
        backgroundColor: color,
      }}
    />
  </View>
);
