import type { Acts } from '../../steering/acts';
import type { World } from '../../world/world';
import type { Calendar, Moment } from '../history';

/** The account's history: its ledger, rounds, and payments of carriers. */
export const accountDay = (_world: World, _act: Acts, _days: Calendar): Moment[] => [];
