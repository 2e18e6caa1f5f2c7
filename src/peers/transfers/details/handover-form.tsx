/*
 * Asks whether the cash or goods were really handed over and warns that the hold stays until the
 * receiver confirms; it takes no input, as a handover has an empty payload.
 */
import { View } from 'react-native';
import type { PeerTransferKind } from '@/domain/records/peer';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

export const HandoverForm = ({ kind }: { kind: PeerTransferKind }) => (
  <View style={useTheme().s.notice}>
    <Text style={{ fontWeight: '700' }}>
      {`هل سلّمت ${kind === 'cash' ? 'النقد' : 'البضاعة'} للكابتن فعلياً؟`}
    </Text>
    <Text style={{ fontSize: 14 }}>
      سيبقى الحجز حتى يؤكد المستلم. بعد تسجيل التسليم لا يمكن فكّه بإلغاء أحادي؛ يعالج أي اختلاف أو إرجاع
      بالمطابقة.
    </Text>
  </View>
);
