import type { View } from 'react-native';

export interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A province's tile on its way to the button that leads back from it. All places are the sheet's. */
export interface TileFlight {
  id: string;
  name: string;
  from: Rect;
  /** Where the name begins in the tile. */
  nameTop: number;
  /** Known as soon as the button has been laid out. */
  to?: Rect;
}

export const measure = (view: View) =>
  new Promise<Rect>((resolve) =>
    view.measureInWindow((x, y, width, height) => resolve({ x, y, width, height })),
  );
