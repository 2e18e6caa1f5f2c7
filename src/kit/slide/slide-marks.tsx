/*
 * Draws two line marks, a chevron that points left and a paper plane, as paths for `LineGlyph`.
 */
import { LineGlyph } from '@/kit/text/line-glyph';

interface Props {
  size: number;
  color: string;
}

/** Points to the goal. */
export const Chevron = (props: Props) => <LineGlyph {...props} strokeWidth={2.4} d="M15 5 L8 12 L15 19" />;

export const Plane = (props: Props) => (
  <LineGlyph {...props} d="M3 3 L21 10.5 L13.5 13.5 L10.5 21 Z M3 3 L13.5 13.5" />
);
