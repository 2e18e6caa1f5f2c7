/*
 * Shows the closing message once an order's stock is complete: a done glyph, a heading, a sentence
 * with the order number and the name of the tag that has gone, and one button. It keeps no state
 * and starts nothing by itself; the panel renders it in the cleared phase, and pressing the button
 * is what calls `onDone`.
 */
import { View } from 'react-native';
import type { StockConfirmation } from '@/domain/records/stock';
import { holdTag } from '@/domain/stock/hold-texts';
import { StateGlyph } from '@/kit/feedback/state-glyph';
import { Button } from '@/ui/controls/button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  answer: StockConfirmation;
  onDone: () => void;
}

/** The warehouse covers the order now. */
export function HoldCleared({ answer, onDone }: Props) {
  const { s } = useTheme();
  return (
    <View
      testID="hold-cleared"
      aria-live="polite"
      style={{ alignItems: 'center', gap: 12, paddingVertical: 12 }}
    >
      <StateGlyph meaning="done" size={60} />
      <Text role="heading" style={[s.heading, { textAlign: 'center' }]}>
        اكتمل مخزون الطلب
      </Text>
      <Text style={[s.muted, { textAlign: 'center' }]}>
        {`الطلب #${answer.order_no} صار مخزونه متوفراً في مستودعك، وزال وسم «${holdTag}». يمكنك بدء التوصيل.`}
      </Text>
      <Button
        testID="hold-cleared-done"
        label="العودة إلى الطلبات"
        icon="check"
        onPress={onDone}
        style={{ alignSelf: 'stretch', marginTop: 4 }}
      />
    </View>
  );
}
