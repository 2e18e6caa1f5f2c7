import { render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Recycled } from './recycled';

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
  expect(draws('b', after)).toBe(0);
  expect(draws('c', after)).toBe(1);
  expect(draws('b', after)).toBe(0);
});
