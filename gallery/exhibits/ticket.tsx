/*
 * Draws three separate exhibits: a deposit receipt built from the ticket parts, product pictures
 * in several sizes and fallbacks, and the pager row in its states. The data is written inline, and
 * the pager's handler does nothing.
 */
import { View } from 'react-native';
import { Card } from '@/ui/controls/card';
import { ProductPicture } from '@/ui/controls/product-picture';
import { Stamp } from '@/ui/controls/stamp';
import { Ticket, TicketLine, TicketRow, TicketTear } from '@/ui/controls/ticket';
import { PagerRow } from '@/ui/lists/pager-row';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { Exhibit } from '../exhibit';

const ignore = () => undefined;

/**
 * The amounts are finished strings, so they must be changed together: 1,300,000 required less
 * 1,250,000 received is the 50,000 shown as the difference. The long reason sits between short
 * values to show how a row copes with it.
 */
function Deposit() {
  const { colors, s } = useTheme();
  return (
    <Card>
      <Ticket>
        <View style={[s.row, { justifyContent: 'space-between' }]}>
          <Text style={{ fontWeight: '700' }}>تم استلام الإيداع</Text>
          <Stamp label="تم الاستلام" />
        </View>
        <Text style={{ fontSize: 30, fontWeight: '700', textAlign: 'center' }}>1,250,000 ل.س</Text>
        <TicketTear />
        <TicketRow label="المطلوب" value="1,300,000 ل.س" />
        <TicketRow label="الفرق" value="أقل بـ 50,000 ل.س" color={colors.warning} />
        <TicketRow
          label="السبب"
          value="دفعت ما توفّر معها الآن، والباقي مع الكابتن القادم يوم الخميس بعد الظهر"
        />
        <TicketLine />
        <TicketRow strong label="عهدتك بعد" value="4,750,000 ل.س" />
      </Ticket>
    </Card>
  );
}

/**
 * Only one picture has an image URL, and it points at the device itself, so it loads only if
 * something there answers. The others rely on name, colour or mark.
 */
const Pictures = () => (
  <View style={{ flexDirection: 'row-reverse', gap: 10 }}>
    <ProductPicture name="شاي أخضر فاخر" size={56} />
    <ProductPicture name="صابون غار" size={46} color="#A8321F" />
    <ProductPicture name="طنجرة" size={56} mark="box" />
    <ProductPicture name="لا صورة لها" image="http://127.0.0.1:1/none.png" size={56} />
    <ProductPicture name="كبيرة" size={120} radius={16} />
  </View>
);

/**
 * The rows stand for waiting with 41 left, loading, and failed with a message. hasMore is set on
 * all three.
 */
const Pagers = () => (
  <View style={{ gap: 10 }}>
    <PagerRow hasMore isLoading={false} left={41} onMore={ignore} />
    <PagerRow hasMore isLoading onMore={ignore} />
    <PagerRow hasMore isLoading={false} error="تعذّر الاتصال بالخادم" onMore={ignore} />
  </View>
);

export const exhibits: Exhibit[] = [
  { name: 'ticket', draw: () => <Deposit /> },
  { name: 'product-picture', draw: () => <Pictures /> },
  { name: 'pager-row', draw: () => <Pagers /> },
];
