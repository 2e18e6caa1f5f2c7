/*
 * Keeps the follow-ups of orders, such as calls and postponed deliveries: it finds, sets,
 * reschedules and finishes them. Changes go through changeFollowup, which raises the version, and
 * assertVersion compares that number with the one the captain saw.
 */
import { randomUUID } from 'node:crypto';
import type { FollowupKind, FollowupOutcome } from '@/domain/records/followup';
import type { Id, Instant } from '@/domain/records/vocabulary';
import { refuse, stale } from '../../world/refusal';
import type { CaptainRow, FollowupRow } from '../../world/rows';
import type { World } from '../../world/world';

type Followup = Readonly<FollowupRow>;

export const openFollowup = (world: World, orderId: Id, kind: FollowupKind): Followup | undefined =>
  world.followups.find((one) => one.order_id === orderId && one.kind === kind && one.status === 'open');

/**
 * A follow-up is owned through its order, so it passes to the new captain when the order changes
 * hands.
 */
export function ownFollowup(world: World, captain: Readonly<CaptainRow>, id: Id): Followup {
  const followup = world.followups.get(id);
  if (!followup || world.orders.get(followup.order_id)?.captain_id !== captain.id)
    throw refuse('هذه المتابعة لم تعد موجودة.');
  return followup;
}

/** The captain may act on the version they saw; without one nothing is compared. */
export function assertVersion(followup: Followup | undefined, expected: number | null) {
  // If a version is expected but the follow-up is gone, undefined differs from the number and this
  // counts as stale too.
  if (expected !== null && followup?.version !== expected) throw stale('تغيّرت المتابعة منذ فتحتها.');
}

/**
 * The version stands after the spread, so changes can't set it themselves.
 */
export const changeFollowup = (world: World, followup: Followup, changes: Partial<FollowupRow>): Followup =>
  world.followups.update(followup.id, { ...changes, version: followup.version + 1 });

/** An order has one open follow-up of a kind: setting it again changes that one. */
export function setFollowup(
  world: World,
  orderId: Id,
  kind: FollowupKind,
  content: Partial<FollowupRow>,
): Followup {
  const open = openFollowup(world, orderId, kind);
  // Only the fields in content change; the others, such as an earlier due_at, stay as they were.
  if (open) return changeFollowup(world, open, content);
  return world.followups.insert({
    id: randomUUID(),
    order_id: orderId,
    kind,
    status: 'open',
    version: 1,
    ...content,
  });
}

export function finishFollowups(world: World, orderId: Id, ...kinds: FollowupKind[]) {
  for (const kind of kinds) {
    // A kind with nothing open is skipped, so callers may name kinds the order never had.
    const open = openFollowup(world, orderId, kind);
    if (open) changeFollowup(world, open, { status: 'done' });
  }
}

export function followupAfter(
  world: World,
  followup: Followup,
  outcome: FollowupOutcome,
  nextDue: Instant | null,
): Followup {
  if (outcome === 'no_answer' || outcome === 'call_again') {
    // The new time must lie strictly ahead: one equal to the present moment is refused.
    if (nextDue === null || Date.parse(nextDue) <= world.clock.now())
      throw refuse('اختر وقتاً قادماً للاتصال.');
    return changeFollowup(world, followup, { due_at: nextDue });
  }
  // Once the customer has been reached, a call has served its purpose and is closed.
  if (followup.kind === 'call') return changeFollowup(world, followup, { status: 'done' });
  // Other kinds stay open and fall due again at the start of the delivery window. A confirmation
  // once given is kept, whatever later outcomes say.
  return changeFollowup(world, followup, {
    due_at: followup.deliver_from,
    confirmed: followup.confirmed || outcome === 'agreed',
  });
}
