/*
 * Reports a finished handover and tells the captain what is still to be done by hand at the
 * carrier. Both orders are named, but for different reasons: the target is where the corrected
 * slip has to be uploaded and whose customer goes on it, while the source is mentioned as
 * cancelled.
 */
import { View } from 'react-native';
import { Button } from '@/ui/controls/button';
import { OlvessaLogoLoader } from '@/ui/loading/olvessa-logo-loader';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { ReassignPair } from './reassign-pair';

/** The parcel has changed hands; the carrier still has to hear of it. */
export function ReassignDone({ source, target, onClose }: ReassignPair & { onClose: () => void }) {
  // Nothing on this screen tracks the two remaining steps, so closing is possible at once and
  // doesn't mean that they are done. The title is a polite live region, so a screen reader can
  // announce the result without the focus moving to it.
  const { colors, s } = useTheme();
  return (
    <View style={{ alignItems: 'center', gap: 12 }}>
      <OlvessaLogoLoader variant="done" size={72} label="تم تحويل الشحنة" />
      <Text aria-live="polite" style={{ fontSize: 18, fontWeight: '700', textAlign: 'center' }}>
        {`تم تحويل الشحنة إلى الطلب #${target.order_no}`}
      </Text>
      <View
        style={{
          alignSelf: 'stretch',
          gap: 4,
          padding: 14,
          borderRadius: 16,
          backgroundColor: colors.warningFill,
        }}
      >
        <Text style={{ fontWeight: '700', color: colors.warning }}>بقي عليك خطوتان عند الشركة</Text>
        <Text style={{ fontSize: 14 }}>
          {`١. حدّث اسم المستلم على البوليصة ليصير اسم الزبون الجديد (${target.customer_name}).`}
        </Text>
        <Text style={{ fontSize: 14 }}>
          {`٢. صوّر الإشعار المعدّل وارفعه من صفحة الطلب #${target.order_no}.`}
        </Text>
      </View>
      <Text style={[s.muted, { textAlign: 'center' }]}>
        {`الطلب #${source.order_no} أُلغي كـ«حُوّلت لطلب آخر» دون إرجاع ولا خسارة.`}
      </Text>
      <Button label="تم" style={{ alignSelf: 'stretch' }} onPress={onClose} />
    </View>
  );
}
