/*
 * Shows one recipient as a card: the mark drawn as selected, the name, the warehouse and a lock.
 * It takes no handler, so the choice cannot be changed through it. A missing, null or empty
 * warehouse leaves its line out and the name stands alone.
 */
import { View } from 'react-native';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { PeerRecipientMark } from './peer-recipient-mark';

interface RecipientSummaryProps {
  name: string;
  warehouse?: string | null;
}

/** The captain on the other side, who stays the same. */
export function RecipientSummary({ name, warehouse }: RecipientSummaryProps) {
  const { colors, s } = useTheme();
  return (
    <View style={[s.row, { gap: 14, padding: 14, borderRadius: 18, backgroundColor: colors.soft }]}>
      <PeerRecipientMark selected name={name} />
      <View style={{ flex: 1 }}>
        <Text style={{ fontSize: 17, fontWeight: '700' }}>{name}</Text>
        {warehouse ? <Text style={s.muted}>{warehouse}</Text> : null}
      </View>
      <Icon name="lock" size={18} color={colors.muted} />
    </View>
  );
}
