/*
 * Puts a title and an optional caption above a bordered card, and draws a line between the rows in
 * it. The whole group fades in, later the higher its `order`, unless motion is reduced.
 */
import { Children, isValidElement, type ReactNode, useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';

interface Props {
  title: string;
  caption?: string;
  /** Its place among the groups of a screen, which come in one after another. */
  order?: number;
  children: ReactNode;
  testID?: string;
}

/** A titled card of rows. */
export function PrefGroup({ title, caption, order = 0, children, testID }: Props) {
  const theme = useUITheme();
  const opacity = useFadeIn(order);
  // Leaves out null, false and bare text, so a first row that is switched off leaves no line at
  // the card's top. `toArray` also gives each row the key used below.
  const rows = Children.toArray(children).filter(isValidElement);
  return (
    <Animated.View testID={testID} style={{ gap: 8, opacity }}>
      <View>
        <T size={17} bold role="heading">
          {title}
        </T>
        {caption ? (
          <T size={13} color={theme.inkSoft}>
            {caption}
          </T>
        ) : null}
      </View>
      <View
        style={{
          overflow: 'hidden',
          borderWidth: 1,
          borderColor: theme.line,
          borderRadius: theme.radius.lg,
          backgroundColor: theme.surface,
        }}
      >
        {rows.map((row, index) => (
          <View key={row.key} style={index > 0 && { borderTopWidth: 1, borderTopColor: theme.line }}>
            {row}
          </View>
        ))}
      </View>
    </Animated.View>
  );
}

/**
 * Each place adds 40 ms: a group of order 3 waits 120, fades for 240 and is fully there at 360.
 */
function useFadeIn(order: number) {
  const still = useReduceMotion();
  // Starts at 1 under reduced motion, so the first frame already shows the group.
  const [opacity] = useState(() => new Animated.Value(still ? 1 : 0));

  useEffect(() => {
    // Also covers motion being reduced halfway: the cleanup stops the fade, and this shows the
    // group at once.
    if (still) {
      opacity.setValue(1);
      return;
    }
    const fade = Animated.sequence([Animated.delay(order * 40), glide(opacity, 1, 240)]);
    fade.start();
    return () => fade.stop();
  }, [order, still, opacity]);

  return opacity;
}
