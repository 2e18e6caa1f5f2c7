import { createElement, Fragment, type ReactElement, useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { PlainText as Native, ordered as nativeOrdered } from './plain-text';
import { drawnBeside, piecesOf, writtenIn } from './reading-order';

/** Letters and their marks may reach out of a line, where a browser would cut them off. */
const line: object = { overflow: 'clip', overflowClipMargin: 3, minWidth: 0 };

/** Below the last of several lines the next one must stay hidden. */
const lines: object = { ...line, clipPath: 'inset(-3px -3px 0)' };

const SMALLEST = 0.5;

interface Fit {
  size: number;
  smallest: number;
}

const fits = new Map<Element, Fit>();

/** Letters stand on whole pixels: a line shrinks by less than its letters, and may need another look. */
const LOOKS = 3;

/** Each look is at all of them: every change between two looks would make the browser lay out the page again. */
function shrink(texts: [HTMLElement, Fit][]) {
  for (const [{ style }, { size }] of texts) {
    const whole = `${size}px`;
    if (style.fontSize !== whole) style.fontSize = whole;
  }
  for (let look = 0; look < LOOKS; look += 1) {
    const long = texts.filter(([text]) => text.scrollWidth > text.clientWidth);
    const sizes = long.map(([text, { size, smallest }]) =>
      // Both are whole numbers, so the line could still be a fraction too long.
      Math.max(
        size * smallest,
        (Number.parseFloat(text.style.fontSize) * text.clientWidth) / (text.scrollWidth + 2),
      ),
    );
    long.forEach(([{ style }], index) => {
      style.fontSize = `${sizes[index]}px`;
    });
  }
}

/** Tells of a text when it is first looked at and whenever its room changes, before either is painted. */
const rooms = new ResizeObserver((entries) =>
  shrink(
    entries.flatMap(({ target }) => {
      const fit = fits.get(target);
      return fit && target instanceof HTMLElement ? [[target, fit]] : [];
    }),
  ),
);

/** Shrinks a single line to the room that it has, and follows that room. */
function useFit(isFitted: boolean, size: number, smallest: number) {
  const ref = useRef<Text>(null);
  useLayoutEffect(() => {
    const text: unknown = ref.current;
    if (!isFitted || !(text instanceof HTMLElement)) return;
    fits.set(text, { size, smallest });
    rooms.observe(text);
    return () => {
      rooms.unobserve(text);
      fits.delete(text);
    };
  });
  return ref;
}

export const PlainText: typeof Native = ({
  adjustsFontSizeToFit = false,
  minimumFontScale = SMALLEST,
  style,
  ...props
}) => {
  const size = StyleSheet.flatten(style)?.fontSize ?? 14;
  const isLine = props.numberOfLines === 1;
  const ref = useFit(adjustsFontSizeToFit && isLine, size, minimumFontScale);
  return <Text ref={ref} {...props} style={props.numberOfLines ? [style, isLine ? line : lines] : style} />;
};

/** Elements instead of marks, so that a copied text has none. */
function withElements(text: string): ReactElement | string {
  const pieces = piecesOf(text);
  if (pieces.length === 1) return pieces[0] ?? text;
  const drawn = pieces.map((piece, index) =>
    index % 2 === 0 ? piece : createElement('bdi', { dir: 'ltr' }, piece),
  );
  return createElement(Fragment, null, ...drawn);
}

export const ordered: typeof nativeOrdered = ({ children }) => {
  const text = writtenIn(children);
  const drawn = text === null ? drawnBeside(children, withElements) : withElements(text);
  return drawn && drawn !== text ? { children: drawn } : {};
};
