/*
 * Offers the next step for a deposit, with the reason for it above. mainActionOf turns the deposit
 * and its refusal into one action; ReviewFooter draws the refusal note or the hint, then
 * MainAction draws the matching button, and a link to decline follows where the rules allow it.
 * The component keeps no state: each press goes to a callback from the props, and the caller's new
 * props lead to the next action.
 */
import type { Ref } from 'react';
import type { View } from 'react-native';
import type { ReceivedCheck } from '@/domain/deposits/received-amount';
import { money } from '@/domain/money';
import type { Preferences } from '@/domain/preferences';
import { Button } from '@/ui/controls/button';
import { HoldToConfirm } from '@/ui/hold/hold-to-confirm';
import { useTheme } from '@/ui/theme/use-theme';
import type { OpenDeposit } from '@/wallet/deposits/desk/desk-state';
import { WaitButton } from '@/wallet/deposits/widgets/wait-button';
import { FadeIn } from '@/wallet/widgets/fade-in';
import { Hint } from '@/wallet/widgets/hint';
import { RefusalNote } from '@/wallet/widgets/refusal-note';
import { TextLink } from '@/wallet/widgets/text-link';
import { changesText } from './changes-text';
import { canDecline, mainActionOf, reviewHint } from './review-rules';

export interface ReviewActions {
  /**
   * Called with an amount that has passed the check, never with null; the reason may be null.
   */
  onConfirm: (received: number, reason: string | null) => void;
  onResend: () => void;
  onReviewed: () => void;
  onRecheck: () => void;
}

interface ReviewFooterProps extends ReviewActions {
  open: OpenDeposit;
  check: ReceivedCheck;
  currency: string;
  prefs: Preferences;
  /**
   * Disables confirming, resending and declining. Going back, refreshing and acknowledging a
   * change do not depend on it.
   */
  readonly: boolean;
  busy: boolean;
  close: () => void;
  onDecline: () => void;
  /**
   * Handed to RefusalNote as its focusRef, so it has a target just while a refusal is shown.
   */
  noteRef: Ref<View>;
}

/** The one thing to do next about a deposit, and why. */
export function ReviewFooter(props: ReviewFooterProps) {
  const { open, check, currency, readonly, busy, close, onDecline, noteRef } = props;
  // refusalKey is part of the key of both FadeIn blocks. When it changes, React mounts them anew,
  // even if the next refusal reads the same as the last.
  const { task, refusal, refusalKey, changed } = open;
  const { red } = useTheme().colors;
  // MainAction works this out again from the same two inputs, so the hint, the link and the button
  // agree. Null means a finished deposit without a refusal, for which the footer draws its own way
  // back.
  const action = mainActionOf(task, refusal);
  // Declining stands beside 'confirm', 'reviewed' and 'recheck' while the deposit waits, but not
  // beside 'resend' or 'back', whose refusals lock the sheet.
  const declines = action !== null && canDecline(task, refusal);
  return (
    <>
      {refusal ? (
        <FadeIn key={`refusal ${refusalKey}`}>
          <RefusalNote refusal={refusal} changes={changesText(refusal, changed)} focusRef={noteRef} />
        </FadeIn>
      ) : (
        action === 'confirm' && <Hint text={reviewHint(check, currency, readonly)} />
      )}
      {refusal ? (
        <FadeIn key={`action ${refusalKey}`}>
          <MainAction {...props} />
        </FadeIn>
      ) : (
        <MainAction {...props} />
      )}
      {declines && (
        <TextLink
          centred
          icon="xc"
          color={red}
          label="تعذّر الاستلام"
          hint="يسجّل أنك لم تستلم المبلغ مع السبب"
          disabled={busy || readonly}
          onPress={onDecline}
        />
      )}
      {action === null && <Button outline label="رجوع إلى الإيداعات" disabled={busy} onPress={close} />}
    </>
  );
}

function MainAction({
  open: { task, refusal, sent },
  check,
  currency,
  prefs,
  readonly,
  busy,
  close,
  onConfirm,
  onResend,
  onReviewed,
  onRecheck,
}: ReviewFooterProps) {
  // Shares its rule with ReviewFooter through mainActionOf, so a new action needs a case here and
  // a look at the conditions there.
  switch (mainActionOf(task, refusal)) {
    // The label quotes sent, the amount of the earlier attempt, and not the text in the field.
    // With no such amount it just says to try again.
    case 'resend':
      return (
        <WaitButton
          icon="refresh"
          label={sent === null ? 'إعادة المحاولة' : `إعادة إرسال ${money(sent, currency)}`}
          waitLabel="جارٍ إعادة الإرسال…"
          busy={busy}
          disabled={readonly}
          onPress={onResend}
        />
      );
    case 'back':
      return <Button outline label="رجوع إلى الإيداعات" disabled={busy} onPress={close} />;
    case 'recheck':
      return (
        <Button
          outline
          icon="refresh"
          label={busy ? 'جارٍ التحديث…' : 'تحديث الطلب'}
          disabled={busy}
          onPress={onRecheck}
        />
      );
    case 'reviewed':
      return <Button outline icon="check" label="راجعت التعديل" onPress={onReviewed} />;
    // A hold preference of 'tap' is replaced by '3' for this button alone; any other preference
    // passes through as it is, and the stored preferences are not altered because the object is
    // copied.
    case 'confirm':
      return (
        <HoldToConfirm
          // Money never moves at a mere touch.
          prefs={{ ...prefs, deliveryHold: prefs.deliveryHold === 'tap' ? '3' : prefs.deliveryHold }}
          icon="walletin"
          action="تأكيد استلام الإيداع"
          label="اضغط مطوّلًا لاستلام الإيداع"
          pendingLabel="جارٍ تسجيل الاستلام…"
          pending={busy}
          disabled={readonly || !check.ok}
          onConfirm={() => {
            // The button is already disabled while the check fails. Testing again here also
            // narrows received to a number, so onConfirm cannot be given null.
            if (check.ok && check.received !== null) onConfirm(check.received, check.reason);
          }}
        />
      );
    // Draws nothing, because ReviewFooter adds the button back to the list itself when the action
    // is null.
    case null:
      return null;
  }
}
