import { announce } from '@/platform/announcements';
import { copyText } from '@/platform/clipboard';
import { links } from '@/platform/links';
import type { MapDestination } from './place/destination';

type Report = (text: string) => void;

/** Hands the link to the application that answers it. */
export const openLink = (url: string, onError: Report): Promise<void> =>
  links.open(url).catch(() => onError('تعذّر فتح الرابط'));

/** Opens the place in a map application, else on the web. */
export const openPlace = (place: MapDestination, onError: Report): Promise<void> =>
  links
    .open(place.url)
    .catch(() => links.open(place.kind === 'coords' ? place.fallback : place.url))
    .catch(() => onError('لا يوجد تطبيق خرائط؛ انسخ العنوان بدلاً من ذلك'));

/** Copies what `name` says; tells whether the clipboard took it. */
export async function copyValue(text: string, name: string, onError: Report): Promise<boolean> {
  const copied = await copyText(text);
  if (copied) announce(`نُسخ ${name}`);
  else onError('تعذّر النسخ');
  return copied;
}
