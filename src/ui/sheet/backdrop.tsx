/*
 * Fills its parent with a dark, pressable tint that fades with `opacity`, over a blur when the
 * context has a `blurTarget`. The pressable comes after the blur and so lies above it, where it
 * receives the taps.
 */
import { BlurView } from 'expo-blur';
import { useContext } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { UiContext } from '@/ui/theme/ui-context';

interface BackdropProps {
  opacity: Animated.Value;
  /**
   * Stops presses alone; the tint and the blur stay as they are.
   */
  disabled: boolean;
  onPress: () => void;
}

/** Dims what lies behind a sheet, and blurs it where the place offers something to blur. */
export function Backdrop({ opacity, disabled, onPress }: BackdropProps) {
  // Without a target no `BlurView` is mounted, and the tint does the dimming by itself.
  const { blurTarget } = useContext(UiContext);
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { opacity }]}>
      {blurTarget && (
        <BlurView
          intensity={24}
          tint="dark"
          blurTarget={blurTarget}
          blurMethod="dimezisBlurViewSdk31Plus"
          style={StyleSheet.absoluteFill}
        />
      )}
      <Pressable
        role="button"
        aria-label="إغلاق النافذة"
        disabled={disabled}
        onPress={onPress}
        style={[StyleSheet.absoluteFill, { backgroundColor: 'rgba(15,23,42,.22)' }]}
      />
    </Animated.View>
  );
}
