import type { IconName } from '@/domain/looks';
import {
  defaultTemplates,
  fill,
  unresolved,
  type WhatsAppTemplateKind,
} from '@/domain/orders/whatsapp-templates';
import type { FollowupSettings } from '@/domain/records/followup';

export const LONGEST = 1000;

interface TemplateLook {
  kind: WhatsAppTemplateKind;
  title: string;
  /** Names the field in which the text is written. */
  label: string;
  icon: IconName;
}

export const templateLooks: readonly TemplateLook[] = [
  { kind: 'no_answer', title: 'رسالة عدم الرد', label: 'نص رسالة عدم الرد', icon: 'wa' },
  { kind: 'phone_off', title: 'رسالة الهاتف المغلق', label: 'نص رسالة الهاتف المغلق', icon: 'phoneoff' },
];

const fields = {
  no_answer: { own: 'wa_no_answer', reset: 'wa_no_answer_default' },
  phone_off: { own: 'wa_phone_off', reset: 'wa_phone_off_default' },
} as const;

/** The captain's own text; empty while there is none. */
export const ownText = (settings: FollowupSettings, kind: WhatsAppTemplateKind): string =>
  settings[fields[kind].own] ?? '';

export const textOf = (settings: FollowupSettings, kind: WhatsAppTemplateKind): string =>
  ownText(settings, kind) || defaultTemplates[kind];

export const isDefaultText = (kind: WhatsAppTemplateKind, text: string) =>
  text.trim() === defaultTemplates[kind];

export const resetOf = (kind: WhatsAppTemplateKind) => ({ [fields[kind].reset]: true });

/** What the server is told of a text: the default one is no text of the captain's own. */
export const changeOf = (kind: WhatsAppTemplateKind, text: string) =>
  isDefaultText(kind, text) ? resetOf(kind) : { [fields[kind].own]: text };

export const sample = { customer: 'ليان', orderNo: 1042 };

/** The message as a customer would get it. */
export const previewOf = (text: string, captain: string) => fill(text, { ...sample, captain });

/** Why the text can't be saved. */
export function problemOf(text: string, preview: string): string | null {
  if (text.trim() === '') return 'اكتب نص الرسالة قبل الاعتماد.';
  return unresolved(preview) ? 'في الرسالة متغير غير معروف؛ استخدم الأزرار.' : null;
}

export interface Selection {
  start: number;
  end: number;
}

/** The text with a placeholder where the selection was; null when that would be too long. */
export function insert(text: string, token: string, { start, end }: Selection) {
  const next = text.slice(0, start) + token + text.slice(end);
  if (next.length > LONGEST) return null;
  const cursor = Math.min(start, text.length) + token.length;
  return { text: next, selection: { start: cursor, end: cursor } };
}
