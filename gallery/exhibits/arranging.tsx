/*
 * Shows manual ordering of a short list twice, once in drag mode and once with arrows. The panel
 * reports a new order of ids, the hold control reports hints and starts, and the demo keeps these
 * in state and passes them back down.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { ArrangeHintKind } from '@/contract/host-state';
import { ArrangeHint } from '@/orders/arranging/arrange-hint';
import { ArrangePanel } from '@/orders/arranging/arrange-panel';
import { HoldToArrange } from '@/orders/arranging/hold-to-arrange';
import type { Exhibit } from '../exhibit';

/**
 * Index drives the sample values: subtitles run from #1040 to #1044, and badges read 25,000,
 * 50,000, a delivery time for the third row, then 100,000 and 125,000.
 */
const items = ['آية ناصر', 'مايا صقر', 'نغم الطويل', 'لارا خوري', 'هدى الأحمد'].map((title, index) => ({
  id: `row-${index}`,
  title,
  subtitle: `#10${40 + index} · المزة`,
  badge: index === 2 ? 'بعد العصر · ٣:٣٠ م' : `${(index + 1) * 25},000 ل.س`,
}));

function Arranging({ mode }: { mode: string }) {
  // Order is kept as ids alone and the rows are looked up from items at render. An id without a
  // match yields an empty array, which flatMap drops, so the panel gets no undefined row.
  const [ids, setIds] = useState(items.map(({ id }) => id));
  // Kind and position change together in one object, which is spread straight into ArrangeHint. A
  // hint reported without a position gets 0.
  const [hint, setHint] = useState<{ kind: ArrangeHintKind; at: number }>({ kind: '', at: 0 });
  // Shown inside the hold control's label, so a start can be seen as the number going up.
  const [starts, setStarts] = useState(0);
  return (
    <View style={{ gap: 12, minHeight: 460 }}>
      <HoldToArrange
        testID="arrange-hold"
        label={`ترتيب يدوي ${starts}`}
        onHint={(kind, at = 0) => setHint({ kind, at })}
        onStart={() => setStarts(starts + 1)}
      />
      <ArrangePanel
        items={ids.flatMap((id) => items.find((item) => item.id === id) ?? [])}
        mode={mode}
        onChange={setIds}
      />
      <ArrangeHint {...hint} bottom={10} />
    </View>
  );
}

export const exhibits: Exhibit[] = [
  { name: 'arranging', draw: () => <Arranging mode="drag" /> },
  { name: 'arranging-arrows', draw: () => <Arranging mode="arrows" /> },
];
