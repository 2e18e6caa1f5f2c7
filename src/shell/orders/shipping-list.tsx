import { ScrollView } from 'react-native';
import type { Host } from '@/contract/host';
import { Empty } from '@/ui/controls/empty';
import { Pull } from '@/ui/lists/pull';
import { useTheme } from '@/ui/theme/use-theme';

/** The orders that a carrier takes. */
export function ShippingList({ host }: { host: Host }) {
  const { s } = useTheme();
  return (
    <Pull refresh={host.refresh}>
      <ScrollView contentContainerStyle={s.content}>
        <Empty icon="truck" />
      </ScrollView>
    </Pull>
  );
}
