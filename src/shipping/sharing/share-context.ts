import type { Order } from '@/domain/records/order';
import type { ShippingCompany } from '@/domain/records/shipping';
import { type NoticeOptions, whatsappNoticeLink } from '@/domain/shipping/notices';

/** What the customer is told about. */
export interface ShareContext {
  /** With the waybill just saved, which a refresh may not have brought yet. */
  order: Order;
  company?: ShippingCompany | null;
  /** The calling code of local phone numbers. */
  country?: string;
}

interface ReminderContext extends ShareContext {
  template: string;
  /** How long the parcel has been waiting. */
  days: NoticeOptions['days'];
}

const optionsOf = ({ company, country }: ShareContext): NoticeOptions => ({
  company: company?.name,
  trackingTemplate: company?.tracking_url,
  country,
});

/** A link cannot carry the picture: the customer gets that as a file. */
export const noticeWhatsApp = (context: ShareContext): string | null =>
  whatsappNoticeLink(context.order, null, optionsOf(context));

export const reminderWhatsApp = ({ template, days, ...context }: ReminderContext): string | null =>
  whatsappNoticeLink(context.order, null, {
    ...optionsOf(context),
    purpose: 'pickup_reminder',
    template,
    days,
  });
