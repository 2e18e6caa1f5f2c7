import type { ReactNode } from 'react';

/** One widget of the gallery, drawn in its states below each other. */
export interface Exhibit {
  /** The name to ask for it: lower case with dashes. */
  name: string;
  draw: () => ReactNode;
}
