/*
 * Shows one of three screens: the composer, the details of one request, or a paged list under
 * three tabs. The composer goes before the details, and the details before the list. A request
 * opens by its id, picked from a row or given by a notice, and its record is fetched before the
 * details replace the list. Records that the composer or the details bring back pass through one
 * function, which shows them as the current details and tells the parent.
 */
import { useState } from 'react';
import { useAnswer } from '@/core/answers/use-answer';
import { api } from '@/core/backend/client';
import type { PeerStockRequestDetails } from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';
import type { StockRequestDraftEnvelope } from '@/peers/rules/drafts';
import { inPeerWords } from '@/peers/rules/failures';
import type { DraftPlace } from '@/peers/sending/draft-place';
import { PeerFailure } from '@/peers/widgets/peer-failure';
import { useDoubt } from '@/peers/widgets/use-doubt';
import { useGivenRecord } from '@/peers/widgets/use-given-record';
import { useMessage } from '@/peers/widgets/use-message';
import { Button } from '@/ui/controls/button';
import { Empty } from '@/ui/controls/empty';
import { type SegmentTab, SegmentTabs } from '@/ui/controls/segment-tabs';
import { PageTurner } from '@/ui/lists/page-turner';
import { ListLoading } from '@/ui/loading/list-loading';
import { Sheet } from '@/ui/sheet/sheet';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { StockRequestComposer } from './composer/stock-request-composer';
import { RequestRow } from './request-row';
import { StockRequestDetail } from './stock-request-detail';

type Direction = 'incoming' | 'outgoing' | 'history';

interface PeerStockRequestsProps {
  ownerId: Id;
  readonly: boolean;
  /** A request to open at once. */
  initialId: Id | null;
  drafts: DraftPlace<StockRequestDraftEnvelope>;
  /** The request asked for has been shown. */
  onInitialShown: () => void;
  busyChanged: (isBusy: boolean) => void;
  close: () => void;
  /** Something changed on the server. */
  changed: () => void;
  tellLate: (problem: string, isFailure: true) => void;
  openTransfer: (id: Id) => void;
}

/** What captains ask each other for: one request, a new one, or the list of them. */
export function PeerStockRequests(props: PeerStockRequestsProps) {
  const { ownerId, readonly, initialId, drafts, busyChanged, close, changed, openTransfer } = props;
  const [direction, setDirection] = useState<Direction>('incoming');
  const [offset, setOffset] = useState(0);
  const [detail, setDetail] = useState<PeerStockRequestDetails | null>(null);
  const [isComposing, setComposing] = useState(false);
  const [picked, setPicked] = useState<Id | null>(null);

  // Tab and offset make up the question, such as "incoming 0", so changing either asks anew. It is
  // null while readonly.
  const question = readonly ? null : `${direction} ${offset}`;
  const [message, setMessage] = useMessage(question);
  const list = useAnswer(question, () => api.peerStockRequestPage({ direction }, offset).catch(inPeerWords));
  // A notice waits until the way is free; a row is pressed again.
  if (readonly && picked !== null) setPicked(null);
  // A pressed row goes before the notice's request. Once picked is cleared, the notice's id counts
  // again unless the parent has dropped it.
  const wanted = picked ?? initialId;
  // No record is wanted while the composer is open, so a notice cannot take the place of a request
  // being written.
  const given = useGivenRecord(readonly || isComposing ? null : wanted, api.peerStockRequestDetails, {
    show(request) {
      setDetail(request);
      // With nothing picked, the record shown was the notice's, and only then does the parent hear
      // that it was shown.
      if (picked === null) props.onInitialShown();
      setPicked(null);
    },
    // A notice that failed is not reported as shown: its id stays wanted and a retry can ask for
    // it again. A failed row is forgotten, so pressing it picks it afresh.
    fail(problem) {
      setMessage(problem);
      setPicked(null);
    },
  });

  /** Whatever the captain goes on to ends the wish for a notice's request, which would open over it later. */
  const goOn = () => {
    setMessage('');
    props.onInitialShown();
  };

  // The composer and the details report busy to doubt rather than to the parent. It is also told
  // of each recorded change and each return to the list, and holds the means to ask the list
  // again.
  const doubt = useDoubt(busyChanged, () => void list.again());

  // Serves both a newly sent request and a decided one. Both state changes land in one render, so
  // the list does not flash up between the composer and the new request's details.
  const update = (request: PeerStockRequestDetails) => {
    setDetail(request);
    setComposing(false);
    doubt.changed();
    changed();
  };

  const showList = () => {
    setDetail(null);
    setComposing(false);
    doubt.left();
  };

  if (isComposing)
    return (
      <StockRequestComposer
        ownerId={ownerId}
        readonly={readonly}
        drafts={drafts}
        busyChanged={doubt.setBusy}
        close={showList}
        saved={update}
      />
    );
  // The details copy their record into state when they mount, so another request needs a new key
  // to be shown. The same id keeps the component mounted when its own changed record comes back.
  if (detail)
    return (
      <StockRequestDetail
        key={detail.id}
        detail={detail}
        readonly={readonly}
        setBusy={doubt.setBusy}
        close={showList}
        changed={update}
        tellLate={props.tellLate}
        openTransfer={openTransfer}
      />
    );
  return (
    <RequestList
      page={list.answer}
      error={message || list.error}
      isLoading={list.isAsking || given.isOpening}
      {...{ direction, offset, readonly, close }}
      onDirection={(key) => {
        setDirection(key);
        // An offset belongs to the tab it was turned in. Offset 40 of a long history could lie
        // beyond the end of a short incoming list.
        setOffset(0);
      }}
      onTurn={setOffset}
      onOpen={(id) => {
        // Picking an id that is already wanted, such as that of a notice that failed to load,
        // would leave the wish as it was and ask nothing. It is therefore asked again directly.
        if (id === wanted) {
          setMessage('');
          void given.again();
        } else {
          goOn();
          setPicked(id);
        }
      }}
      onRetry={() => {
        // One error line serves both the list and the opening of a record, so a retry repeats
        // both.
        setMessage('');
        void list.again();
        void given.again();
      }}
      onCompose={() => {
        goOn();
        // A notice's wish and a row's wish are both dropped; one left over would open its request
        // after the composer closes.
        setPicked(null);
        setComposing(true);
      }}
    />
  );
}

interface RequestListProps {
  page?: Awaited<ReturnType<typeof api.peerStockRequestPage>>;
  error: string;
  /**
   * Also true while a single record is being opened, which disables the rows and the page turner.
   */
  isLoading: boolean;
  direction: Direction;
  offset: number;
  readonly: boolean;
  close: () => void;
  onDirection: (direction: Direction) => void;
  onTurn: (offset: number) => void;
  onOpen: (id: Id) => void;
  onRetry: () => void;
  onCompose: () => void;
}

/**
 * Only the incoming tab has a badge. Its count comes with the page and is undefined until one has
 * arrived.
 */
const tabs = (incoming?: number): SegmentTab<Direction>[] => [
  { key: 'incoming', label: 'واردة للتزويد', badge: incoming },
  { key: 'outgoing', label: 'طلباتي' },
  { key: 'history', label: 'السجل' },
];

function RequestList({
  page,
  error,
  isLoading,
  direction,
  offset,
  readonly,
  close,
  onDirection,
  onTurn,
  onOpen,
  onRetry,
  onCompose,
}: RequestListProps) {
  const { s } = useTheme();
  // A page still at hand is not shown while readonly; the notice to connect stands in its place.
  const rows = readonly ? [] : (page?.rows ?? []);
  return (
    <Sheet
      testID="stock-requests"
      title="طلبات البضاعة"
      onClose={close}
      footer={<Button icon="inbox" label="طلب بضاعة من كابتن" disabled={readonly} onPress={onCompose} />}
    >
      <Text style={s.muted}>
        اطلب منتجات من زميل في محافظتك. يراجعها ويجهز مناقلة من مستودعه، ثم تؤكد استلامها.
      </Text>
      <SegmentTabs items={tabs(page?.incoming_count)} value={direction} onChange={onDirection} />
      {readonly && (
        <Empty
          icon="inbox"
          title="اتصل بالإنترنت"
          detail="تحتاج الطلبات إلى أحدث بيانات الخادم. المسودات محفوظة لحسابك."
        />
      )}
      <PeerFailure message={error} busy={isLoading} onRetry={onRetry} />
      {isLoading && !page && <ListLoading label="نحمّل طلبات البضاعة" />}
      {!isLoading && error === '' && !readonly && rows.length === 0 && (
        <Empty icon="inbox" title="لا توجد طلبات مطابقة" detail="يمكنك إنشاء طلب جديد أو مراجعة تبويب آخر." />
      )}
      {rows.map((request) => (
        <RequestRow
          key={request.id}
          request={request}
          disabled={isLoading}
          onOpen={() => onOpen(request.id)}
        />
      ))}
      {page && !readonly && (
        <PageTurner offset={offset} total={page.total} isLoading={isLoading} onOpen={onTurn} />
      )}
    </Sheet>
  );
}
