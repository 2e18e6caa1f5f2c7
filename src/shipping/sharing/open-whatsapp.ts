import { links } from '@/platform/links';

/** Hands a message over to WhatsApp; its error's message is for the captain. */
export async function openWhatsApp(link: string | null): Promise<void> {
  if (!link) throw new Error('لا يوجد رقم هاتف صالح للزبون في هذا الطلب.');
  try {
    await links.open(link);
  } catch {
    throw new Error('تعذّر فتح واتساب على هذا الجهاز.');
  }
}
