import { Animated, StyleSheet, View } from 'react-native';
import { Check } from '@/kit/place/glyphs';
import { checkShown } from './planting';

const SIZE = 24;

interface Props {
  /** Of the row that is being picked. */
  clock: Animated.Value;
  reduced: boolean;
  color: string;
}

/** A check mark that is wiped in from its left edge, or fades in without motion. */
export function CheckReveal({ clock, reduced, color }: Props) {
  const shown = checkShown(clock, reduced);
  const check = <Check size={SIZE} color={color} />;
  if (reduced) return <Animated.View style={[styles.box, { opacity: shown }]}>{check}</Animated.View>;
  const slide = (from: number) => ({
    transform: [{ translateX: shown.interpolate({ inputRange: [0, 1], outputRange: [from, 0] }) }],
  });
  return (
    <View style={styles.box}>
      <Animated.View style={[styles.box, slide(-SIZE)]}>
        <Animated.View style={slide(SIZE)}>{check}</Animated.View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ box: { width: SIZE, height: SIZE, overflow: 'hidden' } });
