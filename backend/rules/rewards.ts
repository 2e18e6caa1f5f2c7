/*
 * Keeps a reward claim from its request to its handover. Every change after the request goes
 * through changeReward, which raises the revision, and a change of stage goes through moveReward,
 * which also adds to the history. handOverReward compares the caller's revision with the stored
 * one, so a captain cannot act on a claim that has changed meanwhile.
 */
import type { ClubStage } from '@/domain/records/wallet';
import { refuse } from '../world/refusal';
import type { CaptainRow, ClaimRow } from '../world/rows';
import type { World } from '../world/world';
import { availableIn, moveStock } from './stock';

type Claim = Readonly<ClaimRow>;

/** Every change of a claim shows in its revision. */
export const changeReward = (world: World, claim: Claim, changes: Partial<ClaimRow>): Claim =>
  world.claims.update(claim.claim_id, {
    ...changes,
    revision: claim.revision + 1,
    updated_at: world.clock.instant(),
  });

export const moveReward = (world: World, claim: Claim, stage: ClubStage): Claim =>
  changeReward(world, claim, {
    stage,
    events: [...claim.events, { stage, at: world.clock.instant() }],
  });

/** A marketer asks for a reward of the club; the administration will review it. */
export function askForReward(
  world: World,
  asked: Pick<ClaimRow, 'claim_id' | 'captain_id' | 'request_no' | 'reward_name' | 'recipient_name'> &
    Partial<ClaimRow>,
): Claim {
  const at = world.clock.instant();
  // The given fields are spread last, so each of them replaces its default, even the stage or the
  // events.
  return world.claims.insert({
    revision: 1,
    stage: 'pending',
    updated_at: at,
    description: null,
    terms: null,
    image_url: null,
    product_id: null,
    cash: null,
    phone: `0900512${asked.request_no}`,
    address: 'دمشق، المزة',
    delivery_method: 'تسليم باليد',
    events: [{ stage: 'pending', at }],
    ...asked,
  });
}

/** The captain hands a reward over. What was recorded once is answered the same and moves nothing more. */
export function handOverReward(
  world: World,
  captain: Readonly<CaptainRow>,
  claimId: string,
  revision: number,
): Claim {
  const claim = world.claims.get(claimId);
  // A missing claim has no captain either and gets the same refusal as one that belongs to
  // somebody else.
  if (claim?.captain_id !== captain.id) throw refuse('طلب الجائزة ليس معك.');
  // This must come before the revision check: a repeated request still carries the old revision
  // and would be refused although the handover is recorded.
  if (claim.stage === 'fulfilled' || claim.stage === 'rejected') return claim;
  if (claim.revision !== revision) throw refuse('تغيّر طلب الجائزة. حدّثه ثم أعد المحاولة.');
  if (claim.stage !== 'with_captain') throw refuse('الإجراء غير متاح في حالة الجائزة الحالية');
  // A claim without a product takes nothing from stock. Otherwise one piece leaves the captain's
  // warehouse, and the stage changes only after that.
  if (claim.product_id && captain.warehouse_id) {
    const available = availableIn(world, captain.warehouse_id).get(claim.product_id) ?? 0;
    if (available < 1) throw refuse('مخزونك لا يحوي هذه الجائزة.');
    moveStock(world, captain.warehouse_id, claim.product_id, { kind: 'reward', qty: -1 });
  }
  return moveReward(world, claim, 'fulfilled');
}
