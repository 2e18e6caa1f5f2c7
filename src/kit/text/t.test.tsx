/*
 * Renders `T` under partial themes and checks the resulting size, line height, family and weight.
 */
import { render, screen } from '@testing-library/react-native';
import { OlvessaUIProvider } from '@/kit/theme/olvessa-ui-provider';
import { T } from './t';

// Sizes are rounded before the line height is taken: 15 × 1.15 = 17.25 becomes 17, and 17 × 1.7 =
// 28.9 becomes 29. A fixed 13 ignores the scale and gives 22.
test.each([
  ['the usual text', {}, {}, { fontSize: 15, lineHeight: 26 }],
  ['large text', { textScale: 1.15 }, {}, { fontSize: 17, lineHeight: 29 }],
  ['a fixed size', { textScale: 1.15 }, { fixed: true, size: 13 }, { fontSize: 13, lineHeight: 22 }],
  [
    'bold without a bold family',
    { font: { regular: 'Arabic' } },
    { bold: true },
    { fontFamily: 'Arabic', fontWeight: '700' },
  ],
  [
    'a bold family',
    { font: { bold: 'ArabicBold' } },
    { bold: true },
    { fontFamily: 'ArabicBold', fontWeight: undefined },
  ],
])('draws %s', (_, theme, props, style) => {
  render(
    <OlvessaUIProvider theme={theme}>
      <T {...props}>نص</T>
    </OlvessaUIProvider>,
  );
  for (const [name, value] of Object.entries(style))
    expect(screen.getByText('نص')).toHaveStyle({ [name]: value });
});
