/*
 * Shows the status, both captains, the products with their quantities and total, and the note if
 * there is one. It only reads the record, so it looks the same while a decision is being made as
 * before it.
 */
import { View } from 'react-native';
import { isolated } from '@/domain/isolated';
import type { PeerStockRequestDetails } from '@/domain/records/peer';
import { stockRequestLook } from '@/peers/rules/vocabulary';
import { Card } from '@/ui/controls/card';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** Who wants what of whom. */
export function RequestSummary({ request }: { request: PeerStockRequestDetails }) {
  const { s } = useTheme();
  const { status } = request;
  // Stock is shown only for items whose available is told; 0 counts as told, null does not. While
  // the request is still open, the remainder follows: 10 available and 4 wanted leave 6. In any
  // other status that figure is left out.
  return (
    <>
      <StatusBadge {...stockRequestLook(status)} />
      <View>
        <Text role="heading" style={s.heading}>{`طالب البضاعة: ${request.requester_name}`}</Text>
        <Text>{`الكابتن المزوّد: ${request.provider_name}`}</Text>
      </View>
      <Card style={{ gap: 12 }}>
        {request.items.map(({ product_id, name, qty, available }) => (
          <View key={product_id} style={[s.row, { gap: 12 }]}>
            <View style={{ flex: 1 }}>
              <Text style={{ fontWeight: '700' }}>{name}</Text>
              {available != null && (
                <Text style={s.muted}>
                  {`المتاح لديك ${available}${status === 'requested' ? ` · بعد الحجز ${isolated(Number(available) - qty)}` : ''}`}
                </Text>
              )}
            </View>
            <Text style={{ flexShrink: 0, fontSize: 22, fontWeight: '700' }}>{qty}</Text>
          </View>
        ))}
        <Text style={{ fontWeight: '700' }}>{`المجموع ${request.units} قطعة`}</Text>
      </Card>
      {request.note ? <Text style={s.muted}>{request.note}</Text> : null}
    </>
  );
}
