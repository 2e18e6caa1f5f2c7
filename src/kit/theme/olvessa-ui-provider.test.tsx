/*
 * Checks the theme and motion setting that components read, both under a provider and without one.
 */
import { renderHook } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { OlvessaUIProvider } from './olvessa-ui-provider';
import { useReduceMotion, useUITheme } from './ui-context';
import { defaultTheme } from './ui-theme';

/**
 * Reads the theme through the same hook that components use, so merging and context are tested
 * together.
 */
const themeUnder = (theme: ComponentProps<typeof OlvessaUIProvider>['theme']) =>
  renderHook(useUITheme, {
    wrapper: ({ children }) => <OlvessaUIProvider theme={theme}>{children}</OlvessaUIProvider>,
  }).result.current;

test('lays a partial theme over the defaults, radius and font key by key', () => {
  // Only `sm` is given, so `md` and `lg` must survive from the defaults.
  expect(themeUnder({ brandFill: '#123456', radius: { sm: 8 }, font: { bold: 'ArabicBold' } })).toEqual({
    ...defaultTheme,
    brandFill: '#123456',
    radius: { sm: 8, md: 16, lg: 24 },
    font: { bold: 'ArabicBold' },
  });
});

test('gives the defaults without a provider', () => {
  const { result } = renderHook(() => ({ theme: useUITheme(), still: useReduceMotion() }));
  expect(result.current).toEqual({ theme: defaultTheme, still: false });
});
