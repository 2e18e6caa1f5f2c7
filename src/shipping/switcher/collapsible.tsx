import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { EASE_OUT } from '@/ui/theme/easing';
import { useMotion } from '@/ui/theme/use-motion';

interface CollapsibleProps {
  open: boolean;
  children: ReactNode;
  testID?: string;
  /** Keeps the content, with what was typed into it, while closed. */
  keepMounted?: boolean;
}

/** Opens and closes a block by the height of its content. */
export function Collapsible({ open, children, testID, keepMounted = false }: CollapsibleProps) {
  const motion = useMotion();
  const [hasClosed, setClosed] = useState(!open);
  const progress = useSharedValue(open ? 1 : 0);
  const height = useSharedValue(0);
  if (open && hasClosed) setClosed(false);
  if (!open && !hasClosed && !motion) setClosed(true);

  useEffect(() => {
    const target = open ? 1 : 0;
    if (!motion) return progress.set(target);
    const timing = { duration: open ? 180 : 150, easing: EASE_OUT, reduceMotion: ReduceMotion.Never };
    progress.set(
      withTiming(target, timing, (finished) => {
        if (finished && !open) scheduleOnRN(setClosed, true);
      }),
    );
  }, [motion, open, progress]);

  const block = useAnimatedStyle(() => ({
    height: height.get() * progress.get(),
    opacity: progress.get(),
  }));

  if (hasClosed && !keepMounted) return null;
  return (
    <Animated.View
      aria-hidden={!open}
      style={[{ overflow: 'hidden', pointerEvents: open ? 'auto' : 'none' }, block]}
    >
      <View
        testID={testID}
        onLayout={({ nativeEvent }) => height.set(nativeEvent.layout.height)}
        style={{ position: 'absolute', top: 0, left: 0, right: 0 }}
      >
        {children}
      </View>
    </Animated.View>
  );
}
