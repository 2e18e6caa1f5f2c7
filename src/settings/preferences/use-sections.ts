import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import type { PrefSectionKey } from '@/ui/registry/pending-registry';
import { placeOf } from './sections/sections';

/** The section on the page, and the page's place under the bar that switches between them. */
export function useSections({ hasShipping }: { hasShipping: boolean }) {
  const [now, setNow] = useState<{ section: PrefSectionKey; direction: 'forward' | 'back' }>({
    section: 'look',
    direction: 'forward',
  });
  // A refresh can take the last parcel away while its section is open.
  const section = now.section === 'shipping' && !hasShipping ? 'look' : now.section;
  const page = useRef<ScrollView>(null);
  const offset = useRef(0);
  const barTop = useRef(0);

  return {
    section,
    direction: now.direction,
    pick: (next: PrefSectionKey) => {
      setNow({ section: next, direction: placeOf(next) > placeOf(section) ? 'forward' : 'back' });
      // The next section begins at its beginning.
      if (offset.current > barTop.current) page.current?.scrollTo({ y: barTop.current, animated: false });
    },
    page: {
      ref: page,
      scrollEventThrottle: 32,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        offset.current = nativeEvent.contentOffset.y;
      },
    },
    /** For what stands above the bar. */
    measureHead: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      barTop.current = layout.y + layout.height;
    },
  };
}
