/*
 * Draws the frame shown while a fingerprint is awaited and moves a line up and down across it.
 * ScanFrame decides whether the line is there, and useScan owns the value that shifts it. With
 * motion turned off the line is still drawn, but no sweep is started.
 */
import { useEffect } from 'react';
import { Animated, Easing, View, type ViewStyle } from 'react-native';
import { Icon } from '@/ui/icons/icon';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * How far the line goes to each side of the middle. In the frame of 120 it travels from about 16
 * to about 104.
 */
const REACH = 44;

const corners: Record<string, ViewStyle> = {
  topLeft: { top: 0, left: 0, borderTopWidth: 3, borderLeftWidth: 3, borderTopLeftRadius: 14 },
  topRight: { top: 0, right: 0, borderTopWidth: 3, borderRightWidth: 3, borderTopRightRadius: 14 },
  bottomLeft: { bottom: 0, left: 0, borderBottomWidth: 3, borderLeftWidth: 3, borderBottomLeftRadius: 14 },
  bottomRight: {
    bottom: 0,
    right: 0,
    borderBottomWidth: 3,
    borderRightWidth: 3,
    borderBottomRightRadius: 14,
  },
};

/**
 * Starts at the upper end and runs down and up, 900 ms each way, until scanning ends or the
 * component goes away.
 */
function useScan(isScanning: boolean) {
  const position = useAnimatedValue(-REACH);
  useEffect(() => {
    if (!isScanning) return;
    // An animation without end must not count as an interaction, or work waiting for interactions
    // to finish would be held up.
    const sweep = (toValue: number) =>
      Animated.timing(position, {
        toValue,
        duration: 900,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: native,
        isInteraction: false,
      });
    // A stopped loop leaves the value wherever it was, so each new scan is put back to the upper
    // end first.
    position.setValue(-REACH);
    const loop = Animated.loop(Animated.sequence([sweep(REACH), sweep(-REACH)]));
    loop.start();
    return () => loop.stop();
  }, [isScanning, position]);
  return position;
}

/** A lock between four corner marks, with a line that sweeps over it while a finger is awaited. */
export function ScanFrame({ isScanning }: { isScanning: boolean }) {
  const { accent } = useTheme().colors;
  // useMotion has to stand first: behind isScanning it would be skipped while that is false, and
  // hooks must run in the same order on each render.
  const position = useScan(useMotion() && isScanning);
  return (
    <View style={{ width: 120, height: 120, alignItems: 'center', justifyContent: 'center' }}>
      {Object.entries(corners).map(([place, corner]) => (
        <View
          key={place}
          style={[{ position: 'absolute', width: 28, height: 28, borderColor: accent }, corner]}
        />
      ))}
      <Icon name="lock" size={44} color="#fff" />
      {isScanning && (
        <Animated.View
          style={{
            position: 'absolute',
            left: 12,
            right: 12,
            height: 2,
            backgroundColor: accent,
            opacity: 0.85,
            transform: [{ translateY: position }],
          }}
        />
      )}
    </View>
  );
}
