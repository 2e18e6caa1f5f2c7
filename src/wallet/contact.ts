import { addresses } from '@/domain/addresses';
import { phone } from '@/domain/phone';
import { links } from '@/platform/links';

// A phone that cannot open them just stays where it is.
const open = (link: string) => void links.open(link).catch(() => undefined);

export const dial = (number: string) => open(`tel:${number}`);

/** A chat without any words of ours in it. */
export const openChat = (number: string) => open(`${addresses.whatsapp}/${phone(number, '963')}`);
