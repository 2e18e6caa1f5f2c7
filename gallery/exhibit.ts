import type { ReactNode } from 'react';

/** One widget of the gallery, drawn in its states below each other. */
export interface Exhibit {
  /** The name to ask for it: lower case with dashes, as its file. */
  name: string;
  draw: () => ReactNode;
}
