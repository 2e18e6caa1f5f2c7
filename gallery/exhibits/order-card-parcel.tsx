/*
 * Draws the parcel samples once per card density, so the same orders can be compared in all three.
 */
import type { Exhibit } from '../exhibit';
import { SampleCard, With } from '../sample-card';
import { parcels } from '../sample-orders';

/**
 * Kept as literal types by the const assertion, which the density prop needs.
 */
const densities = ['compact', 'comfortable', 'dense'] as const;

export const exhibits: Exhibit[] = [
  {
    name: 'order-card-parcel',
    draw: () =>
      densities.map((density) => (
        <With key={density} cardDensity={density}>
          {parcels.map((sample) => (
            <SampleCard key={sample.order.id} {...sample} />
          ))}
        </With>
      )),
  },
];
