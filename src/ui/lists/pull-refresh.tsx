import { cloneElement, type ReactElement } from 'react';
import { type ScrollViewProps, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { PullIndicator } from './pull-indicator';
import { usePull } from './use-pull';

/** A scroll view or a list that hands these two on to its scroll view. */
export type ScrollElement = ReactElement<Pick<ScrollViewProps, 'onScroll' | 'scrollEventThrottle'>>;

interface Props {
  refreshing: boolean;
  /**
   * Must turn `refreshing` on at once; whether the refresh succeeds is the owner's matter. Without it the list cannot
   * be pulled.
   */
  onRefresh?: () => void;
  children: ScrollElement;
}

/** Pulls a list down at its top to refresh it. */
export function PullRefresh({ refreshing, onRefresh, children }: Props) {
  const { gesture, container, offset, isHeld, trackScroll } = usePull(refreshing, onRefresh);
  const content = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));

  const list = cloneElement(children, {
    scrollEventThrottle: 16,
    onScroll: (event) => {
      trackScroll(event.nativeEvent.contentOffset.y);
      children.props.onScroll?.(event);
    },
  });
  return (
    <GestureDetector gesture={gesture}>
      <View ref={container} collapsable={false} style={{ flex: 1, overflow: 'hidden' }}>
        <Animated.View style={[{ flex: 1 }, content]}>{list}</Animated.View>
        <PullIndicator offset={offset} refreshing={refreshing} isHeld={isHeld} />
      </View>
    </GestureDetector>
  );
}
