/*
 * Draws the sample orders as cards with the density preference set to dense, through a wrapper
 * that supplies the preference to all of them.
 */
import type { Exhibit } from '../exhibit';
import { SampleCard, With } from '../sample-card';
import { samples } from '../sample-orders';

export const exhibits: Exhibit[] = [
  {
    name: 'order-card-dense',
    draw: () => (
      <With cardDensity="dense">
        {samples.map((sample) => (
          <SampleCard key={sample.order.id} {...sample} />
        ))}
      </With>
    ),
  },
];
