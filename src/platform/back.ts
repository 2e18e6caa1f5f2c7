import { useEffect, useEffectEvent } from 'react';
import { listenToBackButton } from './back-button';
import { type BackHandler, type BackLayer, createBackList } from './back-list';

const list = createBackList();

export const pressBack = list.press;

listenToBackButton(pressBack);

/**
 * Takes the back button (Escape in a browser) while there is a handler. The layers are asked from the card down
 * to the host; within a layer, the one that got its handler last is asked first.
 */
export function useBack(layer: BackLayer, handler: BackHandler | null) {
  const isActive = handler !== null;
  const onPress = useEffectEvent(() => handler?.());

  useEffect(() => {
    if (isActive) return list.add(layer, () => onPress());
  }, [layer, isActive]);
}
