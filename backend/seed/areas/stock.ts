import type { Acts } from '../../steering/acts';
import type { World } from '../../world/world';
import type { Calendar, Moment } from '../history';

/** Invoices and transfers of the captain's warehouse. */
export const stockDay = (_world: World, _act: Acts, _days: Calendar): Moment[] => [];
