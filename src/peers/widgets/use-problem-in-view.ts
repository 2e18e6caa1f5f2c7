import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

/** Room above a problem that came into view. */
const AIR = 12;

/** Scrolls a sheet to the place where its problems are told: the button that caused one may stand far below. */
export function useProblemInView(problem: string) {
  const scroll = useRef<ScrollView>(null);
  const top = useRef(0);
  useEffect(() => {
    if (problem === '') return;
    // It has its place once it is drawn.
    const frame = requestAnimationFrame(() => scroll.current?.scrollTo({ y: top.current - AIR }));
    return () => cancelAnimationFrame(frame);
  }, [problem]);
  return {
    scroll,
    onPlace: ({ nativeEvent }: LayoutChangeEvent) => {
      top.current = nativeEvent.layout.y;
    },
  };
}
