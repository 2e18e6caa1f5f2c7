/*
 * Ends the payment form with the expected net, the difference, the messages and the save button.
 * Everything shown comes from the draft, and the button calls draft.save whether this is a first
 * attempt or a repeat. After a lost answer a notice asks for the same payment to be sent again,
 * and a second button calls draft.startAgain to edit it instead.
 */
import { Pressable, View } from 'react-native';
import { ordersWord } from '@/domain/carriers/carrier-settlement';
import type { AmountFormat } from '@/domain/money';
import { Difference } from '@/finance/carriers/widgets/difference';
import { figures } from '@/kit/finance/figures';
import { Button } from '@/ui/controls/button';
import { Settled } from '@/ui/controls/settled';
import { Icon } from '@/ui/icons/icon';
import { Entrance } from '@/ui/motion/entrance';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { RecordDraft } from './use-record';

/** What the payment comes to, and what became of it. */
export function RecordFoot({ draft, m }: { draft: RecordDraft; m: AmountFormat }) {
  // A difference of null leaves the row out, while 0 is still handed to Difference.
  const { lines, check, errors, failure, isWorking, isLost } = draft;
  // Only the first message is shown, in the order in which the errors were put into the object.
  // With no errors the default gives an empty text.
  const [problem = ''] = Object.values(errors);
  // The key changes when an answer is lost or settled, which mounts the whole foot anew. Saving
  // stays possible after a lost answer, as pressing it again is the way to learn the outcome; only
  // a running call disables it.
  return (
    <Settled key={String(isLost)}>
      {lines.length > 0 && (
        <View style={{ alignItems: 'flex-end' }}>
          <Text style={figures}>
            {`${ordersWord(lines.length)} · صافي متوقع `}
            <Text style={{ fontWeight: '700', ...figures }}>{m(check.net)}</Text>
          </Text>
          {check.difference !== null && <Difference difference={check.difference} m={m} />}
        </View>
      )}
      {isLost && (
        <Entrance>
          <LostAnswer />
        </Entrance>
      )}
      <AlertLine text={failure} />
      <AlertLine text={problem} />
      <Button
        testID="carrier-payment-save"
        icon={isLost ? 'refresh' : 'walletin'}
        label={isWorking ? 'جارٍ التسجيل…' : 'تسجيل الدفعة'}
        disabled={isWorking}
        onPress={draft.save}
      />
      {isLost && <StartAgain disabled={isWorking} onPress={draft.startAgain} />}
    </Settled>
  );
}

/**
 * The advice to send the payment unchanged goes with the locked fields, which keep the repeat the
 * same as the first attempt. The alert role lets a screen reader announce the notice.
 */
function LostAnswer() {
  const { colors } = useTheme();
  return (
    <View
      role="alert"
      style={{
        flexDirection: 'row-reverse',
        gap: 10,
        padding: 12,
        borderRadius: 16,
        backgroundColor: colors.warningFill,
      }}
    >
      <Icon name="lock" size={20} color={colors.warning} />
      <View style={{ flex: 1 }}>
        <Text style={{ fontWeight: '700', color: colors.warning }}>لم يصل ردّ الخادم</Text>
        <Text style={{ fontSize: 13, lineHeight: 21 }}>
          ربما سُجّلت الدفعة. أرسلها كما هي بـ«تسجيل الدفعة»، ولن تُسجَّل مرتين. الحقول مقفلة حتى يصل الرد.
        </Text>
      </View>
    </View>
  );
}

/**
 * The hint tells screen reader users the consequence: the edited payment is recorded as a new one,
 * and if the first was recorded, its parcels are not accepted twice. Disabled is tested before
 * pressed, so a disabled button stays at 0.45.
 */
const StartAgain = ({ disabled, onPress }: { disabled: boolean; onPress: () => void }) => (
  <Pressable
    role="button"
    accessibilityHint="يفتح الحقول للتعديل ويسجّلها دفعةً جديدة؛ إن كانت الأولى سُجّلت فلن تُقبل طلباتها مرة ثانية"
    aria-disabled={disabled}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => ({
      minHeight: 44,
      justifyContent: 'center',
      opacity: disabled ? 0.45 : pressed ? 0.65 : 1,
    })}
  >
    <Text style={{ fontSize: 14, fontWeight: '700', textAlign: 'center', color: useTheme().colors.primary }}>
      تعديل الدفعة وتسجيلها من جديد
    </Text>
  </Pressable>
);
