import { useEffect, useEffectEvent, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

/** Room above what came into view. */
const AIR = 12;

/** Scrolls a sheet to the places in it that are marked by name. */
export function usePlaces<Name extends string>() {
  const scroll = useRef<ScrollView>(null);
  const places = useRef(new Map<Name, number>());
  return {
    scroll,
    mark: (name: Name) => (event: LayoutChangeEvent) => {
      places.current.set(name, event.nativeEvent.layout.y);
    },
    /** Once what was just changed is drawn. */
    goTo: (name: Name) => {
      requestAnimationFrame(() => scroll.current?.scrollTo({ y: (places.current.get(name) ?? 0) - AIR }));
    },
  };
}

/** A problem comes into view when it is told: the button that caused it may stand far below. */
export function useProblemInView(problem: string, show: () => void) {
  const bring = useEffectEvent(show);
  useEffect(() => {
    if (problem !== '') bring();
  }, [problem]);
}
