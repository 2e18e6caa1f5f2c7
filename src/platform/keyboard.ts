import { useSyncExternalStore } from 'react';
import { Keyboard } from 'react-native';

function onChange(listener: () => void) {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', listener),
    Keyboard.addListener('keyboardDidHide', listener),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}

const height = () => Keyboard.metrics()?.height ?? 0;

/** How much of the window the keyboard covers; 0 while it is hidden. */
export const useKeyboardHeight = (): number => useSyncExternalStore(onChange, height);

export function dismissKeyboard(): void {
  Keyboard.dismiss();
}
