/*
 * Gives statuses, actions and kinds of peer work their Arabic labels, and statuses their tone and
 * sometimes an icon. The tables are typed by the known statuses, so a status added to those types
 * fails to compile until it has a look here. Lookups by status or action fall back to the received
 * text when it is unknown.
 */
import type { IconName, StatusLook, Tone } from '@/domain/looks';
import type {
  PeerStockRequest,
  PeerTransferEvent,
  PeerTransferKind,
  PeerTransferStatus,
} from '@/domain/records/peer';

/** In the order in which the filters offer them. */
export const peerStatus: Record<PeerTransferStatus, StatusLook> = {
  pending: { label: 'بانتظار الاستلام', icon: 'hourglass', tone: 'warning' },
  disputed: { label: 'بحاجة للمطابقة', icon: 'note', tone: 'warning' },
  accepted: { label: 'تم الاستلام', icon: 'checkc', tone: 'success' },
  rejected: { label: 'مرفوضة', icon: 'xc', tone: 'danger' },
  cancelled: { label: 'ملغاة', icon: 'x', tone: 'neutral' },
  reversed: { label: 'معكوسة بقيد', icon: 'undo', tone: 'neutral' },
};

interface Look {
  label: string;
  tone: Tone;
  icon?: IconName;
}

/** A newer server may know more statuses than this application: those show as it wrote them. */
const lookIn = (looks: Record<string, Look>, status: string): Look =>
  (Object.hasOwn(looks, status) ? looks[status] : undefined) ?? { label: status, tone: 'neutral' };

export const peerLook = (status: string): Look => lookIn(peerStatus, status);

const actionLabels = {
  send: 'إرسال وحجز',
  handover: 'تسليم فعلي',
  accept: 'تأكيد الاستلام',
  dispute: 'إبلاغ عن اختلاف',
  reject: 'رفض قبل الاستلام',
  cancel: 'إلغاء قبل التسليم',
  correct: 'تصحيح وإعادة المراجعة',
  admin_return: 'إثبات الإرجاع',
  admin_accept: 'مطابقة الإدارة',
  reverse: 'عكس موثق',
  remind: 'تذكير',
  escalate: 'تصعيد للإدارة',
};

/**
 * A map finds just the entries put into it. Indexing the plain object with a received word such as
 * "constructor" would find an inherited member instead of nothing.
 */
const labels = new Map<string, string>(Object.entries(actionLabels));

/** An action in the application's words, else in the server's. */
export const peerActionLabel = (action: PeerTransferEvent['action']): string => labels.get(action) ?? action;

const stockRequestStatus: Record<PeerStockRequest['status'], Look> = {
  requested: { label: 'بانتظار الكابتن المزوّد', tone: 'warning' },
  fulfilled: { label: 'حُوّل إلى مناقلة', tone: 'info' },
  rejected: { label: 'مرفوض', tone: 'neutral' },
  cancelled: { label: 'ملغى', tone: 'neutral' },
};

/**
 * Takes any string, so an unknown status shows as its own text in a neutral tone.
 */
export const stockRequestLook = (status: string): Look => lookIn(stockRequestStatus, status);

/**
 * There is no fallback for an unknown kind: whatever is not "cash" reads as goods.
 */
export const peerKindName = (kind: PeerTransferKind): string =>
  kind === 'cash' ? 'تحويل مالي' : 'مناقلة منتجات';
