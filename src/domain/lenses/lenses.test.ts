/*
 * Stored lens text is parsed and written out again, which shows in one string both what was
 * accepted and which lists fell back to their default. The remaining tests check that parsing
 * leaves the shared defaults intact and that status filters lead to the right list.
 */
import { defaultLenses, lensKeyOf, parseLenses, serializeLenses } from './lenses';

const untouched = 'assigned=1.oldest;in_delivery=1.plan;followup=0.overdue;postponed=0.soonest;done=0.newest';

// In the second row with changes, the later of two valid followup entries wins. The last row is
// refused piece by piece: a group digit of 2, a capital letter in the list name, a sort that the
// list does not offer and a trailing dot.
test.each([
  [undefined, untouched],
  ['', untouched],
  [
    'assigned=0.route;done=1.plan',
    'assigned=0.route;in_delivery=1.plan;followup=0.overdue;postponed=0.soonest;done=0.newest',
  ],
  [
    ' followup=1.manual ; followup=0.updated;constructor=1.oldest',
    'assigned=1.oldest;in_delivery=1.plan;followup=0.updated;postponed=0.soonest;done=0.newest',
  ],
  ['assigned=2.newest;Assigned=0.newest;postponed=0.manual;done=1.newest.', untouched],
])('the stored lenses %j are read as %s', (stored, lenses) => {
  expect(serializeLenses(parseLenses(stored))).toBe(lenses);
});

test('reading lenses leaves the defaults alone', () => {
  parseLenses('assigned=0.amount');
  expect(serializeLenses(defaultLenses)).toBe(untouched);
});

// `toString` stands for names that exist on every object; it must take the fallback like other
// unknown text.
test.each([
  ['assigned', 'assigned'],
  ['postponed', 'postponed'],
  ['no_answer', 'followup'],
  ['followup', 'followup'],
  ['delivered', 'done'],
  ['toString', 'done'],
])('the filter %s shows the list %s', (filter, list) => {
  expect(lensKeyOf(filter)).toBe(list);
});
