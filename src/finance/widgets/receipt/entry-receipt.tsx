/*
 * Fetches one movement by its sequence number and shows it as a ticket in a sheet. Until the entry
 * arrives, LoadFailure stands in its place with the skeletons, the error and the retry, and the
 * sheet has no footer. Once it is there, the footer offers to share the receipt as text and, where
 * possible, to open the linked order or transfer.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useAnswer } from '@/core/answers/use-answer';
import { api } from '@/core/backend/client';
import type { AmountFormat } from '@/domain/money';
import type { CustodyEntry } from '@/domain/records/custody';
import type { Id } from '@/domain/records/vocabulary';
import { LoadFailure } from '@/finance/widgets/load-failure';
import { Skeleton } from '@/finance/widgets/skeleton';
import { share } from '@/platform/share';
import { BackSheet } from '@/ui/sheet/back-sheet';
import { StateButton } from '@/ui/state-button/state-button';
import { receiptText } from './receipt-text';
import { ReceiptTicket } from './receipt-ticket';

interface Props {
  seq: number;
  currency: string;
  m: AmountFormat;
  onClose: () => void;
  /**
   * Without this callback the button for the order is left out, even when the entry has an order.
   * The same goes for onPeer and the transfer.
   */
  onOrder?: (id: Id) => void;
  onPeer?: (id: Id) => void;
}

/** The receipt of one movement of the custody. */
export function EntryReceipt(props: Props) {
  const { seq, m, onClose } = props;
  // The sequence number is also the key of the answer, as text, so another movement is asked for
  // under another key.
  const { answer: entry, error, isAsking, again } = useAnswer(String(seq), () => api.custodyEntry(seq));
  return (
    <BackSheet title="إيصال الحركة" onClose={onClose} footer={entry && <Actions {...props} entry={entry} />}>
      {entry ? (
        <ReceiptTicket entry={entry} m={m} />
      ) : (
        <LoadFailure error={error} isAsking={isAsking} onRetry={again}>
          <Skeleton height={120} />
          <Skeleton height={28} width="60%" />
          <Skeleton height={90} />
        </LoadFailure>
      )}
    </BackSheet>
  );
}

function Actions({ entry, currency, onClose, onOrder, onPeer }: Props & { entry: CustodyEntry }) {
  const { order_id: order, peer_transfer_id: transfer } = entry;
  // Builds a press handler that closes the sheet first and navigates second, so the receipt is
  // dismissed before the caller opens the next place.
  const leave = (go: () => void) => () => {
    onClose();
    go();
  };
  return (
    <View style={{ flexDirection: 'row-reverse', flexWrap: 'wrap', gap: 10 }}>
      {order && onOrder && (
        <Place>
          <StateButton outline icon="eye" label="فتح الطلب" onPress={leave(() => onOrder(order))} />
        </Place>
      )}
      {transfer && onPeer && (
        <Place>
          <StateButton outline icon="cash" label="فتح التحويل" onPress={leave(() => onPeer(transfer))} />
        </Place>
      )}
      <Place>
        <StateButton
          icon="share"
          label="مشاركة الإيصال"
          savingLabel="جارٍ المشاركة…"
          doneLabel="تمت المشاركة"
          onPress={() => share.text(receiptText(entry, currency))}
        />
      </Place>
    </View>
  );
}

/**
 * Grows from a base width of 140, so the buttons share a row while they fit and wrap when they
 * don't.
 */
const Place = ({ children }: { children: ReactNode }) => (
  <View style={{ flexGrow: 1, flexBasis: 140 }}>{children}</View>
);
