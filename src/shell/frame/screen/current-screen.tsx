/*
 * Chooses what stands for the current screen name: a notice if the screen needs a warehouse and
 * the captain has none, otherwise the plugged screen, or an empty state if none is plugged.
 */
import { ScrollView } from 'react-native';
import type { Host } from '@/contract/host';
import type { ScreenKey } from '@/domain/screen-key';
import { plugged } from '@/shell/plugs';
import { StockHeader } from '@/stock/stock-header';
import { Empty } from '@/ui/controls/empty';
import { useTheme } from '@/ui/theme/use-theme';

const ofWarehouse: readonly ScreenKey[] = ['stock-invoices', 'stock-transfers', 'supply'];

function WithoutWarehouse({ host }: { host: Host }) {
  const { s } = useTheme();
  return (
    <ScrollView contentContainerStyle={s.content}>
      {host.screen !== 'supply' && <StockHeader host={host} />}
      <Empty title="يلزم ربط مستودع" detail="راجع الإدارة لربط مستودعك." />
    </ScrollView>
  );
}

/** The screen of the current path. It begins afresh with every change of screen and of what it is about. */
export function CurrentScreen({ host }: { host: Host }) {
  const { screen, snapshot } = host;
  // This goes before the lookup, so these screens are not mounted at all without a warehouse.
  if (ofWarehouse.includes(screen) && !snapshot.captain.warehouse_id) return <WithoutWarehouse host={host} />;

  const drawn = plugged.screens[screen];
  if (!drawn) return <Empty />;
  // A screen without a key of its own remounts only when the name changes.
  return <drawn.Screen key={`${screen} ${drawn.key?.(host) ?? ''}`} host={host} />;
}
