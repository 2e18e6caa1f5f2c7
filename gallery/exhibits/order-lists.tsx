/*
 * Draws four exhibits of order components from sample data, with callbacks that mostly do nothing.
 * The basket, the plan sheet and the lens sheet get fixed props, so what they show does not depend
 * on any state kept here. Bubble is the exception: it holds the bubble's place and remaining
 * count, and the component's own callbacks write back the values it is drawn with.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { defaults } from '@/domain/preferences';
import { Basket } from '@/orders/basket/basket';
import { BasketBubble } from '@/orders/basket/basket-bubble';
import { LensSheet } from '@/orders/lenses/lens-sheet';
import { PlanSheet } from '@/orders/plan/plan-sheet';
import type { Exhibit } from '../exhibit';
import { fresh, late, onTheWay } from '../sample-orders';

const ignore = () => undefined;
/**
 * Takes the bare order out of each sample, because the lens sheet is given orders without the rest
 * of the sample around them.
 */
const orders = [onTheWay, late, fresh].map(({ order }) => order);

/**
 * In every row prepared plus remaining equals quantity: 2 + 4 = 6 is half way, 0 + 3 = 3
 * untouched, 1 + 0 = 1 finished. Keep the sums right when editing.
 */
const rows = [
  { key: 'tea', name: 'شاي أخضر فاخر', quantity: 6, prepared: 2, remaining: 4, lines: [] },
  { key: 'soap', name: 'صابون غار حلبي', quantity: 3, prepared: 0, remaining: 3, lines: [] },
  { key: 'pan', name: 'طنجرة بغطاء زجاجي', quantity: 1, prepared: 1, remaining: 0, lines: [] },
];

function Bubble() {
  const [place, setPlace] = useState<{ side: 'left' | 'right'; y: number }>({ side: 'right', y: 0.5 });
  // Opening the bubble drops this from 3 to 0 while the total stays 4, and nothing raises it again
  // until the exhibit is mounted anew.
  const [remaining, setRemaining] = useState(3);
  return (
    <View style={{ height: 844, margin: -16 }}>
      <BasketBubble
        remaining={remaining}
        total={4}
        {...place}
        onOpen={() => setRemaining(0)}
        onPlace={(side, y) => setPlace({ side, y })}
        insets={{ top: 0, bottom: 0, left: 0, right: 0 }}
        label={`سلة المنتجات · ${remaining} ${place.side} ${place.y.toFixed(1)}`}
        showHint
        onHintSeen={ignore}
      />
    </View>
  );
}

export const exhibits: Exhibit[] = [
  {
    name: 'order-lists',
    // The counts passed here are rows, not pieces: two of the three rows still have something
    // remaining, hence 2 of 3. basketView comes after the defaults in the spread, so it overrides
    // the default view.
    draw: () => (
      <View style={{ gap: 20 }}>
        {(['list', 'tiles', 'progress'] as const).map((basketView) => (
          <Basket
            key={basketView}
            rows={rows}
            ordersCount={4}
            remaining={2}
            total={3}
            prefs={{ ...defaults, basketView }}
            disabled={false}
            onPick={ignore}
            error={basketView === 'list' ? 'تأكيد التجهيز يحتاج اتصالًا ببيانات الطلب الحالية' : ''}
          />
        ))}
      </View>
    ),
  },
  { name: 'basket-bubble', draw: () => <Bubble /> },
  {
    name: 'plan-sheet',
    // Saving is always refused with an error, so pressing save exercises the failure path and the
    // success path never runs.
    draw: () => (
      <PlanSheet
        order={onTheWay.order}
        start={false}
        area="المزة"
        recent={['بعد العصر', 'عند الصيدلية']}
        onSave={() => Promise.reject(new Error('انتظر اكتمال العملية الحالية'))}
        onClose={ignore}
      />
    ),
  },
  {
    name: 'lens-sheet',
    draw: () => (
      <LensSheet
        lensKey="in_delivery"
        lens={{ group: true, sort: 'plan' }}
        orders={orders}
        ctx={{}}
        onApply={ignore}
        onArrange={ignore}
        onClose={ignore}
      />
    ),
  },
];
