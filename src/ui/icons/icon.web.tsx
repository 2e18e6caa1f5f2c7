import { createElement } from 'react';
import { fonts } from '@/platform/fonts';
import { useTheme } from '@/ui/theme/use-theme';
import { glyphOf } from './glyph-of';
import type { Icon as Native } from './icon';

// Drawn by the style, the letter is no part of any text that is selected or looked for.
const sheet = document.createElement('style');
sheet.textContent = `
  i[data-icon] { flex: none; font: 22px/1 ${fonts.icons}; }
  i[data-icon]::before { content: attr(data-icon); }
`;
document.head.append(sheet);

export const Icon: typeof Native = ({ name, size = 22, color, testID }) => {
  const { primary } = useTheme().colors;
  return createElement('i', {
    'aria-hidden': true,
    'data-icon': glyphOf(name),
    'data-testid': testID,
    style: { width: size, height: size, fontSize: size, color: color ?? primary },
  });
};
