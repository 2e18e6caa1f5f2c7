/*
 * Shows a titled menu at the bottom of the screen over a dimmed background. One animated value,
 * running from 0 to 1, fades both in and lifts and enlarges the panel. The backdrop, the cancel
 * button and the back action call onClose directly, while a chosen row closes first and acts a
 * moment later. The component holds no open state: it is open while mounted, and the owner must
 * unmount it on onClose.
 */
import { useEffect } from 'react';
import { Animated, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { shadow } from '@/kit/theme/shadow';
import { useBack } from '@/platform/back';
import { TapShield } from '@/ui/controls/tap-shield';
import { Text } from '@/ui/text/text';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import type { MenuAction } from './menu-action';
import { MenuRows } from './menu-rows';

/** The menu leaves the screen before its action changes what lies below. */
const ACTION_DELAY = 60;

interface Props {
  title: string;
  actions: readonly MenuAction[];
  onClose: () => void;
}

export function ContextMenu({ title, actions, onClose }: Props) {
  const { colors } = useTheme();
  const motion = useMotion();
  const { height } = useWindowDimensions();
  // Starts at its final value when motion is off, so the first frame already shows the whole menu.
  const appear = useAnimatedValue(motion ? 0 : 1);
  // At a height of 800 the menu sits 64 from the bottom and may be 688 tall, which leaves 48 free
  // above it. Below a height of 300 the margin stays at 24.
  const bottom = Math.max(24, 0.08 * height);
  useBack('menu', onClose);

  useEffect(() => {
    // If motion is turned off halfway, setValue stops the running animation and jumps to the end.
    if (motion) glide(appear, 1, 200).start();
    else appear.setValue(1);
  }, [appear, motion]);

  const choose = (action: MenuAction) => {
    onClose();
    // The timer is deliberately not cleared on unmounting: closing removes this component, and the
    // action must still run afterwards.
    setTimeout(action.onPress, ACTION_DELAY);
  };

  // The order matters, since later siblings lie on top: backdrop, panel, then TapShield over both.
  // Keying the rows by window height builds them anew when the window is resized or the phone is
  // turned, so nothing they hold from the old height remains.
  return (
    <>
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: appear }]}>
        <Pressable
          role="button"
          aria-label="إغلاق القائمة"
          onPress={onClose}
          style={{ flex: 1, backgroundColor: 'rgba(8,20,14,0.42)' }}
        />
      </Animated.View>
      <Animated.View
        role="menu"
        aria-modal
        aria-label={title}
        testID="context-menu"
        style={[
          {
            position: 'absolute',
            left: 16,
            right: 16,
            bottom,
            maxHeight: height - bottom - 48,
            padding: 12,
            borderRadius: 24,
            borderWidth: colors.dark ? 1 : 0,
            borderColor: colors.border,
            backgroundColor: colors.card,
            opacity: appear,
            transform: [{ translateY: between(appear, 24, 0) }, { scale: between(appear, 0.96, 1) }],
          },
          shadow({ color: '#08140e', opacity: 0.24, blur: 28, drop: 10, elevation: 16 }),
        ]}
      >
        <Text
          role="heading"
          numberOfLines={2}
          style={{ fontSize: 16, fontWeight: '700', paddingHorizontal: 8, paddingTop: 4, paddingBottom: 8 }}
        >
          {title}
        </Text>
        <MenuRows key={height} actions={actions} onChoose={choose} />
        <View style={{ height: 1, marginBottom: 8, backgroundColor: colors.border }} />
        <Pressable
          role="button"
          aria-label="إلغاء"
          onPress={onClose}
          style={({ pressed }) => ({
            minHeight: 48,
            alignItems: 'center',
            justifyContent: 'center',
            borderRadius: 16,
            backgroundColor: pressed ? colors.soft : 'transparent',
          })}
        >
          <Text style={{ fontSize: 16, fontWeight: '700', color: colors.muted, textAlign: 'center' }}>
            إلغاء
          </Text>
        </Pressable>
      </Animated.View>
      <TapShield />
    </>
  );
}
