/*
 * Shows one stock request and carries out a decision on it in two stages: choosing an action swaps
 * the footer and adds its notice or reason field, and running it sends the action and then reads
 * the request again. The component works on its own copy of the record, replaces it after a
 * success and hands the new one to the parent. If the sheet has gone before the outcome is known,
 * the parent gets the record or the problem instead.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { useNewestOnly } from '@/core/answers/use-newest-only';
import { api } from '@/core/backend/client';
import { createKeptRequest } from '@/core/requests/kept-request';
import { damascusDate } from '@/domain/date-text';
import type { PeerStockRequestAction, PeerStockRequestDetails } from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';
import { LONGEST_NOTE } from '@/peers/rules/drafts';
import { peerErrorText } from '@/peers/rules/failures';
import { PeerFailure } from '@/peers/widgets/peer-failure';
import { PeerStage } from '@/peers/widgets/peer-stage';
import { usePlaces, useProblemInView } from '@/peers/widgets/use-places';
import { NoteField } from '@/ui/fields/note-field';
import { Sheet } from '@/ui/sheet/sheet';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { AnswerFooter, DecisionFooter } from './detail-footer';
import { RequestSummary } from './request-summary';

interface StockRequestDetailProps {
  detail: PeerStockRequestDetails;
  readonly: boolean;
  setBusy: (isBusy: boolean) => void;
  close: () => void;
  changed: (request: PeerStockRequestDetails) => void;
  /**
   * Takes a problem that arrives when this sheet is no longer there to show it.
   */
  tellLate: (problem: string, isFailure: true) => void;
  openTransfer: (id: Id) => void;
}

/** Whether the provider's warehouse lacks some of it; what is not told does not lack. */
const isShort = ({ items }: PeerStockRequestDetails): boolean =>
  items.some(({ available, qty }) => available != null && Number(available) < qty);

interface Decided {
  /** The request as it stands now. */
  fresh?: PeerStockRequestDetails;
  /**
   * Empty when the fresh record was read.
   */
  problem: string;
}

/**
 * Failures become a problem text instead of a rejection, so send can clear its flags without a try
 * block. The problem may come from either call: the action can be recorded and only the reading
 * after it fail. The revision sent is that of the record on screen.
 */
const decide = (
  { id, revision }: PeerStockRequestDetails,
  key: Id,
  action: PeerStockRequestAction,
  note: string,
): Promise<Decided> =>
  api
    .peerStockRequestAction(id, key, revision, action, { note })
    .then(() => api.peerStockRequestDetails(id))
    .then(
      (fresh) => ({ fresh, problem: '' }),
      (failure: unknown) => ({ problem: peerErrorText(failure) }),
    );

/** One request for goods, and what the captain decides about it. */
export function StockRequestDetail({
  detail,
  readonly,
  setBusy,
  close,
  changed,
  tellLate,
  openTransfer,
}: StockRequestDetailProps) {
  const { s } = useTheme();
  // Only the first detail is taken. Later records come from send, and the parent gives another
  // request a new key.
  const [request, setRequest] = useState(detail);
  const [action, setAction] = useState<PeerStockRequestAction | null>(null);
  const [reason, setReason] = useState('');
  const [isPending, setPending] = useState(false);
  const [message, setMessage] = useState('');
  const [kept] = useState(createKeptRequest);
  // A ref changes at once, while isPending changes with the next render. Two quick presses in one
  // render would both find isPending false, but the second finds this true.
  const isRunning = useRef(false);
  const begin = useNewestOnly();
  const { scroll, mark, goTo: lookAt } = usePlaces<'problem'>();
  useProblemInView(message, () => lookAt('problem'));

  // A fresh choice settles the kept id and empties the reason, so words written for a cancellation
  // do not go out with a rejection.
  const choose = (chosen: PeerStockRequestAction) => {
    kept.settle();
    setAction(chosen);
    setReason('');
    setMessage('');
  };

  async function send(chosen: PeerStockRequestAction, note: string) {
    const isShown = begin();
    isRunning.current = true;
    setPending(true);
    setBusy(true);
    setMessage('');
    // The id is asked for by action and note, so it belongs to this decision and not merely to
    // this press.
    const { fresh, problem } = await decide(request, kept.idFor(chosen, note), chosen, note);
    // The flags are lifted before isShown is asked, so the parent is released from busy also when
    // this sheet has gone.
    isRunning.current = false;
    setPending(false);
    setBusy(false);
    setMessage(problem);
    if (!isShown()) return fresh ? changed(fresh) : tellLate(problem, true);
    // After a failure the action, the reason and the kept id stay as they are, so the captain can
    // press again for the same decision.
    if (!fresh) return;
    // Success ends the kept id, and clearing the action leads back to the details, now with the
    // actions of the fresh record.
    kept.settle();
    setRequest(fresh);
    setAction(null);
    changed(fresh);
  }

  // Fulfilling goes out with an empty note, while rejecting and cancelling need a reason. One of
  // spaces only trims to nothing and brings up the message; " late " is sent as "late".
  const run = () => {
    if (!action || isRunning.current || readonly) return;
    const note = action === 'fulfill' ? '' : reason.trim();
    if (action === 'fulfill' || note !== '') return void send(action, note);
    setMessage('اكتب سبب الرفض أو الإلغاء.');
    lookAt('problem');
  };

  // Without a chosen action, the footer appears only if there is a linked transfer or something to
  // decide. Fulfilling stays disabled while any told stock is too small, though going back remains
  // possible.
  return (
    <Sheet
      testID="stock-request"
      title={request.reference}
      closeDisabled={isPending}
      onClose={close}
      scrollRef={scroll}
      footer={
        action ? (
          <AnswerFooter
            action={action}
            isPending={isPending}
            disabled={readonly || (action === 'fulfill' && isShort(request))}
            onRun={run}
            onBack={() => setAction(null)}
          />
        ) : (
          (request.transfer_id || request.actions.length > 0) && (
            <DecisionFooter
              request={request}
              disabled={readonly}
              onChoose={choose}
              openTransfer={openTransfer}
            />
          )
        )
      }
    >
      <PeerStage stageKey={action ?? 'detail'} direction={action ? 'forward' : 'back'}>
        <RequestSummary request={request} />
        <PeerFailure message={message} onPlace={mark('problem')} />
        {!action && (
          <>
            <Text style={s.muted}>{damascusDate(request.created_at)}</Text>
            {request.status === 'requested' && (
              <Text style={s.muted}>طلب البضاعة وحده لا يحجز أو يضيف مخزوناً.</Text>
            )}
            {request.status === 'fulfilled' && (
              <Text style={s.muted}>
                أُنشئت المناقلة المرتبطة. تابع تسليمها واستلامها من سجل المناقلة نفسه.
              </Text>
            )}
          </>
        )}
        {action === 'fulfill' && <FulfillNotice isShort={isShort(request)} />}
        {(action === 'reject' || action === 'cancel') && (
          <>
            <Text style={{ fontWeight: '700' }}>السبب</Text>
            <NoteField
              label="سبب قرار طلب البضاعة"
              maxLength={LONGEST_NOTE}
              disabled={isPending || readonly}
              value={reason}
              onChange={setReason}
            />
          </>
        )}
      </PeerStage>
    </Sheet>
  );
}

/**
 * A single short item is enough for the warning: 3 available for 5 wanted is short, 5 for 5 is
 * not. The parent disables the confirming button by the same test, so text and button agree.
 */
function FulfillNotice({ isShort: lacks }: { isShort: boolean }) {
  const { s } = useTheme();
  const [title, detail] = lacks
    ? ['المتاح لا يغطي كامل الطلب', 'راجع مخزونك أو ارفض الطلب بسبب واضح. لا يُحجز مخزون غير متاح.']
    : [
        'المناقلة تبقى بانتظار الاستلام',
        'سيُحجز المطلوب من مستودعك وتُنشأ مناقلة إلى طالب البضاعة. لن تُخصم الكميات نهائياً حتى يؤكد الاستلام الفعلي.',
      ];
  return (
    <View style={s.notice}>
      <Text style={{ fontWeight: '700' }}>{title}</Text>
      <Text style={{ fontSize: 14 }}>{detail}</Text>
    </View>
  );
}
