import { useEffect, useEffectEvent, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { clock } from '@/platform/clock';

/** Room above what came into view. */
const AIR = 12;
/** Milliseconds in which what was just drawn has told where it stands. */
const SETTLED = 400;

/** Scrolls a sheet to the places in it that are marked by name. */
export function usePlaces<Name extends string>() {
  const scroll = useRef<ScrollView>(null);
  const places = useRef(new Map<Name, number>());
  const wanted = useRef<{ name: Name; until: number }>(undefined);
  const show = (y: number) => scroll.current?.scrollTo({ y: y - AIR });
  return {
    scroll,
    mark: (name: Name) => (event: LayoutChangeEvent) => {
      const { y } = event.nativeEvent.layout;
      places.current.set(name, y);
      if (wanted.current?.name === name && clock.monotonic() < wanted.current.until) show(y);
    },
    /** Where it is only being drawn, as soon as it stands. */
    goTo: (name: Name) => {
      wanted.current = { name, until: clock.monotonic() + SETTLED };
      requestAnimationFrame(() => {
        const y = places.current.get(name);
        if (y !== undefined) show(y);
      });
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
