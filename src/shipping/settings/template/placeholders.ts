import { defaultPickupReminderTemplate, renderTemplate } from '@/domain/shipping/notices';

/** What the reminder is stored with, and the word that the captain reads in its place. */
export const reminderPlaceholders = [
  { token: '{name}', word: 'اسم الزبون' },
  { token: '{company}', word: 'الشركة' },
  { token: '{waybill}', word: 'البوليصة' },
  { token: '{days}', word: 'الأيام' },
] as const;

export const displayToken = (word: string) => `{${word}}`;

export const templateForDisplay = (text: string): string =>
  reminderPlaceholders.reduce((shown, { token, word }) => shown.replaceAll(token, displayToken(word)), text);

export const templateForStorage = (text: string): string =>
  reminderPlaceholders.reduce(
    (stored, { token, word }) => stored.replaceAll(displayToken(word), token),
    text,
  );

/** Braces in a stored text that nothing would be filled into, each once. */
export function unknownPlaceholders(text: string): string[] {
  const known = new Set<string>(reminderPlaceholders.map(({ token }) => token));
  return [...new Set(text.match(/\{[^}\s]*\}/g) ?? [])].filter((run) => !known.has(run));
}

export const defaultDisplay = templateForDisplay(defaultPickupReminderTemplate);

/** The captain's stored text as it is edited; empty stands for the usual one. */
export const displayOf = (stored: string): string =>
  stored === '' ? defaultDisplay : templateForDisplay(stored);

/** What is stored for an edited text. */
export function storedOf(draft: string): string {
  const text = templateForStorage(draft.trim());
  return text === defaultPickupReminderTemplate ? '' : text;
}

export const sample = { name: 'ليلى', company: 'شركة الأمل للشحن', waybill: 'AB12345', days: 8 };

export const previewOf = (draft: string): string => renderTemplate(templateForStorage(draft), sample);
