/*
 * Checks when the animated logo reports back, by moving fake time to either side of a scene's end.
 * A helper renders the logo under a provider that fixes the reduced-motion choice, then hands back
 * the spies and the means to redraw or remove it. The cases run from the entrance to a picture
 * that fails to load.
 */
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { OlvessaUIProvider } from '@/kit/theme/olvessa-ui-provider';
import { AnimatedLogo } from './animated-logo';

beforeEach(() => jest.useFakeTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

function show(props: ComponentProps<typeof AnimatedLogo>, reduceMotion = false) {
  const onSettled = jest.fn();
  const onDone = jest.fn();
  const logo = (more: ComponentProps<typeof AnimatedLogo> = {}) => (
    <OlvessaUIProvider reduceMotion={reduceMotion}>
      <AnimatedLogo {...props} {...more} onSettled={onSettled} onDone={onDone} />
    </OlvessaUIProvider>
  );
  const { rerender, unmount } = render(logo());
  return { onSettled, onDone, unmount, change: (more: typeof props) => rerender(logo(more)) };
}

// 1240 ms is the leaf's 820 ms delay plus its 420 ms growth; a picture adds a 360 ms reveal, which
// makes 1600. The checks stand 60 ms to either side.
test.each([
  ['the emblem', {}, 1240],
  ['the emblem and the picture', { image: { uri: 'https://brand.test/logo.png' } }, 1600],
])('tells that %s has settled after its entrance', (_, props, ms) => {
  const { onSettled } = show(props);
  pass(ms - 60);
  expect(onSettled).not.toHaveBeenCalled();
  pass(120);
  expect(onSettled).toHaveBeenCalledTimes(1);
});

test('a redraw with the same picture does not start the entrance again', () => {
  const { onSettled, change } = show({ image: { uri: 'https://brand.test/logo.png' } });
  pass(1000);
  // The source is a new object with equal content. A restart here would settle only at 2600 ms, so
  // the call by 1700 ms shows that the first entrance ran on.
  change({ image: { uri: 'https://brand.test/logo.png' } });
  pass(700);
  expect(onSettled).toHaveBeenCalledTimes(1);
});

test('gathers into the tick, tells it once, and tells nothing when it is taken away', () => {
  const { onDone, onSettled } = show({ variant: 'done' });
  pass(400);
  expect(onDone).not.toHaveBeenCalled();
  pass(160);
  expect(onDone).toHaveBeenCalledTimes(1);
  expect(onSettled).not.toHaveBeenCalled();

  const gone = show({ variant: 'done' });
  // Removal falls inside the 480 ms scene, so its end must never be told.
  pass(200);
  gone.unmount();
  pass(1000);
  expect(gone.onDone).not.toHaveBeenCalled();
});

test('stands complete at once under reduced motion', () => {
  expect(show({ mode: 'wait' }, true).onSettled).toHaveBeenCalledTimes(1);
  expect(show({ variant: 'done' }, true).onDone).toHaveBeenCalledTimes(1);
});

test('keeps the emblem when the picture cannot be loaded', () => {
  show({ active: false, image: { uri: 'https://brand.test/gone.png' } });
  const picture = () => screen.UNSAFE_queryByProps({ source: { uri: 'https://brand.test/gone.png' } });
  act(() => picture()?.props.onError());
  expect(picture()).toBeNull();
});
