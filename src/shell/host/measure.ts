import type { RefObject } from 'react';
import type { View } from 'react-native';
import type { Rectangle } from '@/contract/requests';

const LONGEST_WAIT = 200;

/** The rectangle of a view in the window; null when it is not on screen or has no width. */
export async function measure({ current: view }: RefObject<View | null>): Promise<Rectangle | null> {
  if (!view) return null;
  return new Promise((resolve) => {
    // A view that has just gone never answers.
    const giveUp = setTimeout(() => resolve(null), LONGEST_WAIT);
    view.measureInWindow((x, y, width, height) => {
      clearTimeout(giveUp);
      resolve(width > 0 ? { x, y, width, height } : null);
    });
  });
}
