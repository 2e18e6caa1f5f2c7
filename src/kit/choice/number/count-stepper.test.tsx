/*
 * Checks the counting rules alone with tables of cases, then the rendered stepper: what it reports
 * to its owner on a press or on typing, and what its field shows once the owner has answered.
 */
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { OlvessaUIProvider } from '@/kit/theme/olvessa-ui-provider';
import { canStep, steppedCount, typedCount } from './count-rules';
import { CountStepper } from './count-stepper';

// Signs and points are dropped, so "-3.5" reads as 35, and a sixth digit is cut off. Text without
// a digit gives null, not 0.
test.each([
  ['١٢', 12],
  ['۰۰۷', 7],
  ['-3.5', 35],
  ['123456', 12345],
  ['قطعة', null],
  ['', null],
])('the text "%s" is the number %s', (text, count) => expect(typedCount(text)).toBe(count));

// A value outside the range comes back to its nearest end: 150 - 1 is 149, held to 100. Where min
// 9 exceeds max 3, the upper limit becomes 9, so 12 - 1 gives 9.
test.each([
  [{ value: null, min: 5, max: 10 }, 'more 5'],
  [{ value: 5, min: 5, max: 10 }, 'more 6'],
  [{ value: 10, min: 5, max: 10 }, 'less 9'],
  [{ value: 150, min: 5, max: 100 }, 'less 100'],
  [{ value: 2, min: 5, max: 10 }, 'more 5'],
  [{ value: 7, min: 5, max: 10 }, 'more 8, less 6'],
  [{ value: 12, min: 9, max: 3 }, 'less 9'],
])('the buttons at %j lead to: %s', (range, steps) => {
  // A step that isn't allowed yields false and is filtered out, so a word absent from the expected
  // text means that button is off.
  const can = canStep(range);
  const more = can.more && `more ${steppedCount(range, 1)}`;
  const less = can.less && `less ${steppedCount(range, -1)}`;
  expect([more, less].filter(Boolean).join(', ')).toBe(steps);
});

test('a button is felt and reports its step, typing only reports', async () => {
  const calls: unknown[] = [];
  const stepper = (disabled: boolean) => (
    <OlvessaUIProvider reduceMotion>
      <CountStepper
        value={3}
        min={1}
        max={9}
        onChange={(value) => calls.push(value)}
        onHaptic={(kind) => calls.push(kind)}
        label="القطع"
        disabled={disabled}
      />
    </OlvessaUIProvider>
  );
  const { rerender } = render(stepper(false));
  const user = userEvent.setup();
  await user.press(screen.getByRole('button', { name: 'زيادة القطع' }));
  fireEvent.changeText(screen.getByLabelText('القطع'), '٤٠');
  // The haptic comes before the new value. The typed 40 is reported as it is, although max is 9.
  expect(calls).toEqual(['selection', 4, 40]);
  rerender(stepper(true));
  await user.press(screen.getByRole('button', { name: 'إنقاص القطع' }));
  expect(calls).toHaveLength(3);
});

/** Takes no more than there is. */
function Hundred() {
  const [count, setCount] = useState<number | null>(100);
  // Null and 0 pass through unchanged; other numbers are capped at 100.
  const take = (next: number | null) => setCount(next && Math.min(next, 100));
  return (
    <OlvessaUIProvider reduceMotion>
      <CountStepper value={count} min={1} max={100} onChange={take} label="القطع" />
    </OlvessaUIProvider>
  );
}

test('the field shows the number that its owner holds', () => {
  render(<Hundred />);
  const field = screen.getByLabelText('القطع');
  // The owner caps 1005 to the 100 it already holds, and the field must still drop the typed text.
  fireEvent.changeText(field, '1005');
  expect(field).toHaveProp('value', '100');
  fireEvent.changeText(field, '٠٢٠');
  expect(field).toHaveProp('value', '20');
});
