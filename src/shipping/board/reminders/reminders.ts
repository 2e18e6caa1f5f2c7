import type { ShippingCompanies } from '@/contract/shipping-due';
import type { Order } from '@/domain/records/order';
import type { ShippingCompany, ShippingDueRow } from '@/domain/records/shipping';
import type { DueMap } from '@/domain/shipping/board';
import { defaultPickupReminderTemplate, renderTemplate, trackingLink } from '@/domain/shipping/notices';
import { links } from '@/platform/links';
import { reminderWhatsApp } from '@/shipping/sharing/share-context';

interface ReminderSources {
  due: DueMap;
  companies: ShippingCompanies;
  /** The calling code of local phone numbers; empty when the server has none. */
  country: string;
  /** The captain's own text; the usual one while it is blank. */
  template: string;
}

/** What the board knows about a parcel besides its order. */
export interface ParcelFacts {
  companyFor: (order: Order) => ShippingCompany | null;
  daysFor: (order: Order) => ShippingDueRow['days'] | undefined;
  /** Where the carrier shows the way of the parcel. */
  trackFor: (order: Order) => string | null;
  /** The reminder as the customer will read it. */
  textFor: (order: Order) => string;
  /** Opens the chat with the reminder in it; null without a number to write to. */
  linkFor: (order: Order) => string | null;
}

export function parcelFacts({ due, companies, country, template }: ReminderSources): ParcelFacts {
  const companyFor = (order: Order) => companies[order.shipping_company_id ?? ''] ?? null;
  const daysFor = (order: Order) => due[order.id]?.days;
  return {
    companyFor,
    daysFor,
    trackFor: (order) => trackingLink(companyFor(order)?.tracking_url, order.waybill_no),
    textFor: (order) =>
      renderTemplate(template.trim() === '' ? defaultPickupReminderTemplate : template, {
        name: order.customer_name,
        company: companyFor(order)?.name,
        waybill: order.waybill_no,
        days: daysFor(order),
      }),
    linkFor: (order) =>
      reminderWhatsApp({
        order,
        company: companyFor(order),
        country: country || undefined,
        template,
        days: daysFor(order),
      }),
  };
}

/** Whether the phone took the reminder over; if not, the captain hears why. */
export async function openReminder(link: string | null, onError: (text: string) => void): Promise<boolean> {
  if (!link) {
    onError('لا رقم واتساب صالح لهذا الزبون');
    return false;
  }
  try {
    await links.open(link);
    return true;
  } catch {
    onError('تعذّر فتح واتساب');
    return false;
  }
}
