/*
 * Checks what a goal bar tells a screen reader, when its rings light up, and how the row of people
 * orders, counts and announces its members. Fake timers stand in for real ones, so the entrance
 * can be followed to the millisecond.
 */
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { OlvessaUIProvider } from '@/kit/theme/olvessa-ui-provider';
import { GoalBar } from './goal-bar';
import { PeopleRow } from './people-row';
import { litAfter } from './use-goal';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// Percentages are rounded down, so 0.999 does not read as reached, yet 0.29 must stay 29 although
// 0.29 * 100 falls just short of it in floating point. A given percent goes before the confirmed
// share.
test.each([
  [{ confirmed: 0.999 }, 99],
  [{ confirmed: 0.29 }, 29],
  [{ confirmed: 0.2, percent: 99.7 }, 99],
  [{ confirmed: 0.2, percent: 130 }, 100],
  [{ confirmed: Number.NaN }, 0],
  [{ confirmed: 3 }, 100],
])('a bar of %j reads %d percent', (props, now) => {
  render(<GoalBar {...props} label="الهدف" />);
  expect(screen.getByRole('progressbar')).toHaveAccessibilityValue({ min: 0, max: 100, now });
});

test('rings light one after the other as the bar passes them', () => {
  // From 0.2 to 0.8, the mark 0.25 lies 0.05 / 0.6 along the way; times 360 / 2 this makes 15.
  expect([0.25, 0.5, 0.75].map((mark) => Math.round(litAfter(mark, 0.2, 0.8)))).toEqual([15, 90, 165]);
  expect(litAfter(0.25, 0.8, 0.3)).toBe(0);
});

const people = ['أ', 'ب', 'ج', 'د', 'ه', 'و', 'ز', 'ح'].map((initials) => ({
  ...{ key: initials, initials, me: initials === 'ج' },
}));

function row(props: Partial<ComponentProps<typeof PeopleRow>>, reduceMotion = false) {
  return (
    <OlvessaUIProvider reduceMotion={reduceMotion}>
      <PeopleRow people={people} label="الفريق" {...props} />
    </OlvessaUIProvider>
  );
}
const hidden = { includeHiddenElements: true };

test('the viewer comes first, and whoever has no room is counted', () => {
  const { rerender } = render(row({}));
  // The pattern takes texts of a single character, which leaves out the "+2".
  expect(
    screen
      .getAllByText(/^.$/, hidden)
      .map((text) => text.props.children)
      .join(''),
  ).toBe('جأبدهو');
  expect(screen.getByText(/\+2/, hidden)).toBeTruthy();
  rerender(row({ max: 0 }));
  expect(screen.getByText(/\+8/, hidden)).toBeTruthy();
});

test('somebody who joins comes in once, if there is room for them', async () => {
  const onEntered = jest.fn();
  // The eighth of eight people, with room for six: there is no entrance to report.
  const { rerender } = render(row({ entering: 'ح', onEntered }));
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  await wait(400);
  expect(onEntered).toHaveBeenCalledTimes(0);
  rerender(row({ entering: 'د', onEntered }));
  // The entrance takes 260 ms by default, so it is still under way at 200 and over at 300.
  await wait(200);
  expect(onEntered).toHaveBeenCalledTimes(0);
  await wait(100);
  // A smaller limit that still shows the same person must not play or report again.
  rerender(row({ entering: 'د', onEntered, max: 5 }));
  await wait(400);
  expect(onEntered).toHaveBeenCalledTimes(1);
  // With reduced motion the report comes at once, without any timer moving on.
  rerender(row({ entering: 'أ', onEntered }, true));
  expect(onEntered).toHaveBeenCalledTimes(2);
});
