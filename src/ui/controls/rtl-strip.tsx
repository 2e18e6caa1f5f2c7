/*
 * Wraps a horizontal ScrollView that rests at its right end and fades the edges that hide
 * something. Layout, size and scroll events write their measures to `place`, from which `look`
 * works out the two fades. Children hand their chosen view to `show` through StripContext, and
 * `bringIn` scrolls just far enough to uncover it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, View } from 'react-native';
import { StripContext } from './use-kept-in-view';

/** Content that is cut off by less than this counts as wholly visible. */
const SLACK = 4;
const FADE = 28;
/** What is chosen keeps this far from an edge behind which more lies. */
const CLEAR = FADE + 8;

interface RtlStripProps extends ScrollViewProps {
  /** Fades an edge behind which more lies into this colour, given with six digits. */
  fade?: string;
}

/** A horizontal strip that begins at its right end, and shows what is chosen in it. */
export function RtlStrip({
  fade,
  style,
  contentContainerStyle,
  onScroll,
  onLayout,
  onContentSizeChange,
  children,
  ...props
}: RtlStripProps) {
  const scroller = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const chosen = useRef<View>(null);
  // Kept in a ref because handlers read it right after writing it, before a render could deliver
  // new state.
  const place = useRef({ strip: 0, content: 0, offset: 0 });
  const [more, setMore] = useState({ left: false, right: false });

  const overflow = () => place.current.content - place.current.strip;
  const look = (offset: number) => {
    place.current.offset = offset;
    const left = overflow() > SLACK && offset > SLACK;
    const right = overflow() > SLACK && offset < overflow() - SLACK;
    // Returning the same object spares a render for scroll events that change neither edge.
    setMore((known) => (known.left === left && known.right === right ? known : { left, right }));
  };
  const toStart = () => {
    scroller.current?.scrollToEnd({ animated: false });
    // Records the end at once, without waiting for a scroll event, so that whatever runs next
    // reads the new offset.
    look(overflow());
  };
  const bringIn = (animated: boolean) => {
    if (!content.current || overflow() <= 0) return;
    chosen.current?.measureLayout(content.current, (left, _top, width) => {
      const { strip, offset } = place.current;
      // The smallest move that clears both edges: in a strip of 300 at offset 0, a chip at 280
      // that is 60 wide needs 280 + 60 + 36 - 300 = 76. For a chip too wide to clear both, the
      // outer `min` favours its left edge.
      const nearest = Math.min(Math.max(offset, left + width + CLEAR - strip), left - CLEAR);
      const next = Math.min(Math.max(nearest, 0), overflow());
      if (Math.abs(next - offset) > 1) scroller.current?.scrollTo({ x: next, animated });
    });
  };
  // State gives the context one function for good, so effects that depend on it don't run again.
  // It holds the `bringIn` of the first render, which works because that reads refs alone.
  const [show] = useState(() => (chip: View) => {
    chosen.current = chip;
    bringIn(true);
  });

  return (
    <View>
      <ScrollView
        {...props}
        ref={scroller}
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        style={style}
        contentContainerStyle={[{ flexGrow: 1, justifyContent: 'flex-end' }, contentContainerStyle]}
        onScroll={(event) => {
          look(event.nativeEvent.contentOffset.x);
          onScroll?.(event);
        }}
        onLayout={(event) => {
          const { width } = event.nativeEvent.layout;
          const isNew = width !== place.current.strip;
          place.current.strip = width;
          if (isNew && place.current.content > 0) toStart();
          onLayout?.(event);
        }}
        onContentSizeChange={(width, height) => {
          // Offsets count from the left: content that grows would push its first items out at the right.
          const isAtStart = place.current.offset >= overflow() - SLACK;
          const isFirst = place.current.content === 0;
          // Must come after the two checks above, which need the old width.
          place.current.content = width;
          if (isAtStart) toStart();
          else look(place.current.offset);
          // A chip may have been chosen before there was a width to scroll in; `bringIn` gave up
          // then, so it is tried again here, without animation.
          if (isFirst) bringIn(false);
          onContentSizeChange?.(width, height);
        }}
      >
        <View ref={content} style={{ flexGrow: 1 }}>
          <StripContext value={show}>{children}</StripContext>
        </View>
      </ScrollView>
      {fade && more.left && (
        <LinearGradient
          colors={[fade, `${fade}00`]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={{ position: 'absolute', left: 0, top: 0, bottom: 0, width: FADE, pointerEvents: 'none' }}
        />
      )}
      {fade && more.right && (
        <LinearGradient
          colors={[`${fade}00`, fade]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={{ position: 'absolute', right: 0, top: 0, bottom: 0, width: FADE, pointerEvents: 'none' }}
        />
      )}
    </View>
  );
}
