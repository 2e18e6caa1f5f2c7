/*
 * Shows the composed request for a last look: provider, chosen goods with their quantities, the
 * total and the note. It just reads the composition and offers nothing to edit or send. The notice
 * below tells the captain that asking reserves no stock and that goods enter the warehouse after
 * receipt is confirmed.
 */
import { View } from 'react-native';
import { chosen, peerUnits } from '@/peers/rules/drafts';
import type { RequestComposition } from '@/peers/stock-requests/request-composition';
import { PeerTransferMark } from '@/peers/widgets/peer-transfer-mark';
import { Card } from '@/ui/controls/card';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** The whole request, before it goes out. */
export function RequestReview({ state: { draft, products, providers } }: { state: RequestComposition }) {
  const { s } = useTheme();
  // The draft holds ids and quantities alone, so names are looked up in the composition's lists.
  // If the provider is not found, the heading shows no name.
  const provider = providers.find(({ id }) => id === draft.receiverId);
  return (
    <>
      <PeerTransferMark kind="stock" phase="idle" size={72} />
      <Card style={{ gap: 10 }}>
        <Text role="heading" style={s.heading}>{`من المزوّد ${provider?.name ?? ''}`}</Text>
        {chosen(products, draft).map(({ id, name }) => (
          <View key={id} style={[s.row, { gap: 12 }]}>
            <Text style={{ flex: 1 }}>{name}</Text>
            <Text style={{ flexShrink: 0, fontSize: 20, fontWeight: '700' }}>{draft.quantities[id]}</Text>
          </View>
        ))}
        <Text style={{ fontWeight: '700' }}>{`المجموع ${peerUnits(draft)} قطعة`}</Text>
        {draft.note !== '' && <Text style={s.muted}>{draft.note}</Text>}
      </Card>
      <View style={s.notice}>
        <Text style={{ fontWeight: '700' }}>طلب تزويد، دون حجز مخزون</Text>
        <Text style={{ fontSize: 14 }}>
          يراجع الكابتن المزوّد التوفر، ثم يحوّل الطلب إلى مناقلة. تؤكد أنت الاستلام الفعلي لتدخل البضاعة
          مستودعك.
        </Text>
      </View>
    </>
  );
}
