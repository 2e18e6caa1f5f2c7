/*
 * Checks which chips `shownChips` gives and in what order. Each case names only what differs from
 * a quiet strip, and the chips that come back are compared as one line of words.
 */
import { shownChips } from './shown-chips';

const quiet = { counts: {}, selected: 'assigned', isExpanded: false, statusOrder: '' } as const;
const primary = 'assigned in_delivery followup delivered';

test.each([
  ['a quiet day', {}, primary],
  ['a postponed order', { counts: { postponed: 1 } }, 'assigned in_delivery followup postponed delivered'],
  [
    'an empty list that was chosen',
    { selected: 'postponed' },
    'assigned in_delivery followup postponed delivered',
  ],
  ['a chosen chip that is folded away', { selected: 'closed' }, primary],
  ['all chips', { isExpanded: true }, `${primary} no_answer closed other cancelled`],
  [
    'all chips, with a returned order',
    { isExpanded: true, counts: { returned: 2 } },
    `${primary} no_answer closed other cancelled returned`,
  ],
  [
    'an order of the captain, who has chips of both kinds in front',
    { isExpanded: true, statusOrder: 'closed,delivered,assigned' },
    'delivered assigned in_delivery followup closed no_answer other cancelled',
  ],
] as const)('%s', (_, strip, chips) => {
  // The case is spread last, so its values win over the quiet ones. Joining the chips makes their
  // order count too: a chip in the wrong place fails just like a missing one.
  const shown = shownChips({ ...quiet, ...strip }).map(([chip]) => chip);
  expect(shown.join(' ')).toBe(chips);
});
