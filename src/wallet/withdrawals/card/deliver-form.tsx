/*
 * Tells the captain what to pay and has the payout confirmed through HoldToConfirm, which is given
 * onDeliver. The text names two sums that must not be swapped: the net is what the marketer
 * receives, the full amount is what the custody goes down by. Running work is passed on as
 * pending, apart from the reasons that disable the hold.
 */
import { View } from 'react-native';
import { money } from '@/domain/money';
import type { Preferences } from '@/domain/preferences';
import type { Withdrawal } from '@/domain/records/wallet';
import { Button } from '@/ui/controls/button';
import { HoldToConfirm } from '@/ui/hold/hold-to-confirm';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface DeliverFormProps {
  w: Withdrawal;
  currency: string;
  prefs: Pick<Preferences, 'deliveryHold' | 'haptics'>;
  readonly: boolean;
  isWorking: boolean;
  /** The custody is enough for it, and no other request is being paid out. */
  canDeliver: boolean;
  onDeliver: () => void;
  /**
   * Stays open when delivery is not allowed, and closes only while one is being recorded.
   */
  onBack: () => void;
}

/** The money changes hands. */
export function DeliverForm(props: DeliverFormProps) {
  const { w, currency, prefs, readonly, isWorking, canDeliver, onDeliver, onBack } = props;
  const { s } = useTheme();
  return (
    <View style={{ gap: 10 }}>
      <Text style={s.muted}>
        {`ادفع ${money(w.net, currency)} للمسوّقة ثم أكّد. تنقص عهدتك ${money(w.amount, currency)}.`}
      </Text>
      <HoldToConfirm
        testID={`withdrawal-hold-${w.request_no}`}
        prefs={prefs}
        action="تأكيد تسليم المبلغ"
        pendingLabel="جارٍ تسجيل التسليم…"
        pending={isWorking}
        disabled={!canDeliver || readonly}
        onConfirm={onDeliver}
      />
      <Button outline label="إلغاء" disabled={isWorking} onPress={onBack} />
    </View>
  );
}
