import type { Order } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';
import type { DueMap } from '@/domain/shipping/board';
import type { ReassignMatches } from '@/domain/shipping/reassign';
import type { CardShipping } from '@/orders/card/card-inputs';
import type { ParcelFacts } from './reminders/reminders';
import { hasMatch } from './section-filters';

interface BoardFacts {
  facts: ParcelFacts;
  due: DueMap;
  matches: ReassignMatches;
  reminded: ReadonlySet<Id>;
}

/** Cards further down neither make an entrance nor move by themselves. */
const LIVELY = 6;

/** What the board knows about the parcel of a card; `place` counts the cards from the top. */
export function cardShipping(
  order: Order,
  place: number,
  { facts, due, matches, reminded }: BoardFacts,
): CardShipping {
  const { id, shipping_stage: stage } = order;
  const row = due[id] ?? null;
  const company = facts.companyFor(order);
  const canMove = stage === 'awaiting_handoff' || stage === 'delivery_failed' || row?.state === 'return';
  return {
    shippingDue: row,
    shippingCompany: company && { name: company.name, tracking_url_template: company.tracking_url },
    shippingVisible: place < LIVELY,
    shippingMatch: canMove && hasMatch(matches, id),
    shippingReminded: reminded.has(id),
  };
}
