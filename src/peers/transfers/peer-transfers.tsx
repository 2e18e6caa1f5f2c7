/*
 * Runs the screen of transfers between captains: it keeps the query, asks for the page and the
 * cash context, and decides which of details, receipt, composer, requests and filter sheet is
 * drawn with the list. A transfer to open comes from a pressed row, a stock request or initialId
 * and goes through one loader, which waits while something else is in hand. Changes reported by
 * children go through useDoubt, whose callback reloads the list and calls onChanged. The held
 * draft gates starting, correcting and repeating.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';
import { useAnswer } from '@/core/answers/use-answer';
import { api } from '@/core/backend/client';
import type { PeerTransferDetails, PeerTransferKind } from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';
import { PeerComposer } from '@/peers/composer/peer-composer';
import { peerRepeatDraft, stockRequestDraftName } from '@/peers/rules/drafts';
import { inPeerWords, peerErrorText } from '@/peers/rules/failures';
import { draftPlace } from '@/peers/sending/draft-place';
import { PeerStockRequests } from '@/peers/stock-requests/peer-stock-requests';
import { useDoubt } from '@/peers/widgets/use-doubt';
import { useGivenRecord } from '@/peers/widgets/use-given-record';
import { useMessage } from '@/peers/widgets/use-message';
import { useBack } from '@/platform/back';
import { random } from '@/platform/random';
import { BackBar } from '@/ui/controls/back-bar';
import { Pull } from '@/ui/lists/pull';
import { useTheme } from '@/ui/theme/use-theme';
import { PeerDetail } from './details/peer-detail';
import { AvailableCash } from './list/available-cash';
import { DraftBanner } from './list/draft-banner';
import { FilterSheet } from './list/filter-sheet';
import { changedQuery, firstQuery } from './list/filters';
import { NewTransfer } from './list/new-transfer';
import { RequestsEntry } from './list/requests-entry';
import { TransferList } from './list/transfer-list';
import { PeerReceipt } from './receipt/peer-receipt';
import { type DraftStore, useHeldDraft } from './use-held-draft';

interface PeerTransfersProps {
  captainId: Id;
  /**
   * Owns the stored drafts; captainId serves just as part of the composer's key.
   */
  ownerId: Id;
  store: DraftStore;
  readonly: boolean;
  hidden: boolean;
  /** Another one with every refresh of the day. */
  stamp: number;
  /**
   * Read on the first render alone, as the starting state of kind and query. With null the kind is
   * cash while the list shows all kinds.
   */
  initialKind: PeerTransferKind | null;
  /** A transfer and a stock request to open; each is told once it has been shown. */
  initialId: Id | null;
  initialRequestId: Id | null;
  onInitialShown: () => void;
  onInitialRequestShown: () => void;
  onBack: () => void;
  /** Something changed on the server. */
  onChanged: () => void;
  /** Tells a captain who has left the screen by then why a step failed. */
  tellLate: (problem: string, isFailure: true) => void;
}

/** Cash and goods on their way between the captain and colleagues. */
export function PeerTransfers(props: PeerTransfersProps) {
  const { ownerId, store, readonly, hidden, initialKind, initialId, initialRequestId, onChanged } = props;
  const { s } = useTheme();
  const { held, isLoaded, drafts } = useHeldDraft(ownerId, store);
  const [kind, setKind] = useState<PeerTransferKind>(initialKind ?? 'cash');
  const [query, setQuery] = useState(() => firstQuery(initialKind));
  // null means the composer is closed, {correction: null} opens it for a new or held draft, and
  // {correction: transfer} opens it to correct that transfer.
  const [composing, setComposing] = useState<{ correction: PeerTransferDetails | null } | null>(null);
  const [isFiltering, setFiltering] = useState(false);
  const [hasRequests, setRequests] = useState(false);
  const [details, setDetails] = useState<PeerTransferDetails | null>(null);
  const [receipt, setReceipt] = useState<PeerTransferDetails | null>(null);
  const [picked, setPicked] = useState<Id | null>(null);
  /** The draft that kept the captain from beginning a transfer of the other kind. */
  const [inTheWay, setInTheWay] = useState<Id | null>(null);
  const [isChildBusy, setChildBusy] = useState(false);

  const { direction, filters, search, offset } = query;
  // kind is part of the question because the context is asked by kind, so starting another kind
  // asks for the page anew too. In readonly the question is null, and so is the key given to
  // useAnswer.
  const question = readonly ? null : JSON.stringify([kind, query]);
  const [message, setMessage] = useMessage(question);
  const list = useAnswer(question && `${question} ${props.stamp}`, async () => {
    // Page and context come as one answer: if either call fails, the whole question fails and goes
    // through inPeerWords.
    const asked = [api.peerPage({ ...filters, direction, search }, offset), api.peerContext(kind)] as const;
    const [page, context] = await Promise.all(asked).catch(inPeerWords);
    return { page, context };
  });
  const { page, context } = list.answer ?? {};
  // Set by reload, which repeats a question already answered. The prefix test below would not
  // count that as loading: with stamp 4 answered and 5 asked, the answered key still starts with
  // the question. A changed search does not match and counts as loading.
  const [isReloading, setReloading] = useState(false);
  // A list that only follows the day must not move its rows.
  const isLoading = isReloading || (list.isAsking && !list.answered?.startsWith(question ?? ''));

  const isRequesting = !composing && (hasRequests || initialRequestId !== null);
  // What the captain is at comes first: a notice waits until the way is free. A row is pressed again, for by then it
  // would open over something else.
  const isTaken = readonly || isChildBusy || isFiltering || isRequesting || composing !== null;
  // State set while rendering makes React render again at once; the null test stops it after that
  // one pass.
  if (isTaken && picked !== null) setPicked(null);
  const wanted = picked ?? initialId;
  // Whether a transfer can be corrected depends on the draft.
  const given = useGivenRecord(isTaken || !isLoaded ? null : wanted, api.peerDetails, {
    // picked being null means the transfer came from initialId, so the parent is told to let go of
    // it; otherwise that id would stay wanted.
    show(transfer) {
      setReceipt(null);
      setDetails(transfer);
      if (picked === null) props.onInitialShown();
      setPicked(null);
    },
    fail(problem) {
      setMessage(problem);
      setPicked(null);
    },
  });

  const reload = () => {
    setMessage('');
    setReloading(true);
    void list.again().then(() => setReloading(false));
  };
  const { setBusy, changed, left } = useDoubt(setChildBusy, () => {
    reload();
    onChanged();
  });

  // The parent is told on closing as well: isRequesting stays true while initialRequestId is set,
  // so clearing the flag alone would not close the requests. On opening, the flag keeps them open
  // once that id is gone.
  const showRequests = (isShown: boolean) => {
    setRequests(isShown);
    props.onInitialRequestShown();
    if (!isShown) left();
  };

  /** Whatever the captain goes on to ends the wish for a notice's transfer, which would open over it later. */
  const goOn = () => {
    setMessage('');
    props.onInitialShown();
  };
  // The offset falls back to 0 unless the change brings its own: at offset 40 a new search starts
  // at 0, while {offset: 20} goes to 20.
  const changeQuery = (change: Partial<typeof query>) => setQuery(changedQuery(query, change));
  const closeComposer = () => setComposing(null);

  /** A correction may have been refused because the transfer has changed: what is on show is read again. */
  const leaveComposer = () => {
    // correct passes the very object held in details, so the === below tells whether that transfer
    // is still on show. If it was closed or replaced while the answer was on its way, the answer
    // is dropped; if reading fails, the old one stays.
    const corrected = composing?.correction;
    closeComposer();
    left();
    if (!corrected) return;
    api
      .peerDetails(corrected.id)
      .then((newest) => setDetails((shown) => (shown === corrected ? newest : shown)))
      .catch(() => undefined);
  };

  const start = (chosen: PeerTransferKind) => {
    // With a cash draft held, pressing stock stops here and the banner explains why. A draft of
    // the chosen kind goes on and is handed to the composer as initial, which is also how the
    // banner resumes.
    if (held && held.draft.kind !== chosen) return setInTheWay(held.draft.request);
    goOn();
    setInTheWay(null);
    setKind(chosen);
    setDetails(null);
    setReceipt(null);
    setComposing({ correction: null });
  };

  // A refusal is thrown to PeerDetail, which calls this. details is left set, so the transfer is
  // on show again once the composer is left.
  const correct = (transfer: PeerTransferDetails) => {
    if (held) throw new Error('لديك مسودة محفوظة. أكملها أو احذفها أولاً من مركز العمليات، ثم صحّح العملية.');
    setKind(transfer.kind);
    setComposing({ correction: transfer });
  };

  // The draft is saved before the composer opens. A refusal or a failed save rejects to the
  // caller, with the details still open and no composer.
  const repeat = async (transfer: PeerTransferDetails) => {
    if (readonly) throw new Error('اتصل بالإنترنت لمراجعة المتاح وإعادة المناقلة.');
    if (held) throw new Error('لديك مسودة محفوظة. أكملها أو احذفها أولاً من مركز العمليات.');
    const draft = peerRepeatDraft(transfer, random.uuid(), random.uuid());
    await drafts.save({ schema: 1, owner: ownerId, draft, repeat_source: transfer.id });
    setKind('stock');
    setDetails(null);
    setComposing({ correction: null });
  };

  const settled = (transfer: PeerTransferDetails) => {
    setDetails(null);
    setReceipt(transfer);
    changed();
  };

  const closeDetails = () => {
    setDetails(null);
    left();
  };

  // onRemove is typed to return nothing, so a failure is caught here and shown above the rows.
  const removeDraft = async (request: Id) => {
    try {
      await drafts.remove(request);
    } catch (failure) {
      setMessage(peerErrorText(failure));
    }
  };

  // Closes what is open, topmost first. The composer comes before the details it hides, so leaving
  // a correction brings them back. false is returned just when nothing is open here.
  useBack('screen', () => {
    if (isChildBusy || given.isOpening) return;
    if (composing) leaveComposer();
    else if (isFiltering) setFiltering(false);
    else if (isRequesting) showRequests(false);
    else if (!details && !receipt) return false;
    else {
      closeDetails();
      setReceipt(null);
    }
  });

  return (
    <>
      <Pull
        refresh={readonly ? undefined : { refreshing: isLoading && page !== undefined, onRefresh: reload }}
      >
        <ScrollView
          testID="peer-transfers"
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={s.content}
        >
          <BackBar label="رجوع" title="عمليات بين الكباتن" onPress={props.onBack} />
          <NewTransfer kind={kind} disabled={readonly || !isLoaded} onStart={start} />
          <RequestsEntry
            onPress={() => {
              goOn();
              showRequests(true);
            }}
          />
          {held && !composing && (
            <DraftBanner
              draft={held}
              isInTheWay={inTheWay === held.draft.request}
              onResume={() => start(held.draft.kind)}
              onRemove={removeDraft}
            />
          )}
          {context && kind === 'cash' && <AvailableCash context={context} hidden={hidden} />}
          <TransferList
            query={query}
            page={page}
            isLoading={isLoading}
            message={message || list.error}
            hidden={hidden}
            readonly={readonly}
            isOpening={given.isOpening}
            onChange={changeQuery}
            onFilter={() => {
              goOn();
              setFiltering(true);
            }}
            onOpen={(id) => {
              // A notice's transfer that did not open is asked for once more.
              if (id === wanted) {
                setMessage('');
                void given.again();
              } else {
                goOn();
                setPicked(id);
              }
            }}
            onRetry={() => {
              // The message on show may be the list's or the failed transfer's, so both are asked
              // again.
              reload();
              void given.again();
            }}
          />
        </ScrollView>
      </Pull>
      {isFiltering && (
        <FilterSheet
          filters={filters}
          captains={context?.captains ?? []}
          close={() => setFiltering(false)}
          apply={(chosen) => {
            setFiltering(false);
            changeQuery({ filters: chosen });
          }}
        />
      )}
      {isRequesting && (
        <PeerStockRequests
          ownerId={ownerId}
          readonly={readonly}
          initialId={isChildBusy ? null : initialRequestId}
          drafts={draftPlace(store, ownerId, stockRequestDraftName)}
          onInitialShown={() => showRequests(true)}
          busyChanged={setBusy}
          close={() => showRequests(false)}
          changed={changed}
          tellLate={props.tellLate}
          openTransfer={(id) => {
            // The requests must close in the same step: isTaken counts them, and a picked id would
            // be cleared on the next render while they were open.
            showRequests(false);
            setPicked(id);
          }}
        />
      )}
      {details && !composing && (
        <PeerDetail
          key={details.id}
          detail={details}
          hidden={hidden}
          readonly={readonly}
          close={closeDetails}
          setBusy={setBusy}
          changed={(transfer) => {
            // The key is the transfer's id, so PeerDetail keeps its own state while the new
            // details come in.
            setDetails(transfer);
            changed();
          }}
          accepted={settled}
          tellLate={props.tellLate}
          correct={() => correct(details)}
          repeat={() => repeat(details)}
        />
      )}
      {receipt && !composing && (
        <PeerReceipt detail={receipt} hidden={hidden} close={() => setReceipt(null)} />
      )}
      {composing && (
        <PeerComposer
          key={
            composing.correction
              ? `${composing.correction.id} ${composing.correction.revision}`
              : `${props.captainId} ${kind}`
          }
          owner={ownerId}
          kind={kind}
          initial={held}
          correction={composing.correction}
          hidden={hidden}
          readonly={readonly}
          drafts={drafts}
          setBusy={setBusy}
          close={leaveComposer}
          completed={(transfer) => {
            // leaveComposer would read a corrected transfer again; here the finished one is in
            // hand and goes straight to its receipt.
            closeComposer();
            settled(transfer);
          }}
          reviewCurrent={(transfer) => {
            closeComposer();
            setReceipt(null);
            setDetails(transfer);
            reload();
          }}
        />
      )}
    </>
  );
}
