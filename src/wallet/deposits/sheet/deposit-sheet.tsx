/*
 * Shows one open deposit in a sheet and picks its body and footer by the view that viewOf derives
 * from it. Typed text and steps go up through callbacks and come back in open, so the sheet keeps
 * only refs. The amount is checked once here and the result given to both halves of the review.
 * Beside the drawing, useAttention scrolls and moves the screen reader whenever the view or a
 * refusal changes.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import type { ScrollView, View } from 'react-native';
import type { DepositField } from '@/domain/deposits/deposit';
import { depositReference } from '@/domain/deposits/deposit-reference';
import { receivedCheck } from '@/domain/deposits/received-amount';
import { isolated } from '@/domain/isolated';
import type { Preferences } from '@/domain/preferences';
import type { Numeric } from '@/domain/records/vocabulary';
import { useBack } from '@/platform/back';
import { focusReader } from '@/platform/reader-focus';
import { Settled } from '@/ui/controls/settled';
import { Sheet } from '@/ui/sheet/sheet';
import { useMotion } from '@/ui/theme/use-motion';
import type { DepositStep, OpenDeposit } from '@/wallet/deposits/desk/desk-state';
import { ReceiptTicket } from '@/wallet/deposits/receipt/receipt-ticket';
import { FadeIn } from '@/wallet/widgets/fade-in';
import { DeclineBody, DeclineFooter } from './decline-step';
import { DeclinedBody, DeclinedFooter, ReceiptFooter } from './outcome';
import { type Place, ReviewBody } from './review-body';
import { type ReviewActions, ReviewFooter } from './review-footer';
import { type SheetView, viewOf } from './review-rules';

interface DepositSheetProps extends ReviewActions {
  open: OpenDeposit;
  currency: string;
  prefs: Preferences;
  readonly: boolean;
  busy: boolean;
  /** Writes custody amounts, which the captain may hide. */
  m: (amount: Numeric) => string;
  onWrite: (typed: Partial<Pick<OpenDeposit, 'amount' | 'reason' | 'why'>>) => void;
  onStep: (step: DepositStep) => void;
  onDecline: (reason: string) => void;
  /** The sheet has closed. */
  onClose: () => void;
}

/**
 * Null stands for a title made at drawing time from the deposit's reference.
 */
const titles: Record<SheetView, string | null> = {
  review: null,
  decline: 'تعذّر الاستلام',
  receipt: 'وصل استلام إيداع',
  declined: null,
};

/** Brings what changed under the captain into view, and the screen reader to what is new. */
function useAttention({ refusal, refusalKey, changed }: OpenDeposit, view: SheetView) {
  const motion = useMotion();
  const scroller = useRef<ScrollView>(null);
  const head = useRef<View>(null);
  const note = useRef<View>(null);
  // Offsets of the two parts of the review, kept in a ref because storing them must not cause a
  // redraw. Until onPlace reports, both are 0, the top.
  const places = useRef<Record<Place, number>>({ who: 0, amount: 0 });
  // Keeps the reader's focus from being moved when the sheet first mounts.
  const isFirst = useRef(true);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another view begins at its top
  useEffect(() => {
    // Must stay above the effect that shows changes: effects run in order, so when both fire, the
    // scroll to the change comes last and wins.
    scroller.current?.scrollTo({ y: 0, animated: false });
  }, [view]);

  // Any changed field other than the amount leads to the customer's part, even if the amount
  // changed too. The 8 leaves some room above: a place at 120 scrolls to 112, and one at 5 stops
  // at 0. As an effect event it reads the current motion setting without making the effect run
  // again.
  const showChange = useEffectEvent((fields: DepositField[]) => {
    const place = fields.some((field) => field !== 'amount') ? 'who' : 'amount';
    scroller.current?.scrollTo({ y: Math.max(0, places.current[place] - 8), animated: motion });
  });
  const isStale = refusal?.kind === 'stale';
  // biome-ignore lint/correctness/useExhaustiveDependencies: every refusal shows its changes anew
  useEffect(() => {
    if (isStale && changed.length > 0) showChange(changed);
  }, [isStale, changed, refusalKey]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the reader follows these two
  useEffect(() => {
    // Refs are filled before effects run, so a mounted refusal note is found here and takes the
    // focus; with no note it goes to the heading.
    if (!isFirst.current) focusReader(note.current ? note : head);
    isFirst.current = false;
  }, [view, refusalKey]);

  const onPlace = (place: Place, y: number) => {
    places.current[place] = y;
  };
  return { scroller, head, note, onPlace };
}

/** One deposit over the list: read, counted, confirmed or declined, and what came of it. */
export function DepositSheet(props: DepositSheetProps) {
  const { open, currency, prefs, readonly, busy, m, onWrite, onStep, onDecline, onResend, onClose } = props;
  const { task, receipt, declined } = open;
  const view = viewOf(open);
  // The Sheet receives this ref and puts its own closing function in it. Buttons and the back key
  // go through that, and the parent hears of it by onClose.
  const closer = useRef<() => void>(null);
  const close = () => closer.current?.();
  const { scroller, head, note, onPlace } = useAttention(open, view);
  const check = receivedCheck(task, open.amount, open.reason);

  // From the decline step back returns to the review; from the other views it closes the sheet.
  // While busy it does nothing, but still returns true.
  useBack('screen', () => {
    if (!busy) {
      if (view === 'decline') onStep('review');
      else close();
    }
    return true;
  });

  // Functions rather than elements, so that only the current view is built. The Record type
  // demands an entry for each view.
  const drawn: Record<SheetView, () => [body: ReactNode, footer: ReactNode]> = {
    receipt: () => [
      receipt && (
        <FadeIn rise>
          <ReceiptTicket
            r={receipt}
            currency={currency}
            m={m}
            stamp={open.isFresh}
            entered={open.entered}
            headRef={head}
          />
        </FadeIn>
      ),
      receipt && <ReceiptFooter receipt={receipt} isFresh={open.isFresh} close={close} />,
    ],
    declined: () => [
      declined && <DeclinedBody deposit={declined} currency={currency} headRef={head} />,
      <DeclinedFooter key="declined" close={close} />,
    ],
    decline: () => [
      <DeclineBody key="decline" {...{ open, currency, busy, onWrite }} headRef={head} />,
      <DeclineFooter
        key="decline"
        {...{ open, readonly, busy, onDecline, onResend }}
        onBack={() => onStep('review')}
        noteRef={note}
      />,
    ],
    // The order of the spreads matters: onDecline is set after props, so in the review it only
    // opens the decline step. The one from props, which takes a reason, is left to DeclineFooter.
    review: () => [
      <ReviewBody key="review" {...{ open, check, currency, busy, onWrite, onPlace }} headRef={head} />,
      <ReviewFooter
        key="review"
        {...props}
        {...{ check, close, prefs }}
        onDecline={() => onStep('decline')}
        noteRef={note}
      />,
    ],
  };
  const [body, footer] = drawn[view]();
  // A result can be closed from the sheet even while busy.
  const isResult = view === 'receipt' || view === 'declined';
  return (
    <Sheet
      steady
      holdHeight
      testID="deposit-sheet"
      title={titles[view] ?? `إيداع ${isolated(depositReference(declined ?? task))}`}
      closeDisabled={busy && !isResult}
      closeRef={closer}
      scrollRef={scroller}
      onClose={onClose}
      footer={<Settled key={view}>{footer}</Settled>}
    >
      {body}
    </Sheet>
  );
}
