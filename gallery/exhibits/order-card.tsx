/*
 * Draws the sample orders as cards with no preference overrides, keyed by order id.
 */
import type { Exhibit } from '../exhibit';
import { SampleCard } from '../sample-card';
import { samples } from '../sample-orders';

export const exhibits: Exhibit[] = [
  {
    name: 'order-card',
    draw: () => samples.map((sample) => <SampleCard key={sample.order.id} {...sample} />),
  },
];
