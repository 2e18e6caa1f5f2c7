import { addresses } from '@/domain/addresses';
import type { Choices } from '@/domain/choices';
import { ascii } from '@/domain/digits';
import type { OrderStatus } from '@/domain/records/order';

export type WhatsAppTemplateKind = 'no_answer' | 'phone_off';

export interface TemplateValues {
  customer?: string | null;
  captain?: string | null;
  orderNo: number | string;
}

const CUSTOMER = '{اسم_الزبون}';
const CAPTAIN = '{اسم_الكابتن}';
const ORDER_NO = '{رقم_الطلب}';

/** The placeholders with the labels of their buttons in the editor. */
export const variables: Choices<string> = [
  [CUSTOMER, 'اسم الزبون'],
  [CAPTAIN, 'اسم الكابتن'],
  [ORDER_NO, 'رقم الطلب'],
];

const introduction = `معك ${CAPTAIN}، كابتن توصيل Olvessa.`;

const template = (reason: string): string =>
  [
    `مرحباً ${CUSTOMER} 🌿`,
    introduction,
    `حاولت الاتصال بك لتحديد موعد مناسب لاستلام طلبك رقم ${ORDER_NO}، ${reason}`,
    'يرجى الرد على هذه الرسالة بالوقت المناسب للتواصل وتنسيق استلام الطلب. شكراً لك.',
  ].join('\n\n');

export const defaultTemplates: Record<WhatsAppTemplateKind, string> = {
  no_answer: template('ولم أتلقَّ رداً.'),
  phone_off: template('لكن ظهر أن هاتفك مغلق أو غير متاح.'),
};

/** The message to offer after a change to this status. */
export function messageFor(status: OrderStatus): WhatsAppTemplateKind | null {
  if (status === 'no_answer') return 'no_answer';
  return status === 'closed' ? 'phone_off' : null;
}

/** The message for one order. */
export function fill(text: string, values: TemplateValues): string {
  const customer = values.customer?.trim() ?? '';
  const captain = values.captain?.trim() ?? '';
  const greeted = customer
    ? text.replaceAll(CUSTOMER, () => customer)
    : text.replace(/\s*\{اسم_الزبون\}/g, '');
  const introduced = captain
    ? greeted.replaceAll(CAPTAIN, () => captain)
    : greeted.replace(introduction, 'معك فريق توصيل Olvessa.').replaceAll(CAPTAIN, 'فريق توصيل Olvessa');
  return introduced
    .replaceAll(ORDER_NO, () => String(values.orderNo))
    .replace(/[ \t]+(?=\r?\n)/g, '')
    .trim();
}

/** Whether the text still holds something that looks like a placeholder. */
export const unresolved = (text: string): boolean => /\{[^}\s]+\}/.test(text);

function internationalNumber(typed: string, country: string): string | null {
  if (typed.startsWith('+')) return typed.slice(1);
  if (typed.startsWith('00')) return typed.slice(2);
  // Without its country a national number would reach a stranger abroad.
  if (typed.startsWith('0')) return country && country + typed.slice(1);
  return typed.startsWith(country) ? typed : null;
}

/** The customer's number for a chat link, or null when it is not usable. */
export function waNumber(phone: string | null | undefined, country = '963'): string | null {
  const text = phone ?? '';
  if (/[\u06f0-\u06f9]/.test(text)) return null;
  const number = internationalNumber(ascii(text).replace(/[^\d+]/g, ''), country);
  return number && /^\d{9,15}$/.test(number) ? number : null;
}

/** A link that opens a chat with the number and the message in it. */
export const waLink = (number: string, text: string): string =>
  `${addresses.whatsapp}/${number}?text=${encodeURIComponent(text)}`;
