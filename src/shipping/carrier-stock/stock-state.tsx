/*
 * Holds the views that stand in for the stock list: while it loads, when it could not be fetched,
 * and when nothing lies with the carriers. None of them keeps state or fetches; the error view
 * alone offers an action, handed in as `onRetry`. That view also serves the readonly case, as a
 * locked notice without a button.
 */
import { View } from 'react-native';
import { Row } from '@/shipping/widgets/row';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { Icon } from '@/ui/icons/icon';
import { ListLoading } from '@/ui/loading/list-loading';
import { OlvessaLogoLoader } from '@/ui/loading/olvessa-logo-loader';
import { SummaryLoading } from '@/ui/loading/summary-loading';
import { ShippingGlyph } from '@/ui/shipping/shipping-glyph';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * Shared by the logo loader and the summary placeholder, so the two carry the same label.
 */
const LOADING = 'جارٍ جلب الجرد';
/**
 * Gives the error and empty cards one layout. `as const` keeps 'center' a literal type; widened to
 * string, it would not fit the style prop.
 */
const centred = { alignItems: 'center', gap: 8, paddingVertical: 28 } as const;

/**
 * The theme hook is called inside the JSX, which holds only while that line runs on every render:
 * don't put it behind a condition.
 */
export const StockLoading = () => (
  <View testID="stock-loading" style={{ gap: 16 }}>
    <Row>
      <OlvessaLogoLoader variant="fetch" size={22} label={LOADING} />
      <Text style={useTheme().s.muted}>جارٍ جلب القطع عند الشركات…</Text>
    </Row>
    <SummaryLoading label={LOADING} />
    <ListLoading label="جارٍ جلب منتجات الجرد" count={3} lines={2} amount />
  </View>
);

interface StockErrorProps {
  /**
   * May be empty; the card then falls back to a general hint to check the connection.
   */
  error: string;
  /**
   * Changes the icon and the title, and drops the retry button.
   */
  readonly: boolean;
  onRetry: () => void;
}

export function StockError({ error, readonly, onRetry }: StockErrorProps) {
  const { colors, s } = useTheme();
  return (
    <Card testID="stock-error" style={centred}>
      <View style={{ padding: 14, borderRadius: 30, backgroundColor: colors.dangerFill }}>
        <Icon name={readonly ? 'lock' : 'refresh'} size={32} color={colors.red} />
      </View>
      <Text role="alert" style={{ fontWeight: '700', textAlign: 'center' }}>
        {readonly ? 'الجرد غير متاح دون اتصال' : 'تعذّر جلب الجرد'}
      </Text>
      <Text style={[s.muted, { textAlign: 'center' }]}>{error || 'تحقق من الاتصال ثم أعد المحاولة.'}</Text>
      {!readonly && <Button icon="refresh" label="إعادة المحاولة" onPress={onRetry} />}
    </Card>
  );
}

/**
 * Shown for a stock that did arrive but holds nothing, hence no retry button. Here too the theme
 * hook must stay outside any condition.
 */
export const StockEmpty = () => (
  <Card testID="stock-empty" style={centred}>
    <ShippingGlyph name="parcel" size={40} />
    <Text style={{ fontWeight: '700', textAlign: 'center' }}>لا قطع عند شركات الشحن</Text>
    <Text style={[useTheme().s.muted, { textAlign: 'center' }]}>
      كل ما سلّمته للشركات وصل إلى زبائنه أو رجع إليك. ستظهر هنا القطع التي تسلّمها لشركة ولم تُسلَّم بعد.
    </Text>
  </Card>
);
