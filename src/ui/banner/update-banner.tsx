/*
 * Draws a pressable row that names an update and glows while it may pulse. A single value running
 * between 0 and 1 drives the wash over the row and both the opacity and the size of the disc
 * behind the icon, so they swell together. At 0 the wash and the disc are invisible, which leaves
 * a plain row when the pulse is off.
 */
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { usePulse } from './use-pulse';

interface UpdateBannerProps {
  label: string;
  version: string;
  /** Whether it may pulse. */
  active: boolean;
  onPress: () => void;
}

export function UpdateBanner({ label, version, active, onPress }: UpdateBannerProps) {
  const { colors, s } = useTheme();
  // `useMotion` stands first on purpose: behind `active &&` the hook would be skipped in some
  // renders.
  const pulse = usePulse(useMotion() && active);
  // Maps the pulse onto a range of its own. Halfway, at 0.5, `upTo(0.18)` gives 0.09 and
  // `upTo(1.3, 0.9)` gives 1.1.
  const upTo = (highest: number, from = 0) =>
    pulse.interpolate({ inputRange: [0, 1], outputRange: [from, highest] });
  return (
    <Pressable
      testID="update-banner"
      role="button"
      aria-label={`${label} · ${version}`}
      accessibilityHint="يفتح تفاصيل تحديث التطبيق"
      onPress={onPress}
      style={[
        s.row,
        { minHeight: 44, paddingHorizontal: 16, overflow: 'hidden', backgroundColor: colors.soft },
      ]}
    >
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          { backgroundColor: colors.accent, opacity: upTo(0.18), pointerEvents: 'none' },
        ]}
      />
      <View style={{ width: 32, height: 32, alignItems: 'center', justifyContent: 'center' }}>
        <Animated.View
          style={{
            position: 'absolute',
            width: 27,
            height: 27,
            borderRadius: 14,
            backgroundColor: colors.accent,
            opacity: upTo(0.5),
            transform: [{ scale: upTo(1.3, 0.9) }],
            pointerEvents: 'none',
          }}
        />
        {/* A view of its own: a browser would draw the disc over a bare drawing. */}
        <View>
          <Icon name="refresh" size={18} />
        </View>
      </View>
      <Text style={{ flex: 1, fontSize: 14, fontWeight: '700' }}>{`${label} · ${version}`}</Text>
      <View style={{ transform: [{ rotate: '90deg' }] }}>
        <Icon name="chev" size={16} />
      </View>
    </Pressable>
  );
}
