/*
 * Shows pull to refresh around a scrolling list, in two versions. In the first, List answers a
 * pull by turning refreshing on and then off after two seconds. In the idle one it counts the pull
 * and never turns refreshing on, and a switch can take the handler away.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Card } from '@/ui/controls/card';
import { FlexSwitch } from '@/ui/controls/flex-switch';
import { PullRefresh } from '@/ui/lists/pull-refresh';
import { Stagger } from '@/ui/lists/stagger';
import { Text } from '@/ui/text/text';
import type { Exhibit } from '../exhibit';

/**
 * The texts are numbered from 1, which also makes them unique enough to be the React keys.
 */
const orders = Array.from({ length: 12 }, (_, index) => `طلب ${index + 1}`);

/** Its owner answers a pull with a refresh, unless it is `idle`. */
function List({ idle = false }: { idle?: boolean }) {
  const [refreshing, setRefreshing] = useState(false);
  const [count, setCount] = useState(0);
  // The switch is drawn in the idle list alone, so in the other one this stays true.
  const [isOnline, setOnline] = useState(true);
  const refresh = () => {
    setCount(count + 1);
    // The count has already gone up by now, so a pull still shows in the text although refreshing
    // stays false.
    if (idle) return;
    setRefreshing(true);
    setTimeout(() => setRefreshing(false), 2000);
  };
  // While the switch is off the handler is undefined and not an empty function, so the component
  // can tell that there is nothing to refresh.
  return (
    <View style={{ height: idle ? 260 : 460 }} testID={idle ? 'idle' : 'list'}>
      <View style={{ flexDirection: 'row-reverse', justifyContent: 'space-between' }}>
        <Text testID="count">حُدّثت {count} مرة</Text>
        {idle && <FlexSwitch label="متصل" value={isOnline} onChange={setOnline} />}
      </View>
      <PullRefresh refreshing={refreshing} onRefresh={isOnline ? refresh : undefined}>
        <ScrollView testID="orders" contentContainerStyle={{ gap: 10, padding: 4 }}>
          {orders.map((order, index) => (
            <Stagger key={order} index={index} group="gallery">
              <Card>
                <Text style={{ fontWeight: '700' }}>{order}</Text>
                <Text style={{ fontSize: 13 }}>دمشق، المزة، فيلات غربية</Text>
              </Card>
            </Stagger>
          ))}
        </ScrollView>
      </PullRefresh>
    </View>
  );
}

export const exhibits: Exhibit[] = [
  {
    name: 'pull-refresh',
    draw: () => (
      <>
        <List />
        <List idle />
      </>
    ),
  },
];
