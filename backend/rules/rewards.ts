import type { ClubStage } from '@/domain/records/wallet';
import type { ClaimRow } from '../world/rows';
import type { World } from '../world/world';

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
