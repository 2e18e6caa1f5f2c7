/*
 * Drives a strip 300 wide through layout, growth and scroll events, and reads the result from two
 * things: how many gradients are drawn and how often `scrollToEnd` was called.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView } from 'react-native';
import { RtlStrip } from './rtl-strip';

const strip = () => screen.getByTestId('strip');
const fades = () => screen.UNSAFE_queryAllByType(LinearGradient).length;
const grow = (width: number) => fireEvent(strip(), 'contentSizeChange', width, 40);
const scroll = (x: number) => fireEvent.scroll(strip(), { nativeEvent: { contentOffset: { x, y: 0 } } });

test('a strip stays at its right end while its content grows, unless the captain has moved it', () => {
  const scrollToEnd = jest.spyOn(ScrollView.prototype, 'scrollToEnd').mockImplementation();
  render(<RtlStrip testID="strip" fade="#FFFFFF" />);
  fireEvent(strip(), 'layout', { nativeEvent: { layout: { width: 300 } } });
  grow(304);
  // 304 - 300 = 4 does not exceed the slack of 4.
  expect(fades()).toBe(0);
  grow(500);
  expect(fades()).toBe(1);
  expect(scrollToEnd).toHaveBeenCalledTimes(2);

  scroll(100);
  expect(fades()).toBe(2);
  grow(520);
  // Offset 100 is short of the end at 200, so growth leaves the position alone.
  expect(scrollToEnd).toHaveBeenCalledTimes(2);
  scroll(0);
  expect(fades()).toBe(1);
});
