/*
 * Sums up a change of payment method before it is confirmed: the headline, the method and the
 * amounts from old to new, a remark on reconfirming if the change carries one, and the message
 * that others will get. It only displays; the change arrives fully worked out, and there is no
 * button here.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { IconName } from '@/domain/looks';
import type { PaymentMethodChange } from '@/domain/shipping/payment-method';
import { StateGlyph } from '@/kit/feedback/state-glyph';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { AmountChange, ChangedValue } from './amount-changes';

interface MethodConfirmProps {
  change: PaymentMethodChange;
  /** The titles of the two methods. */
  current: string;
  chosen: string;
}

/**
 * Tells the captain what the marketer and the administration will read. At most one of the two fee
 * parts is filled, because `fee` holds a single value; otherwise the sentence names only the
 * changed method.
 */
function message({ fee, rows }: PaymentMethodChange): string {
  // Index 2 is the new value of a row, so this relies on the fee being the first row when one is
  // added. A first row of label, "0", "5" puts 5 into the sentence.
  const added = fee === 'added' ? ` وأُضيفت رسوم تحصيل بقيمة ${rows[0]?.[2]}` : '';
  const removed = fee === 'removed' ? ' وأُلغيت رسوم التحصيل' : '';
  return `تصل المسوّقة والإدارة رسالة: تغيّرت طريقة الدفع${added}${removed}.`;
}

function Remark({ icon, children, testID }: { icon: IconName; children: ReactNode; testID?: string }) {
  const { colors, s } = useTheme();
  return (
    <View testID={testID} style={[s.row, { alignItems: 'flex-start' }]}>
      <Icon name={icon} size={18} color={colors.muted} />
      <Text style={[s.muted, { flex: 1 }]}>{children}</Text>
    </View>
  );
}

/** The last look at a change that costs somebody money. */
export function MethodConfirm({ change, current, chosen }: MethodConfirmProps) {
  const { colors, s } = useTheme();
  // There are two looks here, where the summary box has three: an added fee gets the warning color
  // and the attention glyph, and everything else gets the success color and the done glyph.
  const isAdded = change.fee === 'added';
  return (
    <View testID="method-confirm" style={{ gap: 12 }}>
      <View
        style={[
          s.row,
          {
            padding: 12,
            borderRadius: 14,
            backgroundColor: isAdded ? colors.warningFill : colors.successFill,
          },
        ]}
      >
        <StateGlyph meaning={isAdded ? 'attention' : 'done'} size={30} />
        <Text style={{ flex: 1, fontWeight: '700' }}>{change.headline}</Text>
      </View>
      <ChangedValue
        label="طريقة الدفع"
        before={current}
        after={chosen}
        spoken={`طريقة الدفع: ${current} تصبح ${chosen}`}
      />
      <AmountChange rows={change.rows} />
      {change.reconfirm && (
        <Remark icon="phone" testID="method-reconfirm">
          {change.reconfirm}
        </Remark>
      )}
      <Remark icon="bell">{message(change)}</Remark>
    </View>
  );
}
