/*
 * Checks what the loading signs show when something goes wrong or takes long: the carrier line's
 * late retry button and the logo's choice of picture. Fake timers step over the wait, and the
 * mocked brand source decides which picture is asked for.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { builtInPicture } from '@/core/brand/built-in-picture';
import { useBrandSource } from '@/core/brand/use-brand-source';
import { AnimatedLogo } from './animated-logo';
import { CompanyLoading } from './company-loading';

jest.mock('@/core/brand/use-brand-source');
jest.useFakeTimers();

/**
 * One shared object, because the logo recognises a failed source by identity.
 */
const published = { uri: 'https://brand.test/eid.png' };
beforeEach(() => jest.mocked(useBrandSource).mockReturnValue(published));

test('a long wait for the carrier offers to try again, as a button of its own', () => {
  const onRetry = jest.fn();
  render(<CompanyLoading onRetry={onRetry} />);
  expect(screen.getByRole('progressbar', { name: 'جارٍ جلب شركة الشحن' })).toBeOnTheScreen();
  // Just short of the 6000 ms limit; the next 200 pass it.
  act(() => jest.advanceTimersByTime(5900));
  expect(screen.queryByText('إعادة المحاولة')).toBeNull();
  act(() => jest.advanceTimersByTime(200));
  // The progress bar has to go, or the button would be swallowed by it.
  expect(screen.queryByRole('progressbar', { name: 'جارٍ جلب شركة الشحن' })).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'إعادة المحاولة' }));
  expect(onRetry).toHaveBeenCalledTimes(1);
});

test('the built-in picture takes the place of a brand picture that cannot be loaded', () => {
  render(<AnimatedLogo />);
  // Calls the picture's own error handler, as a failed download would.
  act(() => screen.UNSAFE_getByProps({ source: published }).props.onError());
  expect(screen.UNSAFE_queryByProps({ source: published })).toBeNull();
  expect(screen.UNSAFE_queryAllByProps({ source: builtInPicture })).not.toHaveLength(0);
});

test('a variant shows the emblem alone', () => {
  render(<AnimatedLogo variant="save" />);
  expect(screen.UNSAFE_queryByProps({ source: published })).toBeNull();
});
