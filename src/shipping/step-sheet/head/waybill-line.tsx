/*
 * Shows a waybill number with a copy button and, when trackingLink returns a link, a button that
 * opens it. A long number is shortened in the middle on screen, while the copy button and the
 * spoken label get the full value.
 */
import { View } from 'react-native';
import { trackingLink } from '@/domain/shipping/notices';
import { links } from '@/platform/links';
import { PillButton } from '@/shipping/widgets/pill-button';
import { Row } from '@/shipping/widgets/row';
import { CopyButton } from '@/ui/controls/copy-button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface WaybillLineProps {
  waybill: string;
  trackingUrl?: string;
}

/** The carrier's number of the parcel, to copy and to follow. */
export function WaybillLine({ waybill, trackingUrl }: WaybillLineProps) {
  const { s } = useTheme();
  // Built from the carrier's address and the number; without a link there is no tracking button.
  // The press handler below catches a failed opening, which would otherwise end as an unhandled
  // rejection.
  const link = trackingLink(trackingUrl, waybill);
  return (
    <Row wrap>
      <View style={[s.row, { flexShrink: 1 }]}>
        <Text style={s.muted}>بوليصة</Text>
        <Text
          selectable
          numberOfLines={1}
          ellipsizeMode="middle"
          aria-label={`رقم البوليصة ${waybill}`}
          style={{ fontWeight: '700', writingDirection: 'ltr', fontVariant: ['tabular-nums'] }}
        >
          {waybill}
        </Text>
        <CopyButton value={waybill} label="رقم البوليصة" />
      </View>
      {link && (
        <PillButton
          kind="outline"
          icon="pin"
          label="تتبّع الشحنة"
          spoken="تتبّع الشحنة على موقع الشركة"
          onPress={() => void links.open(link).catch(() => undefined)}
        />
      )}
    </Row>
  );
}
