/*
 * Draws a captain's initials in a rounded square whose measures follow `size`, with a small tick
 * at the corner for the chosen one. Colours switch at once with `selected`, while the tick fades
 * and grows through one animated value. The tick is hidden from screen readers, because the row
 * carries the checked state.
 */
import { useEffect } from 'react';
import { Animated, View } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useTheme } from '@/ui/theme/use-theme';
import { landing, peerMotion, useForegroundMotion } from './peer-motion';

interface PeerRecipientMarkProps {
  name: string;
  selected?: boolean;
  size?: number;
}

/**
 * First characters of the first two words: " ab  cd ef" gives "a c". Spreading a word splits it by
 * code point, so a surrogate pair isn't cut in half. A blank name yields no characters and falls
 * back to the dash.
 */
export const initialsOf = (name: string): string =>
  name
    .trim()
    .split(/\s+/)
    .slice(0, 2)
    .flatMap((word) => [...word].slice(0, 1))
    .join(' ') || '—';

/** A captain by the initials, with a tick where they are chosen; the row around it says the name. */
export function PeerRecipientMark({ name, selected = false, size = 48 }: PeerRecipientMarkProps) {
  const { colors } = useTheme();
  const { motion } = useForegroundMotion();
  // Starts at its end value, so a captain already chosen shows the tick at once.
  const tick = useAnimatedValue(selected ? 1 : 0);

  useEffect(() => {
    const end = selected ? 1 : 0;
    // `setValue` returns nothing, so this branch leaves no cleanup behind.
    if (!motion) return tick.setValue(end);
    // The value isn't reset first, so a choice changed halfway doesn't make the tick jump.
    const moving = glide(tick, end, peerMotion.recipient, landing);
    moving.start();
    return () => moving.stop();
  }, [selected, motion, tick]);

  return (
    <View
      style={{
        width: size,
        height: size,
        flexShrink: 0,
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 1,
        borderRadius: size * 0.34,
        borderColor: selected ? colors.primary : colors.border,
        backgroundColor: selected ? colors.soft : colors.bg,
      }}
    >
      <Text
        numberOfLines={1}
        maxFontSizeMultiplier={1.1}
        style={{ fontSize: size * 0.3, fontWeight: '700', textAlign: 'center', color: colors.primary }}
      >
        {initialsOf(name)}
      </Text>
      <Animated.View
        aria-hidden
        importantForAccessibility="no-hide-descendants"
        style={{
          position: 'absolute',
          left: -5,
          bottom: -5,
          width: 20,
          height: 20,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: 10,
          backgroundColor: colors.primary,
          opacity: tick,
          transform: [{ scale: tick }],
        }}
      >
        <Icon name="check" size={13} color={colors.card} />
      </Animated.View>
    </View>
  );
}
