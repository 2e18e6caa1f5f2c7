/*
 * Draws the pin beside an address, as a button that opens the saved place or as a plain grey mark
 * when there is none. The button part is a component of its own, so its hooks run just when there
 * is something to press.
 */
import { useState } from 'react';
import { Animated, Pressable, View, type ViewStyle } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { native } from '@/kit/motion/timing';
import { openPlace } from '@/orders/card/outside';
import { Icon } from '@/ui/icons/icon';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import type { MapDestination } from './destination';

interface Props {
  /** The place that was saved with the order. */
  place: MapDestination | null;
  onError: (text: string) => void;
}

/**
 * Shared by the mark and the button, so the address beside them keeps its position either way.
 * With the button's `hitSlop` of 9 on each side, the 26 points become a touch area of 44.
 */
const disc = {
  width: 26,
  height: 26,
  borderRadius: 13,
  alignItems: 'center',
  justifyContent: 'center',
} as const satisfies ViewStyle;

/** Opens the saved place; without one it only marks the address. */
export function MapPin({ place, onError }: Props) {
  const { colors } = useTheme();
  if (!place) {
    return (
      <View style={[disc, { alignItems: 'flex-end' }]}>
        <Icon name="pin" size={18} color={colors.muted} />
      </View>
    );
  }
  return <PlaceButton onPress={() => openPlace(place, onError)} />;
}

function PlaceButton({ onPress }: { onPress: () => Promise<void> }) {
  const { colors } = useTheme();
  const motion = useMotion();
  // The initializer runs once, so the same animated value lives through redraws and a running
  // bounce is not reset.
  const [scale] = useState(() => new Animated.Value(1));

  function press() {
    if (motion) {
      const release = Animated.spring(scale, {
        toValue: 1,
        speed: 24,
        bounciness: 14,
        useNativeDriver: native,
      });
      // Started without waiting for it, so the place opens at once while the pin shrinks to 0.82
      // and springs back.
      Animated.sequence([glide(scale, 0.82, 80), release]).start();
    }
    return onPress();
  }

  return (
    <Pressable
      role="button"
      aria-label="فتح الموقع المحفوظ في الخرائط"
      hitSlop={9}
      onPress={press}
      style={[disc, { backgroundColor: colors.infoFill }]}
    >
      <Animated.View style={{ transform: [{ scale }] }}>
        <Icon name="pin" size={16} color={colors.info} />
      </Animated.View>
    </Pressable>
  );
}
