import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { Host } from '@/contract/host';
import { dismissKeyboard } from '@/platform/keyboard';
import { useAnchor } from '@/ui/lists/use-anchor';
import type { ListRow } from './list-rows';

/** Milliseconds without a move after which a list rests. */
const REST = 400;
const FAR_DOWN = 320;

/** Tells the host how the list moves, and whether its rows hold their places. */
export function useListScroll({ set, scrolledDown }: Host, list: RefObject<FlashListRef<ListRow> | null>) {
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const { isAnchored, follow } = useAnchor(list);

  // A list that goes away under the finger never says that it rests.
  useEffect(
    () => () => {
      clearTimeout(resting.current);
      set({ listScrolling: false, scrolledDown: false });
    },
    [set],
  );

  const rest = () => {
    clearTimeout(resting.current);
    set({ listScrolling: false });
  };

  /** Every move counts: the phone doesn't say when a touch is taken from the list. */
  const move = () => {
    set({ listScrolling: true });
    clearTimeout(resting.current);
    resting.current = setTimeout(rest, REST);
  };

  return {
    isAnchored,
    handlers: {
      onScrollBeginDrag: () => {
        dismissKeyboard();
        move();
      },
      onMomentumScrollEnd: rest,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        const { y } = nativeEvent.contentOffset;
        follow(y);
        move();
        if (y > FAR_DOWN !== scrolledDown) set({ scrolledDown: !scrolledDown });
      },
    },
  };
}
