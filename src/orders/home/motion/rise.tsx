import { type ReactNode, useEffect } from 'react';
import { Animated, Easing } from 'react-native';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';

interface RiseProps {
  /** Its place among the sections, which come in one after another. */
  index: number;
  play: boolean;
  children: ReactNode;
}

export const Rise = ({ play, children, index }: RiseProps) =>
  play ? <Rising index={index}>{children}</Rising> : children;

function Rising({ index, children }: Omit<RiseProps, 'play'>) {
  const entrance = useAnimatedValue(0);
  useEffect(() => {
    const enter = Animated.timing(entrance, {
      toValue: 1,
      duration: 280,
      delay: index * 55,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: native,
    });
    enter.start();
    return () => enter.stop();
  }, [entrance, index]);
  const translateY = entrance.interpolate({ inputRange: [0, 1], outputRange: [10, 0] });
  return <Animated.View style={{ opacity: entrance, transform: [{ translateY }] }}>{children}</Animated.View>;
}
