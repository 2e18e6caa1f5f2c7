import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { PlainText as Native } from './plain-text';

/** Letters and their marks may reach out of a line, where a browser would cut them off. */
const line: object = { overflow: 'clip', overflowClipMargin: 3, minWidth: 0 };

/** Below the last of several lines the next one must stay hidden. */
const lines: object = { ...line, clipPath: 'inset(-3px -3px 0)' };

const SMALLEST = 0.5;

function shrink(text: HTMLElement, size: number, smallest: number) {
  const whole = `${size}px`;
  // Only a text that was shrunk before is touched: every change makes the browser lay out the page again.
  if (text.style.fontSize !== whole) text.style.fontSize = whole;
  const { clientWidth: room, scrollWidth: wanted } = text;
  // Both are whole numbers, so the line could still be a fraction too long.
  if (wanted > room) text.style.fontSize = `${size * Math.max(smallest, room / (wanted + 2))}px`;
}

/** Shrinks a single line to the room that it has, and follows that room. */
function useFit(isFitted: boolean, size: number, smallest: number) {
  const ref = useRef<Text>(null);
  useLayoutEffect(() => {
    const text: unknown = ref.current;
    if (!isFitted || !(text instanceof HTMLElement)) return;
    const observer = new ResizeObserver(() => shrink(text, size, smallest));
    shrink(text, size, smallest);
    observer.observe(text);
    return () => observer.disconnect();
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
