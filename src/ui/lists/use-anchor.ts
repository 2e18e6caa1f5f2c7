import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useState } from 'react';

/**
 * Whether a list's rows hold their places on the screen whatever comes or goes above them. While the header is in
 * sight, what comes in pushes the rows down instead of the header out.
 */
export function useAnchor<Row>(list: RefObject<FlashListRef<Row> | null>) {
  const [isAnchored, setAnchored] = useState(false);

  /** Wants to know each offset that the list is scrolled to. */
  function follow(offset: number) {
    if (!list.current || offset > list.current.getFirstItemOffset() === isAnchored) return;
    // The list would first make up for all that has moved since it was last anchored.
    list.current.prepareForLayoutAnimationRender();
    setAnchored(!isAnchored);
  }

  return { isAnchored, follow };
}
