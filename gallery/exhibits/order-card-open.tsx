/*
 * Shows detailed order cards with their items: one with a pending price request, one prepaid and
 * one parcel.
 */
import type { Exhibit } from '../exhibit';
import { SampleCard, With } from '../sample-card';
import { onTheWay, parcels, prepaid } from '../sample-orders';

/**
 * Tied to the order by id, asking to lower the total from 185,000 to 170,000.
 */
const request = {
  id: 'request',
  order_id: onTheWay.order.id,
  status: 'pending',
  old_total: 185_000,
  new_total: 170_000,
  reason: '',
  created_at: '',
} as const;

export const exhibits: Exhibit[] = [
  {
    name: 'order-card-open',
    // The inner wrapper changes density for the prepaid card alone. The slice yields just the
    // second parcel, or nothing if there are fewer than two.
    draw: () => (
      <With cards="detailed" cardItems>
        <SampleCard {...onTheWay} requests={[request]} />
        <With cardDensity="comfortable">
          <SampleCard {...prepaid} />
        </With>
        {parcels.slice(1, 2).map((sample) => (
          <SampleCard key={sample.order.id} {...sample} />
        ))}
      </With>
    ),
  },
];
