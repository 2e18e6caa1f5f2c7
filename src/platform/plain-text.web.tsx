import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { PlainText as Native } from './plain-text';

/** The last letter of a line may reach out of it sideways, where a browser would cut it off. */
const wholeLetters: object = {
  overflow: 'clip',
  overflowClipMargin: 3,
  clipPath: 'inset(0 -3px)', // what is cut off below stays hidden
  minWidth: 0,
};

const SMALLEST = 0.5;

function shrink(line: HTMLElement, size: number, smallest: number) {
  line.style.fontSize = `${size}px`;
  const room = line.clientWidth / line.scrollWidth;
  if (room < 1) line.style.fontSize = `${size * Math.max(smallest, room)}px`;
}

/** Shrinks a single line to the room that it has, and follows that room. */
function useFit(isFitted: boolean, size: number, smallest: number) {
  const text = useRef<Text>(null);
  useLayoutEffect(() => {
    const line: unknown = text.current;
    if (!isFitted || !(line instanceof HTMLElement)) return;
    const observer = new ResizeObserver(() => shrink(line, size, smallest));
    shrink(line, size, smallest);
    observer.observe(line);
    return () => observer.disconnect();
  });
  return text;
}

export const PlainText: typeof Native = ({
  adjustsFontSizeToFit = false,
  minimumFontScale = SMALLEST,
  style,
  ...props
}) => {
  const size = StyleSheet.flatten(style)?.fontSize ?? 14;
  const text = useFit(adjustsFontSizeToFit && props.numberOfLines === 1, size, minimumFontScale);
  return <Text ref={text} {...props} style={props.numberOfLines ? [style, wholeLetters] : style} />;
};
