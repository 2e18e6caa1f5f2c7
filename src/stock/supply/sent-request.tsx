/*
 * Confirms a recorded supply request and offers to share it as a PDF or over WhatsApp, or to go
 * back. The request comes in complete and is only read here; both ways of sharing get it whole
 * through the sharing prop, whose error is shown above the buttons. A card in between sums up the
 * request and lists its first products.
 */
import { View } from 'react-native';
import type { SupplyRequest } from '@/domain/records/stock';
import { MeaningBadge } from '@/kit/feedback/meaning-badge';
import { StateGlyph } from '@/kit/feedback/state-glyph';
import { requestStatus } from '@/stock/supply-documents/request-status';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { StateButton } from '@/ui/state-button/state-button';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { Sharing } from './use-sharing';

/**
 * The most products the card lists. With 8 products it shows 6 and a line that speaks of 2 more in
 * the file; with exactly 6 that line is absent.
 */
const LISTED = 6;

interface Props {
  request: SupplyRequest;
  /**
   * Passed in from outside, so this component keeps neither the error nor any progress of its own.
   */
  sharing: Sharing;
  onBack: () => void;
}

/** The request is recorded; now it goes on to the supply officer. */
export function SentRequest({ request, sharing, onBack }: Props) {
  const { s } = useTheme();
  // The heading sits in a polite live region, so a screen reader can announce the new number
  // without cutting off what it is saying.
  return (
    <>
      <View aria-live="polite" style={{ alignItems: 'center', gap: 10, paddingTop: 16 }}>
        <StateGlyph meaning="done" size={64} />
        <Text role="heading" style={[s.heading, { textAlign: 'center' }]}>
          {`سُجّل طلب التوريد #${request.request_no}`}
        </Text>
        <Text style={[s.muted, { textAlign: 'center' }]}>
          وصل للإدارة في لوحة التحكم. شارك الملف مع مسؤول التوريد ليجهّز المناقلة.
        </Text>
      </View>
      <Summary request={request} />
      <View style={{ gap: 10 }}>
        <AlertLine text={sharing.error} />
        <StateButton
          label="مشاركة ملف PDF"
          savingLabel="جارٍ إنشاء الملف…"
          doneLabel="جاهز"
          icon="share"
          onPress={() => sharing.sharePdf(request)}
        />
        <Button outline label="إرسال عبر واتساب" icon="wa" onPress={() => sharing.shareWhatsApp(request)} />
        <Button outline label="العودة" icon="back" onPress={onBack} />
      </View>
    </>
  );
}

/**
 * The items are listed in the order of the request, not sorted by need as on the printed page.
 * Their product ids serve as keys, so a product may appear just once in a request.
 */
function Summary({ request: { items, status, urgent } }: { request: SupplyRequest }) {
  const { colors, s } = useTheme();
  // Adds up the whole request, including the products beyond the listed ones.
  const pieces = items.reduce((sum, { qty }) => sum + qty, 0);
  // The urgent count is taken from the request rather than counted from its items, and its line is
  // left out at 0. A status that has no label gives an empty badge text.
  return (
    <Card style={{ gap: 8 }}>
      <View style={s.row}>
        <Text style={{ flex: 1, fontWeight: '700' }}>{`${items.length} منتج · ${pieces} قطعة`}</Text>
        <MeaningBadge label={requestStatus[status] ?? ''} meaning="info" />
      </View>
      {urgent > 0 && (
        <Text style={{ fontSize: 14, color: colors.red }}>{`منها ${urgent} عاجلة لطلبات تنتظر`}</Text>
      )}
      {items.slice(0, LISTED).map((item) => (
        <View key={item.product_id} style={s.row}>
          <View
            style={{
              width: 8,
              height: 8,
              borderRadius: 4,
              backgroundColor: item.urgent ? colors.red : colors.muted,
            }}
          />
          <Text numberOfLines={1} style={{ flex: 1, fontSize: 15 }}>
            {item.name}
          </Text>
          <Text style={{ flexShrink: 0, fontSize: 15, fontWeight: '700' }}>{item.qty}</Text>
        </View>
      ))}
      {items.length > LISTED && <Text style={s.muted}>{`و${items.length - LISTED} غيرها في الملف`}</Text>}
    </Card>
  );
}
