/*
 * Collects a reason for coming back without the cash and sends it. The body and the footer share
 * no state of their own: the body writes each choice or keystroke to the open deposit through
 * onWrite, and the footer reads the same text back and checks it. A refusal changes both, since
 * one that awaits a resend freezes the reason and swaps the confirm button for a retry.
 */
import type { Ref } from 'react';
import { View } from 'react-native';
import { depositReference } from '@/domain/deposits/deposit-reference';
import { declineCheck, declineReasons } from '@/domain/deposits/received-amount';
import { isolated } from '@/domain/isolated';
import { money } from '@/domain/money';
import { rtlRow } from '@/kit/text/layout';
import { Button } from '@/ui/controls/button';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { NoteField } from '@/ui/fields/note-field';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { OpenDeposit } from '@/wallet/deposits/desk/desk-state';
import { DepositMark } from '@/wallet/deposits/widgets/deposit-mark';
import { WaitButton } from '@/wallet/deposits/widgets/wait-button';
import { FadeIn } from '@/wallet/widgets/fade-in';
import { Hint } from '@/wallet/widgets/hint';
import { RefusalNote } from '@/wallet/widgets/refusal-note';
import { Section } from '@/wallet/widgets/section';
import { changesText } from './changes-text';
import { awaitsResend } from './review-rules';

interface DeclineBodyProps {
  open: OpenDeposit;
  currency: string;
  busy: boolean;
  /**
   * Chips and text field both write this one value, so choosing a chip replaces whatever was
   * typed.
   */
  onWrite: (typed: Pick<OpenDeposit, 'why'>) => void;
  headRef: Ref<View>;
}

/** Why the captain comes back without the cash. */
export function DeclineBody({ open, currency, busy, onWrite, headRef }: DeclineBodyProps) {
  const { s } = useTheme();
  const { task, why, refusal } = open;
  // A retry takes no reason from this form, so the text must not change while one is due;
  // otherwise the screen could show a reason other than the one sent.
  const isBlocked = busy || awaitsResend(refusal);
  return (
    <FadeIn>
      <View style={{ gap: 14 }}>
        <View style={[rtlRow, { gap: 12 }]}>
          <DepositMark size={48} tone="warning" icon="xc" />
          <View style={{ flex: 1 }}>
            <View ref={headRef} accessible>
              <Text style={{ fontSize: 18, fontWeight: '700' }}>{task.name}</Text>
            </View>
            <Text style={s.muted}>
              {`${isolated(depositReference(task))} · ${money(task.amount, currency)}`}
            </Text>
          </View>
        </View>
        <Text style={{ fontSize: 14, lineHeight: 24 }}>
          اختر هذا إن لم تستلم المبلغ. لا يتغيّر شيء في عهدتك ولا في محفظتها، ويظهر السبب لصاحبة الطلب
          وللإدارة.
        </Text>
        <Section title="سبب تعذّر الاستلام">
          <View
            role="radiogroup"
            aria-label="سبب تعذّر الاستلام"
            style={[rtlRow, { flexWrap: 'wrap', gap: 8, marginBottom: 6 }]}
          >
            {declineReasons.map((reason) => {
              // Compared after trimming, so a listed reason typed by hand with a space after it
              // still lights its chip. One more letter and no chip is lit.
              const isChosen = why.trim() === reason;
              return (
                <ChoiceChip
                  key={reason}
                  outline
                  label={reason}
                  icon={isChosen ? 'check' : undefined}
                  on={isChosen}
                  disabled={isBlocked}
                  onPress={() => onWrite({ why: reason })}
                />
              );
            })}
          </View>
          <NoteField
            label="سبب تعذّر الاستلام"
            placeholder="أو اكتب السبب بكلماتك"
            value={why}
            onChange={(text) => onWrite({ why: text })}
            maxLength={300}
            disabled={isBlocked}
          />
        </Section>
      </View>
    </FadeIn>
  );
}

interface DeclineFooterProps {
  open: OpenDeposit;
  readonly: boolean;
  busy: boolean;
  /**
   * Gets the reason as declineCheck returns it, not the raw text of the field.
   */
  onDecline: (reason: string) => void;
  onResend: () => void;
  onBack: () => void;
  /**
   * Goes to the refusal note, which is mounted only while there is a refusal. The sheet relies on
   * this to choose where the screen reader goes.
   */
  noteRef: Ref<View>;
}

/**
 * The refusal's fade is keyed by refusalKey, so a new key mounts it afresh and a second refusal
 * with the same words is still seen to arrive.
 */
export function DeclineFooter({
  open: { why, refusal, refusalKey, changed },
  readonly,
  busy,
  onDecline,
  onResend,
  onBack,
  noteRef,
}: DeclineFooterProps) {
  const { dangerAction } = useTheme().colors;
  // The button is disabled unless ok, yet reason can be null by its type, so the press checks it
  // once more before calling onDecline.
  const { ok, reason, message } = declineCheck(why);
  // The missing connection comes first, because no reason can help while nothing can be sent. Next
  // comes the assurance for a valid reason, and last what the check finds wanting. A refusal takes
  // the place of this line.
  const hint = readonly ? 'التسجيل يحتاج اتصالاً بالإنترنت.' : ok ? 'لن يتغيّر أي رصيد.' : message;
  return (
    <>
      {refusal ? (
        <FadeIn key={refusalKey}>
          <RefusalNote refusal={refusal} changes={changesText(refusal, changed)} focusRef={noteRef} />
        </FadeIn>
      ) : (
        <Hint lines={1} text={hint} />
      )}
      {awaitsResend(refusal) ? (
        <WaitButton
          icon="refresh"
          label="إعادة المحاولة"
          waitLabel="جارٍ إعادة الإرسال…"
          busy={busy}
          disabled={readonly}
          onPress={onResend}
        />
      ) : (
        <WaitButton
          icon="xc"
          color={dangerAction}
          label="تأكيد تعذّر الاستلام"
          waitLabel="جارٍ التسجيل…"
          busy={busy}
          disabled={readonly || !ok}
          onPress={() => reason !== null && onDecline(reason)}
        />
      )}
      <Button outline label="رجوع إلى الطلب" disabled={busy} onPress={onBack} />
    </>
  );
}
