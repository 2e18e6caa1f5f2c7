import { useEffect } from 'react';
import { Animated, Pressable, useWindowDimensions, View } from 'react-native';
import type { IconName } from '@/domain/looks';
import { rtlRow } from '@/kit/text/layout';
import { RollingNumber } from '@/ui/controls/rolling-number';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTextScale } from '@/ui/theme/use-text-scale';
import { useTheme } from '@/ui/theme/use-theme';

interface SegmentProps {
  label: string;
  icon: IconName;
  count: number;
  /** Above 0 it lights the dot. */
  urgent?: number;
  on: boolean;
  onPress: () => void;
  testID: string;
}

function UrgentDot({ isShown }: { isShown: boolean }) {
  const { colors } = useTheme();
  const motion = useMotion();
  const shown = useAnimatedValue(isShown ? 1 : 0);
  useEffect(() => {
    const toValue = isShown ? 1 : 0;
    if (!motion) return shown.setValue(toValue);
    const pop = Animated.spring(shown, { toValue, speed: 20, bounciness: 14, useNativeDriver: native });
    pop.start();
    return () => pop.stop();
  }, [isShown, motion, shown]);
  return (
    <Animated.View
      style={{
        position: 'absolute',
        top: 7,
        left: 10,
        width: 9,
        height: 9,
        borderRadius: 5,
        borderWidth: 1.5,
        borderColor: colors.card,
        backgroundColor: colors.accent,
        opacity: shown,
        transform: [{ scale: shown }],
        pointerEvents: 'none',
      }}
    />
  );
}

/** The narrowest window, for letters of the ordinary size, where a segment's parts stand beside each other. */
const ROOMY = 380;

export function Segment({ label, icon, count, urgent = 0, on, onPress, testID }: SegmentProps) {
  const { colors } = useTheme();
  const isStacked = useWindowDimensions().width / useTextScale() < ROOMY;
  const ink = on ? colors.primary : colors.muted;
  const warning = urgent > 0 ? `، ${urgent} تحتاج متابعة` : '';
  const symbol = <Icon name={icon} size={18} color={ink} />;
  const name = (
    <Text
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={0.8}
      selectable={false}
      style={{ fontSize: 14, fontWeight: '700', color: on ? colors.text : colors.muted }}
    >
      {label}
    </Text>
  );
  const number = (
    <View
      style={{
        minWidth: 24,
        paddingHorizontal: 5,
        borderRadius: 12,
        backgroundColor: on ? colors.soft : 'transparent',
      }}
    >
      <RollingNumber
        value={count}
        format={String}
        style={{ fontSize: 13, fontWeight: '700', textAlign: 'center', color: ink }}
      />
    </View>
  );
  return (
    <Pressable
      testID={testID}
      role="tab"
      aria-selected={on}
      aria-label={`${label}: ${count} طلب${warning}`}
      onPress={onPress}
      style={{
        flex: 1,
        minHeight: 48,
        alignItems: 'center',
        justifyContent: 'center',
        paddingHorizontal: 4,
        paddingVertical: 5,
      }}
    >
      {isStacked && name}
      <View style={{ ...rtlRow, gap: 5 }}>
        {symbol}
        {!isStacked && name}
        {number}
      </View>
      <UrgentDot isShown={urgent > 0} />
    </Pressable>
  );
}
