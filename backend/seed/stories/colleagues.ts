import type { Calendar } from '../history';
import { captains } from '../people';
import { customer, damascus, type OrderStory } from './story';

/** Orders of colleagues; some are on offer to the captain. */
export const colleagueStories = ({ daysAgo, today }: Calendar): OrderStory[] =>
  [
    { no: 1060, name: 'ولاء سمان', area: 'الميدان', address: 'سوق الجزماتية', code: 'S5' },
    { no: 1061, name: 'حنين عودة', area: 'باب توما', address: 'حارة الجوري', code: 'H3' },
    { no: 1062, name: 'منى طرابلسي', area: 'ركن الدين', address: 'شارع برنية', code: 'B6' },
  ].map(({ no, name, area, address, code }, index) => ({
    no,
    placed: index === 0 ? daysAgo(1, 16) : today(0.1 * index),
    details: {
      ...customer(name, `09005124${no % 100}`),
      ...damascus(area, address),
      captain_id: captains.colleague,
    },
    products: [[code, 1]],
    steps: [],
  }));
