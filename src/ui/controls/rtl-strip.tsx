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
  const widths = useRef({ strip: 0, content: 0 });
  const [more, setMore] = useState({ left: false, right: false });

  const overflow = () => widths.current.content - widths.current.strip;
  const look = (offset: number) => {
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
          const isNew = width !== widths.current.strip;
          widths.current.strip = width;
          if (isNew && widths.current.content > 0) toStart();
          onLayout?.(event);
        }}
        onContentSizeChange={(width, height) => {
          const isFirst = widths.current.content === 0;
          widths.current.content = width;
          if (isFirst) toStart();
          else look(overflow());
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
