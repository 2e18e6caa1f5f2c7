import type { Acts } from '../../steering/acts';
import type { World } from '../../world/world';
import type { Calendar, Moment } from '../history';

/** Deposits, withdrawals and rewards. */
export const walletDay = (_world: World, _act: Acts, _days: Calendar): Moment[] => [];
