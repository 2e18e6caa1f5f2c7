import { View } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { QuickAction, type QuickActionItem } from './quick-action';

/** A row of round buttons for what a captain does most. */
export const QuickActions = ({ items }: { items: readonly QuickActionItem[] }) => (
  <View style={[rtlRow, { alignItems: 'flex-start', justifyContent: 'space-between', gap: 4 }]}>
    {items.map((item) => (
      <QuickAction key={item.key} item={item} />
    ))}
  </View>
);
