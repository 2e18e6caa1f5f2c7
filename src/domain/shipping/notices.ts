/*
 * Builds the WhatsApp link that tells a customer about a parcel. whatsappNoticeLink first needs a
 * usable phone number, then takes its opening lines from the hand-over text or from the reminder
 * template, adds the tracking and photo lines that apply, and joins them into one message. A null
 * result means that there is no number to write to.
 */
import { waLink } from '@/domain/orders/whatsapp-templates';
import { phone } from '@/domain/phone';
import type { Order } from '@/domain/records/order';
import type { Open } from '@/domain/records/vocabulary';

/**
 * The keys are also the placeholder names in renderTemplate, so a new one has to be added to its
 * pattern as well.
 */
interface ReminderValues {
  name?: string | null;
  company?: string | null;
  waybill?: string | null;
  days?: number | string | null;
}

export interface NoticeOptions {
  /** The calling code of local phone numbers. */
  country?: string;
  /** The company's tracking link, holding "{waybill}". */
  trackingTemplate?: string | null;
  company?: string | null;
  /** Anything but a reminder tells that the parcel was handed over. */
  purpose?: Open<'pickup_reminder'> | null;
  /** The captain's own reminder text. */
  template?: string | null;
  /** How long the parcel has been waiting. */
  days?: number | string | null;
}

export const defaultPickupReminderTemplate =
  'السلام عليكم {name}، شحنتك وصلت إلى شركة الشحن {company} (بوليصة {waybill}) منذ {days} أيام وتنتظر استلامك. نرجو استلامها في أقرب وقت.';

/**
 * Fills placeholders in a single pass, so braces inside a value are left alone. The replacement is
 * a function because "$&" in a customer's name would be expanded if it were passed as a string.
 * Unknown placeholders stay as they are, null becomes empty and 0 prints as "0".
 */
export const renderTemplate = (text: string, values: ReminderValues): string =>
  text.replace(/\{(name|company|waybill|days)\}/g, (_, key: keyof ReminderValues) =>
    String(values[key] ?? ''),
  );

/**
 * Null when the template or the waybill is missing or empty, so callers can leave out the whole
 * line. Encoding keeps a space or "&" in the waybill from breaking the address.
 */
export const trackingLink = (
  template: string | null | undefined,
  waybill: string | null | undefined,
): string | null =>
  template && waybill ? template.replace('{waybill}', () => encodeURIComponent(waybill)) : null;

type NoticedOrder = Pick<Order, 'order_no' | 'customer_name' | 'customer_phone' | 'waybill_no'>;

function reminderLines(order: NoticedOrder, options: NoticeOptions): string[] {
  // Trimming only decides whether the text is blank. The text itself is used with its spaces and
  // line breaks.
  const template = options.template?.trim() ? options.template : defaultPickupReminderTemplate;
  const { company, days } = options;
  return [renderTemplate(template, { name: order.customer_name, company, waybill: order.waybill_no, days })];
}

function handoffLines(order: NoticedOrder, company: string | null | undefined): string[] {
  // The space belongs to the carrier part, so a missing company leaves no gap before the full
  // stop.
  const carrier = company ? ` ${company}` : '';
  const greeting = `السلام عليكم ${order.customer_name}، شحنة طلبك رقم #${order.order_no} سُلّمت لشركة الشحن${carrier}.`;
  return order.waybill_no ? [greeting, `رقم البوليصة: ${order.waybill_no}`] : [greeting];
}

/** A WhatsApp message to the customer: the parcel was handed over, or waits to be picked up. */
export function whatsappNoticeLink(
  order: NoticedOrder,
  notice?: string | null,
  options: NoticeOptions = {},
): string | null {
  const number = phone(order.customer_phone ?? '', options.country);
  // Without a number no text is built, and the caller gets null instead of a link that leads
  // nowhere.
  if (!number) return null;
  const reminding = options.purpose === 'pickup_reminder';
  const lines = reminding ? reminderLines(order, options) : handoffLines(order, options.company);
  // Added to reminders too, after the captain's own text, when both a tracking template and a
  // waybill exist.
  const tracking = trackingLink(options.trackingTemplate, order.waybill_no);
  if (tracking) lines.push(`رابط التتبّع: ${tracking}`);
  // The photo belongs to the hand-over message, so a reminder leaves it out even when a notice is
  // passed.
  if (notice && !reminding) lines.push(`صورة إشعار الشحن: ${notice}`);
  return waLink(number, lines.join('\n'));
}
