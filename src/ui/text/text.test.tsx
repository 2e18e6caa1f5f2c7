/*
 * Renders the text component and checks what reaches the drawn element: the flattened font style
 * for several inputs, and the characters of a line that starts with a number. The style cases go
 * through one helper that supplies the preferences by context; the number cases use the context's
 * defaults.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet, type TextStyle } from 'react-native';
import { defaults, type Preferences } from '@/domain/preferences';
import { UiContext } from '@/ui/theme/ui-context';
import { Text } from './text';

function drawn(style: TextStyle | undefined, font: Preferences['font'] = 'normal') {
  render(
    <UiContext value={{ prefs: { ...defaults, font }, motion: true }}>
      <Text style={style}>نص</Text>
    </UiContext>,
  );
  return StyleSheet.flatten(screen.getByText('نص').props.style);
}

// The second row traces the large setting: 16 × 1.15 = 18.4, with a line of 16 × 1.7 × 1.15 =
// 31.28. In the fourth, 14 × 1.7 = 23.8 wins over the given 20.
test.each<[TextStyle | undefined, Preferences['font'], number, number, string]>([
  [undefined, 'normal', 16, 27.2, 'Arabic'],
  [undefined, 'large', 18.4, 31.28, 'Arabic'],
  [{ fontSize: 14, lineHeight: 30, fontWeight: 600 }, 'normal', 14, 30, 'ArabicBold'],
  [{ fontSize: 14, lineHeight: 20, fontWeight: '500' }, 'normal', 14, 23.8, 'Arabic'],
  [{ fontWeight: 'bold', fontFamily: 'monospace' }, 'normal', 16, 27.2, 'monospace'],
])('%j in %s text', (style, font, size, line, family) => {
  const { fontSize, lineHeight, fontFamily, fontWeight } = drawn(style, font);
  expect([fontSize, lineHeight]).toEqual([expect.closeTo(size), expect.closeTo(line)]);
  expect([fontFamily, fontWeight]).toEqual([family, 'normal']);
});

test.each([
  ['words of another look', <Text key="gift">هدية</Text>, '\u2066#102\u2069 · هدية'],
  ['a part that is missing now', null, '\u200f\u2066#102\u2069 ·'],
])('a number keeps its order beside %s', (_, beside, drawn) => {
  render(
    <Text testID="mixed">
      {'#102 · '}
      {beside}
    </Text>,
  );
  expect(screen.getByTestId('mixed')).toHaveTextContent(drawn);
});
