import type { Acts } from '../../steering/acts';
import type { World } from '../../world/world';
import type { Calendar, Moment } from '../history';

/** What the administration announces. */
export const noticesDay = (_world: World, _act: Acts, _days: Calendar): Moment[] => [];
