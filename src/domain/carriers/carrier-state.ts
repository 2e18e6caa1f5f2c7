/*
 * Maps a carrier state to the label, tone and icon shown for it, and checks the flag that marks a
 * parcel lost or disputed. The lookup takes any text, so a state outside the table still gets a
 * look. The flag check answers with a message or null and changes nothing.
 */
import type { StatusLook } from '@/domain/looks';
import type { CarrierFlagKind, CarrierOrder, CarrierState } from '@/domain/records/carrier';

const looks: Record<CarrierState, StatusLook> = {
  due: { label: 'غير مقبوض', tone: 'warning', icon: 'hourglass' },
  received: { label: 'مقبوض', tone: 'success', icon: 'checkc' },
  in_flight: { label: 'لم يصل بعد', tone: 'info', icon: 'truck' },
  returning: { label: 'في طريق الرجوع', tone: 'neutral', icon: 'undo' },
  awaiting: { label: 'لم يُسلَّم للشركة', tone: 'neutral', icon: 'box' },
  prepaid: { label: 'مدفوع مسبقاً', tone: 'success', icon: 'wallet' },
  settled_by_admin: { label: 'سوّته الإدارة سابقاً', tone: 'neutral', icon: 'checkc' },
  written_off: { label: 'مشطوب سابقاً', tone: 'neutral', icon: 'undo' },
  closed: { label: 'مُعاد أو ملغى', tone: 'neutral', icon: 'undo' },
  lost: { label: 'ضائع', tone: 'danger', icon: 'search' },
  disputed: { label: 'متنازع عليه', tone: 'warning', icon: 'info' },
};

// A Map, because the state comes from the server and "constructor" is not one.
const looksByState = new Map<string, StatusLook>(Object.entries(looks));

/**
 * A missing or empty state reads "—", because `||` also replaces empty text; an unlisted one such
 * as "held" shows its own name.
 */
export const carrierStateLook = (state: string | null | undefined): StatusLook =>
  looksByState.get(state ?? '') ?? { label: state || '—', tone: 'neutral', icon: 'info' };

export const flagKinds: { key: CarrierFlagKind; label: string; hint: string }[] = [
  { key: 'lost', label: 'ضائع', hint: 'الشركة لا تجد الطرد' },
  { key: 'disputed', label: 'متنازع عليه', hint: 'خلاف مع الشركة على الطرد أو مبلغه أو رسومه' },
];

/**
 * A parcel already in the state lost or disputed is not in the list, so it can't be flagged again.
 */
export const flaggable = (order: CarrierOrder): boolean =>
  ['due', 'in_flight', 'returning'].includes(order.state);

/** A flag as chosen and typed. */
export type CarrierFlagDraft = { kind?: CarrierFlagKind | '' | null; note?: string | null };

/**
 * The kind is tested before the note, so an empty draft is first asked for the kind.
 */
export function checkFlag({ kind, note }: CarrierFlagDraft): string | null {
  const { length } = (note ?? '').trim();
  if (!kind) return 'اختر: ضائع أو متنازع عليه';
  if (length === 0) return 'اكتب ما حدث مع الطرد';
  // The trimmed length counts: 300 passes, 301 does not.
  return length > 300 ? 'الملاحظة حتى 300 حرف' : null;
}
