import { createContext, useContext, useEffect, useRef } from 'react';
import type { View } from 'react-native';

/** Brings something in a strip out from under its edges. */
export const StripContext = createContext((_chosen: View) => {});

/** For what is chosen in a strip; it may stand elsewhere too. */
export function useKeptInView(isChosen: boolean) {
  const ref = useRef<View>(null);
  const show = useContext(StripContext);
  useEffect(() => {
    if (isChosen && ref.current) show(ref.current);
  }, [isChosen, show]);
  return ref;
}
