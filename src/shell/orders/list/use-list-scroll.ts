import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { Host } from '@/contract/host';
import { dismissKeyboard } from '@/platform/keyboard';
import type { ListRow } from './list-rows';

/** Milliseconds without a move after which a list rests. */
const REST = 400;
const FAR_DOWN = 320;

/** Tells the host how the list moves, and whether its rows hold their places. */
export function useListScroll({ set, scrolledDown }: Host, list: RefObject<FlashListRef<ListRow> | null>) {
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isAnchored, setAnchored] = useState(false);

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

  /** While the header is in sight, what comes in above pushes the rows down instead of the header out. */
  function anchor(offset: number) {
    if (!list.current || offset > list.current.getFirstItemOffset() === isAnchored) return;
    // The list would first make up for all that has moved since it was last anchored.
    list.current.prepareForLayoutAnimationRender();
    setAnchored(!isAnchored);
  }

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
        anchor(y);
        move();
        if (y > FAR_DOWN !== scrolledDown) set({ scrolledDown: !scrolledDown });
      },
    },
  };
}
