import type { Tone } from '@/domain/looks';
import type { Preferences } from '@/domain/preferences';
import type { Order } from '@/domain/records/order';
import type { ShippingStage } from '@/domain/records/shipping';
import { dueBadge } from '@/domain/shipping/board';
import { journeyPoint } from '@/domain/shipping/stages';
import type { ShippingGlyphName } from '@/domain/shipping/steps';

/** How much of itself the badge shows in a card density. */
export interface BadgeSpec {
  glyph: number;
  /** The height of the journey bar; 0 leaves it out. */
  bar: number;
  /** The waybill shows without the details being opened. */
  waybillInline: boolean;
  companyInline: boolean;
  /** The details open and close. */
  toggle: boolean;
  labelLines?: number;
}

export interface ChipLook {
  label: string;
  tone: Tone;
}

const NARROW = 350;

export function badgeSpec(density: Preferences['cardDensity'], room: number): BadgeSpec {
  switch (density) {
    case 'comfortable':
      return { glyph: 18, bar: 4, waybillInline: true, companyInline: true, toggle: false };
    case 'compact':
      return { glyph: 16, bar: 3, waybillInline: true, companyInline: false, toggle: true };
    default: {
      const labelLines = room < NARROW ? 1 : undefined;
      return { glyph: 14, bar: 0, waybillInline: false, companyInline: false, toggle: true, labelLines };
    }
  }
}

const restingStages: readonly ShippingStage[] = ['delivered_by_carrier', 'return_received', 'reassigned'];

/** Whether the parcel's journey has ended. */
export const isResting = (stage: ShippingStage): boolean => restingStages.includes(stage);

export const isWarningStage = (stage: ShippingStage): boolean =>
  stage === 'delivery_failed' || stage === 'return_started';

export function glyphFor(stage: ShippingStage): ShippingGlyphName {
  switch (stage) {
    case 'in_transit':
      return 'truck';
    case 'delivery_failed':
      return 'fail';
    case 'delivered_by_carrier':
      return 'check';
    case 'return_started':
    case 'return_received':
    case 'reassigned':
      return 'return';
    default:
      return 'parcel';
  }
}

const contactChips = new Map<string, ChipLook>([
  ['no_answer', { label: 'لم يرد', tone: 'warning' }],
  ['closed', { label: 'مغلق', tone: 'warning' }],
  ['other', { label: 'ملاحظة', tone: 'neutral' }],
]);

/** How the last attempt to reach the customer ended. */
export const contactChip = (contact: Order['shipping_contact']): ChipLook | null =>
  contactChips.get(contact ?? '') ?? null;

export const dueChip = dueBadge;

export const stagePoint = journeyPoint;

/** Which of the journey bar's segments the parcel has reached. */
export const segmentsFilled = (stage: ShippingStage): boolean[] =>
  [0, 1, 2, 3, 4].map((point) => stagePoint(stage) >= point);

/** The first segment counts half until the customer has confirmed. */
export const segmentHalf = (stage: ShippingStage): boolean => stage === 'awaiting_confirmation';

export const badgeLabel = (label: string, waybill?: string | null, company?: string | null): string =>
  ['مرحلة الشحنة: ', label, company && ` · ${company}`, waybill && ` · بوليصة ${waybill}`]
    .filter(Boolean)
    .join('');
