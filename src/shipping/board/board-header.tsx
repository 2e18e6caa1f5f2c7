/*
 * Draws the top of the shipping board: headline, stock button, search field and notices. It keeps
 * no state; values come in as props and presses and typed text go out through callbacks. `total`
 * decides how much is shown: at 0 the headline is a plain title and both the urgency line and the
 * search are left out. At most one notice appears, because the due error is shown only outside
 * read-only mode.
 */
import { Pressable, View } from 'react-native';
import type { ShippingDueState } from '@/contract/shipping-due';
import { rtlRow } from '@/kit/text/layout';
import { Notice } from '@/ui/controls/notice';
import { SearchField } from '@/ui/fields/search-field';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface BoardHeaderProps {
  /** All parcels, the finished ones too. */
  total: number;
  /**
   * Stands in the headline whenever `total` is above 0, so it can read 0 when finished parcels are
   * all there is.
   */
  active: number;
  /**
   * Anything above 0 turns the line under the headline bold and gives it the warning colour.
   */
  urgent: number;
  search: string;
  /**
   * Also silences the due error, so an offline captain gets one explanation and no retry button.
   */
  readonly: boolean;
  /**
   * Only the `error` state is drawn here; its text goes into the notice and `refresh` becomes the
   * retry.
   */
  due: ShippingDueState;
  onSearch: (text: string) => void;
  /**
   * Its button is drawn whatever the other props say, even with no parcels or in read-only mode.
   */
  onStock: () => void;
}

export function BoardHeader(props: BoardHeaderProps) {
  const { total, active, urgent, search, readonly, due, onSearch, onStock } = props;
  const { colors, s } = useTheme();
  const isUrgent = urgent > 0;
  // With total 4, active 0 and urgent 0 the headline counts 0 active parcels and the search stays.
  // Testing `active` instead would take the search away from a board that holds only finished
  // parcels.
  return (
    <View style={{ gap: 12, paddingTop: 4, paddingBottom: 12 }}>
      <View style={{ ...rtlRow, gap: 8 }}>
        <View style={{ flex: 1 }}>
          <Text role="heading" style={s.heading}>
            {total > 0 ? `${active} شحنة نشطة` : 'طلبات الشحن'}
          </Text>
          {total > 0 && (
            <Text
              aria-live="polite"
              style={[s.muted, isUrgent && { fontWeight: '700', color: colors.warning }]}
            >
              {isUrgent ? `${urgent} تحتاج متابعة الآن` : 'لا شيء يحتاج متابعة عاجلة'}
            </Text>
          )}
        </View>
        <Pressable
          testID="open-shipping-stock"
          role="button"
          aria-label="جرد الشحن: القطع عند شركات الشحن"
          onPress={onStock}
          style={({ pressed }) => [s.chip, { minHeight: 48 }, pressed && { backgroundColor: colors.soft }]}
        >
          <Icon name="box" size={20} color={colors.primary} />
          <Text style={{ fontSize: 14, fontWeight: '700', color: colors.primary }}>جرد الشحن</Text>
        </Pressable>
      </View>
      {total > 0 && (
        <SearchField
          testID="shipping-search"
          label="بحث في طلبات الشحن"
          placeholder="بحث بالاسم أو الموبايل أو الرقم أو البوليصة"
          // The letters must never wait for a long board.
          pause={120}
          value={search}
          onChange={onSearch}
        />
      )}
      {readonly && (
        <Notice
          testID="shipping-offline"
          tone="info"
          icon="lock"
          text="وضع القراءة دون اتصال: تُعرض آخر بيانات محفوظة، ومواعيد الاستلام والجرد تحتاج اتصالاً."
        />
      )}
      {!readonly && due.state === 'error' && (
        <Notice
          testID="shipping-due-error"
          tone="warning"
          icon="hourglass"
          text={`تعذّر جلب مواعيد الاستلام؛ تُعرض الشحنات بمراحلها فقط. ${due.error}`}
          action={{ label: 'إعادة المحاولة', onPress: due.refresh }}
        />
      )}
    </View>
  );
}
