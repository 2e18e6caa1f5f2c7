/*
 * Covers the two halves of row recycling: Recycled, which decides when a row's views are
 * remounted, and useSequence, whose stable array tells it that the list is unchanged.
 */
import { render, renderHook } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Recycled } from './recycled';
import { useSequence } from './use-sequence';

/**
 * Runs on mounting alone, so its calls count how often the row was built anew.
 */
const drawnAnew = jest.fn();

function Row() {
  useEffect(drawnAnew, []);
  return null;
}

test('a row hands its views on where the list scrolls, and nowhere else: a finger may rest on them', () => {
  const [before, after] = [
    ['a', 'b', 'c'],
    ['b', 'c'],
  ];
  const row = (of: string, rows: readonly string[]) => (
    <Recycled of={of} rows={rows}>
      <Row />
    </Recycled>
  );
  const { rerender } = render(row('a', before));
  const draws = (of: string, rows: readonly string[]) => {
    drawnAnew.mockClear();
    rerender(row(of, rows));
    return drawnAnew.mock.calls.length;
  };
  expect(draws('b', before)).toBe(0);
  // The record stays the same here, so the new rows are not taken over yet. The next step, to 'c',
  // finds them different from the held ones and remounts; the last finds them equal and reuses the
  // views.
  expect(draws('b', after)).toBe(0);
  expect(draws('c', after)).toBe(1);
  expect(draws('b', after)).toBe(0);
});

test('a refresh that leaves the rows in their places changes nothing for them', () => {
  const { result, rerender } = renderHook((ids: string) => useSequence([...ids], (id) => id), {
    initialProps: 'abc',
  });
  const first = result.current;
  // Spreading makes a new array on every render, so only a comparison of the keys can give back
  // the same one.
  rerender('abc');
  expect(result.current).toBe(first);
  rerender('acb');
  expect(result.current).toEqual(['a', 'c', 'b']);
});
