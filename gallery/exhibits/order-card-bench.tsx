/*
 * Measures how long the sample order cards take to mount and lay out in a browser. A press runs
 * eight rounds and prints the milliseconds per card for each. It relies on react-dom and document,
 * so it works only on the web.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { flushSync } from 'react-dom';
import type { Exhibit } from '../exhibit';
import { SampleCard } from '../sample-card';
import { samples } from '../sample-orders';
function Bench() {
  const [n, setN] = useState(0);
  const [out, setOut] = useState('');
  const run = () => {
    const times: number[] = [];
    for (let r = 0; r < 8; r++) {
      const t = performance.now();
      // Renders synchronously, so the work falls inside the timed span. The counter is part of
      // every card's key, so a new number remounts the cards instead of updating them.
      flushSync(() => setN(r + 1));
      // Reading the height forces the browser to do layout now, so its cost is timed too.
      document.body.offsetHeight;
      times.push((performance.now() - t) / samples.length);
    }
    setOut(times.map((t) => t.toFixed(2)).join(' '));
  };
  return <View><Pressable testID="run" onPress={run}><Text>run</Text></Pressable><Text testID="out">{out}</Text>
    {n > 0 && samples.map((s) => <SampleCard key={`${n}${s.order.id}`} {...s} />)}</View>;
}
export const exhibits: Exhibit[] = [{ name: 'order-card-bench', draw: () => <Bench /> }];
