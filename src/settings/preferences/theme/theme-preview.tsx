/*
 * Draws a small mock of the day's screen under a look that is passed in. ThemePreview wraps Day in
 * InLook, and the pieces of Day read their colours with useTheme from inside that wrapper. Nothing
 * in the mock's own markup reacts to a press, and apart from the sample customer's name its texts
 * are fixed.
 */
import { View } from 'react-native';
import type { Preferences } from '@/domain/preferences';
import { sampleOrder } from '@/settings/preferences/sample-order';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { InLook } from './in-look';
import { NavPreview } from './nav-preview';

/** The first screen in small, as it will look. */
export const ThemePreview = ({ look }: { look: Pick<Preferences, 'theme' | 'font' | 'navStyle'> }) => (
  <View style={{ padding: 14 }}>
    <InLook look={look}>
      <Day />
    </InLook>
  </View>
);

/**
 * A component of its own so that useTheme runs below InLook. Called in ThemePreview, the hook
 * would run above the wrapper and miss the look. The whole mock is one accessible image with one
 * label, so a screen reader does not offer its imitation buttons one by one. The bar stands
 * outside the padded block and therefore reaches the frame's edges, where overflow clips it to the
 * round corners.
 */
function Day() {
  const { bg, border } = useTheme().colors;
  return (
    <View
      accessible
      role="img"
      aria-label="معاينة المظهر"
      testID="theme-preview"
      style={{
        overflow: 'hidden',
        borderRadius: 22,
        borderWidth: 1,
        borderColor: border,
        backgroundColor: bg,
      }}
    >
      <View style={{ gap: 10, padding: 12, paddingBottom: 0 }}>
        <Head />
        <NextOrder />
        <Basket />
      </View>
      <NavPreview />
    </View>
  );
}

/**
 * The navy square takes the place of the brand image. The bell's radius is half its side, 15 of
 * 30, which makes it a circle.
 */
function Head() {
  const { colors, s } = useTheme();
  return (
    <View style={s.row}>
      <View style={{ width: 30, height: 30, borderRadius: 10, backgroundColor: colors.navy }} />
      <Text style={{ flex: 1, fontWeight: '700' }}>اليوم</Text>
      <View
        style={{
          width: 30,
          height: 30,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: 15,
          borderWidth: 1,
          borderColor: colors.border,
          backgroundColor: colors.card,
        }}
      >
        <Icon name="bell" size={15} color={colors.text} />
      </View>
    </View>
  );
}

/**
 * The name and the amount are plain white whatever the theme, so they can be read only where navy
 * is dark. The other colours set here come from the palette. The amount is written out and does
 * not follow sampleOrder. The lower strip looks like a button but is a plain View.
 */
function NextOrder() {
  const { colors, s } = useTheme();
  return (
    <View style={{ gap: 4, padding: 14, borderRadius: 18, backgroundColor: colors.navy }}>
      <View style={[s.row, { justifyContent: 'space-between' }]}>
        <StatusBadge label="قيد التوصيل" tone="info" icon="truck" />
        <Text style={{ fontSize: 12, color: colors.headerText }}>الطلب التالي</Text>
      </View>
      <Text style={{ fontSize: 18, fontWeight: '700', color: '#fff' }}>{sampleOrder.customer_name}</Text>
      <Text style={{ fontSize: 20, fontWeight: '700', fontVariant: ['tabular-nums'], color: '#fff' }}>
        65,000 ل.س
      </Text>
      <View
        style={[
          s.row,
          {
            minHeight: 40,
            marginTop: 4,
            justifyContent: 'center',
            borderRadius: 20,
            backgroundColor: colors.accent,
          },
        ]}
      >
        <Icon name="check" size={16} color={colors.onAccent} />
        <Text style={{ fontSize: 14, fontWeight: '700', color: colors.onAccent }}>تم التسليم</Text>
      </View>
    </View>
  );
}

/**
 * Shows how card, border and muted text sit on the theme's ground, next to the navy card above it.
 */
function Basket() {
  const { colors, s } = useTheme();
  return (
    <View
      style={[
        s.row,
        {
          paddingHorizontal: 12,
          paddingVertical: 8,
          borderRadius: 14,
          borderWidth: 1,
          borderColor: colors.border,
          backgroundColor: colors.card,
        },
      ]}
    >
      <Icon name="box" size={18} />
      <Text style={{ flex: 1, fontSize: 13 }}>جهّز منتجات الطلبات</Text>
      <Text style={{ fontSize: 12, color: colors.muted }}>3 قطع</Text>
    </View>
  );
}
