import { useState } from 'react';

/**
 * What is typed into a field; `value` counts when its owner changes it. The owner may be drawn a moment after the
 * field, and a field that shows the old text in between loses the word that the phone's keyboard is composing.
 */
export function useTyped(value: string): [typed: string, setTyped: (text: string) => void] {
  const [known, setKnown] = useState(value);
  const [typed, setTyped] = useState(value);
  if (value !== known) {
    setKnown(value);
    setTyped(value);
  }
  return [typed, setTyped];
}
