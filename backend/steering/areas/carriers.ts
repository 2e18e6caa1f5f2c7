import { roundsOf } from '../../rules/account/rounds';
import { type ActTools, found } from '../act-tools';

/** What the administration does to accounts of captains and carriers. */
export const carrierActs = ({ act, me, world }: ActTools) => ({
  /** The captain's last closed round has been reviewed. */
  acknowledge_round: act({}, () => {
    const round = found(roundsOf(world, me().id)[0], 'closed round');
    world.rounds.update(round.id, { status: 'acknowledged' });
  }),
});
