/*
 * Checks the moves between panes as plain values, without rendering. Each row applies one or more
 * steps to a starting state, and `read` condenses the result into one line of text to compare. The
 * starting states are shared by many rows, which works because each step returns a new object and
 * leaves the old one alone.
 */
import { browsed, firstPanes, opened, type Panes, shownPane, typed, wentBack } from './panes';

/** The shown pane, the one that leaves it, and the move between them. */
const read = (panes: Panes | undefined) => {
  // `wentBack` returns undefined when only closing is left.
  if (!panes) return 'closed';
  // Called without an argument it names the leaving pane, or gives a dash if there is none.
  const name = (pane = panes.leaving) => {
    if (!pane) return '-';
    if (pane.kind === 'search') return `search ${pane.query} in ${pane.scope ?? 'all'}`;
    return pane.kind === 'province' ? pane.id : 'home';
  };
  return `${name(shownPane(panes))} < ${name()} (${panes.move} ${panes.swaps})`;
};

const home = firstPanes();
const homs = firstPanes('homs');
const found = typed(homs, 'وعر');

// The number at the end counts swaps. `found` already has one from typing, so clearing it gives 2,
// while a further letter leaves it at 1. Queries are kept untrimmed, hence the double space in one
// row.
test.each([
  ['a chosen province opens', homs, 'homs < - (fade 0)'],
  ['spaces keep the pane', typed(home, '  '), 'home < - (fade 0)'],
  ['a letter searches', typed(typed(home, ' '), ' و'), 'search  و in all < home (fade 1)'],
  ['a search in a province stays there', found, 'search وعر in homs < homs (fade 1)'],
  ['another letter moves nothing', typed(found, 'وع'), 'search وع in homs < homs (fade 1)'],
  ['a cleared search shows what was there', typed(found, ''), 'homs < search وعر in homs (fade 2)'],
  ['a province opens from home', opened(home, 'homs'), 'homs < home (forward 1)'],
  ['a province opens from a search', opened(found, 'hama'), 'hama < search وعر in homs (forward 2)'],
  ['back clears the search first', wentBack(found), 'homs < search وعر in homs (fade 2)'],
  ['back clears spaces without a move', wentBack(typed(homs, ' ')), 'homs < - (fade 0)'],
  ['then back leaves the province', wentBack(homs), 'home < homs (back 1)'],
  ['and closes at home', wentBack(home), 'closed'],
  ['an empty search leads to the provinces', browsed(found, true), 'home < search وعر in homs (back 2)'],
  [
    'without provinces it is only cleared',
    browsed(typed(home, 'و'), false),
    'home < search و in all (fade 2)',
  ],
])('%s', (_, panes, expected) => expect(read(panes)).toBe(expected));
