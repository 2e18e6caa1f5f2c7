/*
 * Draws a notice above the stock rows while they come from the device, worded by the reason, with
 * a button to reconnect where that is open to the user.
 */
import { Pressable, View } from 'react-native';
import { touch } from '@/kit/text/layout';
import type { StockList } from '@/stock/list/source/use-stock';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** Says when the list is the copy on the device, and offers the server again. */
export function SourceNotice({ list }: { list: StockList }) {
  const { colors, s } = useTheme();
  const { source, readonly, fallback, retry } = list;
  // A local source is not enough by itself: one of the two flags must be set as well. When both
  // are set `readonly` wins, which gives the offline wording and no button; `fallback` alone gives
  // the wording about the server and the button that calls `retry`.
  if (source !== 'local' || !(readonly || fallback)) return null;
  return (
    <View
      aria-live="polite"
      style={[
        s.row,
        {
          minHeight: touch,
          gap: 10,
          paddingHorizontal: 12,
          borderRadius: 14,
          backgroundColor: colors.infoFill,
        },
      ]}
    >
      <Icon name="inbox" size={18} color={colors.info} />
      <Text style={{ flex: 1, fontSize: 13, lineHeight: 21, paddingVertical: 8, color: colors.info }}>
        {readonly
          ? 'بلا اتصال: تعرض آخر جرد محفوظ للقراءة فقط.'
          : 'تعذّر الوصول إلى الخادم؛ تعرض آخر جرد محفوظ.'}
      </Text>
      {!readonly && (
        <Pressable
          role="button"
          aria-label="إعادة الاتصال"
          onPress={retry}
          style={{ minHeight: touch, justifyContent: 'center' }}
        >
          <Text style={{ fontSize: 13, fontWeight: '700', color: colors.info }}>إعادة الاتصال</Text>
        </Pressable>
      )}
    </View>
  );
}
