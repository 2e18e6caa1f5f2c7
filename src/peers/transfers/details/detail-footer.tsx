/*
 * Draws the two footers of a transfer's sheet: the choice among the offered actions, and the
 * confirm and back buttons once one is chosen. Neither keeps state or calls the server; they
 * report presses through callbacks, and the parent swaps one footer for the other as its action is
 * set or cleared. The disabled flag comes from the parent too, and leaves the back button usable.
 */
import { useContext } from 'react';
import { Pressable, View } from 'react-native';
import type { PeerTransferAction } from '@/domain/records/peer';
import { peerActionLabel } from '@/peers/rules/vocabulary';
import { PeerWaiting } from '@/peers/widgets/peer-waiting';
import { Button } from '@/ui/controls/button';
import { Settled } from '@/ui/controls/settled';
import { HoldToConfirm } from '@/ui/hold/hold-to-confirm';
import { Text } from '@/ui/text/text';
import { UiContext } from '@/ui/theme/ui-context';
import { useTheme } from '@/ui/theme/use-theme';
import type { StepAction } from './step';

interface StepFooterProps {
  action: StepAction;
  isPending: boolean;
  disabled: boolean;
  onRun: () => void;
  onBack: () => void;
}

/** What is received is confirmed slowly, whatever the captain prefers for deliveries. */
export function StepFooter({ action, isPending, disabled, onRun, onBack }: StepFooterProps) {
  // These preferences are spread before deliveryHold below, so the fixed '3' wins while the other
  // settings still reach HoldToConfirm.
  const { prefs } = useContext(UiContext);
  // Takes the place of all the buttons, back included, so a step on its way can be neither pressed
  // again nor left from here. It is also why pending can be a plain false below.
  if (isPending) return <PeerWaiting label="نراجع العملية ونحدّث السجل" />;
  return (
    <Settled>
      {action === 'accept' ? (
        <>
          <HoldToConfirm
            prefs={{ ...prefs, deliveryHold: '3' }}
            action="تأكيد الاستلام الفعلي"
            pendingLabel="جارٍ الاعتماد…"
            pending={false}
            disabled={disabled}
            onConfirm={onRun}
          />
          <Button outline label="تأكيد بالنقر بدلاً من الضغط المطوّل" disabled={disabled} onPress={onRun} />
        </>
      ) : (
        <Button
          label={action === 'reject' ? 'لم أستلم · رفض الطلب' : peerActionLabel(action)}
          disabled={disabled}
          onPress={onRun}
        />
      )}
      <Button outline label="رجوع للتفاصيل" onPress={onBack} />
    </Settled>
  );
}

interface ChoiceFooterProps {
  /**
   * The parent passes only actions it knows. Accept and handover get a full button each; whatever
   * else stands here becomes a text button.
   */
  actions: readonly PeerTransferAction[];
  disabled: boolean;
  onChoose: (action: PeerTransferAction) => void;
}

/** What the captain may do with a transfer now: the step that is usual first. */
export function ChoiceFooter({ actions, disabled, onChoose }: ChoiceFooterProps) {
  const { colors } = useTheme();
  // Keeps the order of actions: accept, dispute, reject gives one large button and then dispute
  // and reject in the row. When nothing is left, the row is not drawn.
  const others = actions.filter((action) => action !== 'accept' && action !== 'handover');
  // Partial on purpose of the fallback below: an action without an entry, such as reject or
  // cancel, is written in red.
  const inks: Partial<Record<PeerTransferAction, string>> = {
    dispute: colors.warning,
    correct: colors.primary,
  };
  return (
    <Settled>
      {actions.includes('accept') && (
        <Button
          icon="check"
          label="مراجعة وتأكيد الاستلام"
          disabled={disabled}
          onPress={() => onChoose('accept')}
        />
      )}
      {actions.includes('handover') && (
        <Button
          icon="truck"
          label="سجّل التسليم الفعلي للكابتن"
          disabled={disabled}
          onPress={() => onChoose('handover')}
        />
      )}
      {others.length > 0 && (
        <View style={{ flexDirection: 'row-reverse', flexWrap: 'wrap', justifyContent: 'center', gap: 4 }}>
          {others.map((action) => (
            <Pressable
              key={action}
              role="button"
              aria-label={peerActionLabel(action)}
              aria-disabled={disabled}
              disabled={disabled}
              onPress={() => onChoose(action)}
              style={({ pressed }) => ({
                minHeight: 44,
                justifyContent: 'center',
                paddingHorizontal: 14,
                opacity: disabled ? 0.45 : pressed ? 0.6 : 1,
              })}
            >
              <Text style={{ fontWeight: '700', textAlign: 'center', color: inks[action] ?? colors.red }}>
                {peerActionLabel(action)}
              </Text>
            </Pressable>
          ))}
        </View>
      )}
    </Settled>
  );
}
