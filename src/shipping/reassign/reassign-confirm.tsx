/*
 * Asks for a last, deliberate confirmation before a parcel moves from one order to another. It is
 * fully controlled: the note, the checkbox, the running state and the error come in as props, and
 * each change goes out through a callback. Ticking the checkbox enables the danger button, whose
 * press hands the caller's promise to `StateButton`. While the move runs, the way back to the list
 * is disabled.
 */
import { Pressable, View } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { Button } from '@/ui/controls/button';
import { Settled } from '@/ui/controls/settled';
import { TextField } from '@/ui/fields/text-field';
import { Icon } from '@/ui/icons/icon';
import { ShippingGlyph } from '@/ui/shipping/shipping-glyph';
import { StateButton } from '@/ui/state-button/state-button';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { ReassignPair } from './reassign-pair';

/**
 * The pair is spread into the props, so `source` is the order that loses the parcel and `target`
 * the one that gets it. Swapping them would turn every sentence on this screen around.
 */
interface ReassignConfirmProps extends ReassignPair {
  note: string;
  /** The captain knows that there is no way back. */
  isUnderstood: boolean;
  /** What can't be taken back must not look as if it could. */
  isMoving: boolean;
  /** Why the last attempt failed. */
  error: string;
  /**
   * Gets the whole text after each edit, which the field caps at 300 characters.
   */
  onNote: (note: string) => void;
  /**
   * Gets the new state and not a mere toggle signal: pressing the box while `isUnderstood` is
   * false calls this with true.
   */
  onUnderstand: (isUnderstood: boolean) => void;
  /**
   * Should reject when the move fails, so that the button awaiting it doesn't take the attempt for
   * a success; the reason itself arrives through `error`.
   */
  onConfirm: () => Promise<void>;
  /**
   * Unavailable while `isMoving` is true, so the captain can't choose another pair in the middle
   * of a move.
   */
  onBack: () => void;
}

/** What the move does to both orders, before it is made. */
export function ReassignConfirm(props: ReassignConfirmProps) {
  const { source, target, note, isUnderstood, isMoving, error } = props;
  const { colors, s } = useTheme();
  // Each line also serves as its React key below, so no two may have the same text. The first
  // names the old order by its number, since that is the one that gets cancelled.
  const consequences = [
    `الطلب القديم #${source.order_no} يُلغى كـ«حُوّلت لطلب آخر»، بلا إرجاع ولا خسارة.`,
    'الشحنة تبقى ببوليصتها ومرحلتها عند الشركة، وتنتقل إلى الطلب الجديد.',
    'عليك بعدها تحديث اسم المستلم عند الشركة وتصوير الإشعار المعدّل.',
  ];
  return (
    <Settled gap={14}>
      <View style={[s.row, { gap: 12, padding: 14, borderRadius: 18, backgroundColor: colors.soft }]}>
        <ShippingGlyph name="return" size={32} />
        <Text style={{ flex: 1, fontWeight: '700' }}>
          {`الشحنة من الطلب #${source.order_no} تذهب إلى الطلب #${target.order_no} (${target.customer_name})`}
        </Text>
      </View>
      <View style={{ gap: 6 }}>
        <Text style={{ fontWeight: '700' }}>ماذا سيحدث</Text>
        {consequences.map((line) => (
          <View key={line} style={[s.row, { alignItems: 'flex-start' }]}>
            <Icon name="check" size={18} color={colors.green} />
            <Text style={{ flex: 1, fontSize: 14 }}>{line}</Text>
          </View>
        ))}
      </View>
      <View
        role="alert"
        style={{ gap: 4, padding: 12, borderRadius: 14, backgroundColor: colors.dangerFill }}
      >
        <Text style={{ fontWeight: '700', color: colors.red }}>لا يمكن التراجع عن هذا من التطبيق</Text>
        <Text style={{ fontSize: 14 }}>
          تأكد أن الزبون الجديد أكّد معلوماته ومبلغه، وأن الزبون الأول لن يحضر لاستلام الشحنة.
        </Text>
      </View>
      <TextField
        label="ملاحظة اختيارية"
        placeholder="ملاحظة (اختيارية)"
        maxLength={300}
        value={note}
        onChange={props.onNote}
      />
      <Understanding on={isUnderstood} onToggle={() => props.onUnderstand(!isUnderstood)} />
      <AlertLine text={error} />
      <StateButton
        danger
        testID="reassign-confirm"
        label="حوّل الشحنة إلى هذا الطلب"
        savingLabel="جارٍ التحويل…"
        doneLabel="تم التحويل"
        disabled={!isUnderstood}
        onPress={props.onConfirm}
      />
      <Button outline label="رجوع إلى القائمة" disabled={isMoving} onPress={props.onBack} />
    </Settled>
  );
}

/**
 * Used as both the visible text and the accessible name of the checkbox, which keeps the two
 * identical.
 */
const UNDERSTOOD = 'فهمت أن التحويل لا رجعة فيه';

/**
 * A checkbox made of a pressable, holding no state of its own. Ticking it thickens the border from
 * 1 to 2, and the padding drops from 10 to 9 to make up for it: 1 + 10 and 2 + 9 both come to 11,
 * so the content doesn't shift. The icon and the empty circle are both 22 wide for the same
 * reason.
 */
function Understanding({ on, onToggle }: { on: boolean; onToggle: () => void }) {
  const { colors } = useTheme();
  return (
    <Pressable
      role="checkbox"
      aria-label={UNDERSTOOD}
      aria-checked={on}
      onPress={onToggle}
      style={{
        ...rtlRow,
        gap: 10,
        minHeight: 52,
        padding: on ? 9 : 10,
        borderWidth: on ? 2 : 1,
        borderRadius: 16,
        borderColor: on ? colors.red : colors.border,
      }}
    >
      {on ? (
        <Icon name="checkc" size={22} color={colors.red} />
      ) : (
        <View
          style={{ width: 22, height: 22, borderRadius: 11, borderWidth: 2, borderColor: colors.field }}
        />
      )}
      <Text style={{ flex: 1, fontWeight: '700' }}>{UNDERSTOOD}</Text>
    </Pressable>
  );
}
