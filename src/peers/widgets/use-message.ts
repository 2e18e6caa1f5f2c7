import { useState } from 'react';

/** What went wrong on a screen. It is told until the captain asks the server for something else. */
export function useMessage(question: string | null): [message: string, say: (message: string) => void] {
  const [message, say] = useState('');
  const [known, setKnown] = useState(question);
  if (question !== known) {
    setKnown(question);
    say('');
  }
  return [message, say];
}
