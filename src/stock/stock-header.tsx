/*
 * Draws the title, up to two action buttons and the tabs shared by the stock screens. What shows
 * depends on the host's snapshot and readonly flag, and each press goes back to the host.
 */
import { View } from 'react-native';
import type { Host } from '@/contract/host';
import { unbroken } from '@/domain/unbroken';
import { Button } from '@/ui/controls/button';
import { type SegmentTab, SegmentTabs } from '@/ui/controls/segment-tabs';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

type StockScreen = 'stock' | 'stock-transfers' | 'stock-invoices';

const tabs: readonly SegmentTab<StockScreen>[] = [
  { key: 'stock', label: 'الجرد' },
  { key: 'stock-transfers', label: 'المناقلات الواردة' },
  { key: 'stock-invoices', label: 'فواتير المنتجات' },
];

/**
 * With 0 waiting the label stands alone; with 3 it gains a part that counts them.
 */
const supplyLabel = (waiting: number) =>
  waiting > 0 ? `طلب من مسؤول التوريد ${unbroken(`· ${waiting} طلب ينتظر`)}` : 'طلب من مسؤول التوريد';

/** Stands over the three screens of the captain's stock. */
export function StockHeader({ host }: { host: Host }) {
  const { s } = useTheme();
  // An empty holds list still shows the supply button, with the plain label; a missing list or
  // readonly hides it.
  const { snapshot, readonly, screen } = host;
  // A screen without a tab here selects 'stock'.
  const shown = tabs.find(({ key }) => key === screen)?.key ?? 'stock';

  const open = (target: StockScreen) => {
    // Cleared before navigating, so the transfers tab opens without a transfer chosen earlier.
    host.set({ transferId: null });
    host.navigate(target);
  };

  return (
    <View style={{ gap: 12 }}>
      <Text role="heading" style={s.pageTitle}>
        المخزون
      </Text>
      {snapshot.peerAvailable && (
        <Button label="مناقلة لكابتن" icon="box" outline onPress={() => host.openPeer('stock')} />
      )}
      {snapshot.holds && !readonly && (
        <Button
          testID="stock-supply"
          label={supplyLabel(snapshot.holds.length)}
          icon="truck"
          outline
          wraps
          onPress={host.openSupply}
        />
      )}
      <SegmentTabs items={tabs} value={shown} onChange={open} />
    </View>
  );
}
