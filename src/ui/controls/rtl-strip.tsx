import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, View } from 'react-native';

/** Content that is cut off by less than this counts as wholly visible. */
const SLACK = 4;
const FADE = 28;

interface RtlStripProps extends ScrollViewProps {
  /** Fades an edge behind which more lies into this colour, given with six digits. */
  fade?: string;
}

/** A horizontal strip that begins at its right end. */
export function RtlStrip({
  fade,
  style,
  contentContainerStyle,
  onScroll,
  onLayout,
  onContentSizeChange,
  ...props
}: RtlStripProps) {
  const scroller = useRef<ScrollView>(null);
  const place = useRef({ strip: 0, content: 0, offset: 0 });
  const [more, setMore] = useState({ left: false, right: false });

  const overflow = () => place.current.content - place.current.strip;
  const look = (offset: number) => {
    place.current.offset = offset;
    const left = overflow() > SLACK && offset > SLACK;
    const right = overflow() > SLACK && offset < overflow() - SLACK;
    setMore((known) => (known.left === left && known.right === right ? known : { left, right }));
  };
  const toStart = () => {
    scroller.current?.scrollToEnd({ animated: false });
    look(overflow());
  };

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
          place.current.content = width;
          if (isAtStart) toStart();
          else look(place.current.offset);
          onContentSizeChange?.(width, height);
        }}
      />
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
