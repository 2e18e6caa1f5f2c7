/*
 * Checks that a new key replays the entrance on the same mounted content, using the "pop" kind,
 * which both grows and fades in.
 */
import { act, render, screen } from '@testing-library/react-native';
import { TextInput } from 'react-native';
import { ScreenTransition } from './screen-transition';

beforeEach(() => jest.useFakeTimers());

const page = (transitionKey: string) => (
  <ScreenTransition kind="pop" transitionKey={transitionKey}>
    <TextInput />
  </ScreenTransition>
);

test('plays again at a new key and keeps what stands in it', () => {
  const { rerender } = render(page('a'));
  // The same instance at the end proves that the field was not mounted anew, which would lose what
  // was typed.
  const field = screen.UNSAFE_getByType(TextInput).instance;
  const seen = () => screen.root.props.style;
  const complete = { opacity: 1, transform: [{ scale: 1 }] };

  act(() => jest.advanceTimersByTime(320));
  expect(seen()).toMatchObject(complete);
  rerender(page('b'));
  // No timer has moved yet: the values must be back at their start right after the drawing.
  expect(seen()).toMatchObject({ opacity: 0, transform: [{ scale: 0.8 }] });
  act(() => jest.advanceTimersByTime(320));
  expect(seen()).toMatchObject(complete);
  expect(screen.UNSAFE_getByType(TextInput).instance).toBe(field);
});
