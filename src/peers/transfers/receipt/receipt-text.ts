/*
 * Chooses the words of a receipt by the status of the transfer, for the sheet through
 * `receiptTexts` and for a message through `sharedReceipt`. Both give the title of a received
 * transfer to 'accepted' alone. Labels come from `peerLook`, so a status reads the same in both.
 */
import { damascusDate } from '@/domain/date-text';
import { maskedAmount } from '@/domain/money';
import type { PeerTransferDetails } from '@/domain/records/peer';
import { peerLook } from '@/peers/rules/vocabulary';

const RESERVED = 'إشعار إرسال وحجز';

/** What a transfer that was only sent must not be taken for. */
function warningOf({ kind }: PeerTransferDetails): string {
  const what = kind === 'cash' ? 'العهدة' : 'الكميات';
  return `حُجزت ${what} فقط. الإضافة والخصم النهائيان بعد تأكيد المستلم، ولا تُعد هذه البطاقة إيصال استلام.`;
}

interface ReceiptTexts {
  title: string;
  heading: string;
  note?: { text: string; isWarning: boolean };
}

export function receiptTexts(transfer: PeerTransferDetails): ReceiptTexts {
  const { label } = peerLook(transfer.status);
  // Shared by the pending and disputed cases, which add only their own heading.
  const reserved = { title: RESERVED, note: { text: warningOf(transfer), isWarning: true } };
  switch (transfer.status) {
    case 'accepted':
      return {
        title: 'إيصال استلام معتمد',
        heading: 'اكتمل الاستلام',
        note: { text: 'نقل داخلي مسجل مرة واحدة؛ لا يمثل بيعاً أو تسديداً للشركة.', isWarning: false },
      };
    case 'pending':
      return { ...reserved, heading: 'أُرسلت وبانتظار الاستلام' };
    case 'disputed':
      return { ...reserved, heading: label };
    default:
      // Other statuses, unknown ones included, get a neutral title and no note, so the sheet draws
      // none.
      return { title: 'سجل العملية', heading: label };
  }
}

/** The receipt as a message to whoever asks for it. */
export function sharedReceipt(transfer: PeerTransferDetails, hidden: boolean): string {
  const { status, reference, sender_name, receiver_name, kind, amount, currency, units, updated_at } =
    transfer;
  // The order is fixed, one fact to a line. Only a cash amount is masked; a count of goods is
  // always written out.
  return [
    `Olvessa · ${status === 'accepted' ? 'إيصال استلام' : RESERVED}`,
    reference,
    `من ${sender_name} إلى ${receiver_name}`,
    kind === 'cash' ? maskedAmount(hidden, currency)(amount) : `${units} قطعة`,
    peerLook(status).label,
    damascusDate(updated_at),
  ].join('\n');
}
