/*
 * Holds the views that stand in for the board's rows: no parcels at all, parcels still being
 * sorted, and a search without a hit. They keep no state and don't decide which of them applies;
 * that is up to the caller. Where the captain can act, a single callback leads on.
 */
import { Pressable, View } from 'react-native';
import { touch } from '@/kit/text/layout';
import { Row } from '@/shipping/widgets/row';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { Icon } from '@/ui/icons/icon';
import { ListLoading } from '@/ui/loading/list-loading';
import { OlvessaLogoLoader } from '@/ui/loading/olvessa-logo-loader';
import { ShippingGlyph } from '@/ui/shipping/shipping-glyph';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * Shared by both cards. `as const` keeps `'center'` a literal type; widened to `string` it would
 * not fit a style.
 */
const centred = { alignItems: 'center', gap: 8, paddingVertical: 28 } as const;

/** No carrier takes any of the captain's orders. */
export function NoParcels({ onStock }: { onStock: () => void }) {
  const { colors, s } = useTheme();
  // The link to the stock is bare text, so the pressable around it takes `touch` as its minimum
  // height. The stock can be opened from here although the board has no parcels.
  return (
    <Card testID="shipping-empty" style={centred}>
      <ShippingGlyph name="parcel" size={40} />
      <Text style={{ fontWeight: '700', textAlign: 'center' }}>لا طلبات شحن بعد</Text>
      <Text style={[s.muted, { textAlign: 'center' }]}>
        عندما تُسند إليك طلبات تُشحن عبر شركة، تظهر هنا بأقسامها: التأكيد مع الزبون، التسليم للشركة، موعد
        الاستلام والاسترداد.
      </Text>
      <Pressable role="button" onPress={onStock} style={{ minHeight: touch, justifyContent: 'center' }}>
        <Text style={{ fontWeight: '700', color: colors.primary }}>افتح جرد الشحن</Text>
      </Pressable>
    </Card>
  );
}

/** Which parcels are overdue decides where they stand, so the board waits for that. */
export const SortingParcels = () => (
  <View style={{ gap: 12 }}>
    <Row>
      <OlvessaLogoLoader variant="fetch" size={22} label="جارٍ جلب مواعيد الاستلام" />
      <Text style={useTheme().s.muted}>جارٍ ترتيب الشحنات حسب مواعيدها…</Text>
    </Row>
    <ListLoading testID="shipping-loading" label="جارٍ تحميل طلبات الشحن" count={3} lines={2} />
  </View>
);

/**
 * The search text belongs to the caller, so `onClear` has to empty it; `findParcels` then returns
 * every parcel again.
 */
export function NothingFound({ onClear }: { onClear: () => void }) {
  const { colors, s } = useTheme();
  // The hint names what can be searched: name, mobile, order number and waybill. The placeholder
  // in the board header lists the same, so a change to the search concerns both texts.
  return (
    <Card testID="shipping-no-results" style={centred}>
      <Icon name="search" size={32} color={colors.muted} />
      <Text style={{ fontWeight: '700', textAlign: 'center' }}>لا نتائج مطابقة</Text>
      <Text style={[s.muted, { textAlign: 'center' }]}>
        جرّب اسماً آخر أو رقم الموبايل أو رقم الطلب أو البوليصة.
      </Text>
      <Button outline label="مسح البحث" onPress={onClear} />
    </Card>
  );
}
