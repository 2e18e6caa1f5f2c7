import { type ReactNode, type Ref, type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import Reanimated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { touchThrough } from '@/kit/theme/touch-through';
import { KeyboardArea } from '@/platform/keyboard-area';
import { TapShield } from '@/ui/controls/tap-shield';
import { Icon } from '@/ui/icons/icon';
import { useGlide } from '@/ui/motion/glide';
import { Portal } from '@/ui/portal/portal';
import { Text } from '@/ui/text/text';
import { native } from '@/ui/theme/native';
import { useTheme } from '@/ui/theme/use-theme';
import { Backdrop } from './backdrop';
import { type Anchor, bottomSheetGeometry, popoverGeometry, type SheetGeometry } from './sheet-geometry';
import { useEntrance } from './use-entrance';
import { useHeldHeight } from './use-held-height';
import { useKeyboardHold } from './use-keyboard-hold';

interface SheetProps {
  title: string;
  children: ReactNode;
  /** The sheet has closed: its owner removes it now. */
  onClose: () => void;
  closeDisabled?: boolean;
  /** Makes it a popover under this rectangle. */
  anchor?: Anchor;
  footer?: ReactNode;
  /** Receives what closes the sheet without asking `holdClose`. */
  closeRef?: RefObject<(() => void) | null>;
  /** Asked when the captain closes it; true keeps it open. */
  holdClose?: () => boolean;
  testID?: string;
  /** It grows no shorter than it was when this was turned on. */
  holdHeight?: boolean;
  /** Nothing in it glides to its place. */
  steady?: boolean;
  scrollRef?: Ref<ScrollView>;
}

/** A bottom sheet rises from below; a popover grows out of its anchor. */
function entranceStyle(
  entrance: Animated.Value,
  { width, top, left, maxHeight }: SheetGeometry,
  anchor?: Anchor,
) {
  const from = (value: number, to = 0) =>
    entrance.interpolate({ inputRange: [0, 1], outputRange: [value, to] });
  if (!anchor) return { opacity: entrance, transform: [{ translateY: from(80) }] };
  return {
    opacity: entrance,
    transform: [
      { translateX: from(anchor.x + anchor.width / 2 - (left + width / 2)) },
      { translateY: from(anchor.y + anchor.height / 2 - top - maxHeight / 2) },
      { scale: from(0.12, 1) },
    ],
  };
}

/** The application's modal surface: a bottom sheet, or a popover under a control. */
export function Sheet(props: SheetProps) {
  return (
    <Portal>
      <SheetSurface {...props} />
    </Portal>
  );
}

function SheetSurface({
  title,
  children,
  onClose,
  closeDisabled = false,
  anchor,
  footer,
  closeRef,
  holdClose,
  testID = 'sheet-panel',
  holdHeight = false,
  steady = false,
  scrollRef,
}: SheetProps) {
  const { colors, s } = useTheme();
  const glide = useGlide();
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const isKeyboardMoving = useKeyboardHold();
  const [available, setAvailable] = useState(window.height);
  const { entrance, isLeaving, leave } = useEntrance();
  const held = useHeldHeight(holdHeight && !anchor);
  // What `onClose` means when the closing begins: by its end another sheet may have taken this one's place.
  const close = useEffectEvent(() => {
    if (!closeDisabled) leave(onClose);
  });
  const closeByCaptain = () => {
    if (!holdClose?.() && !closeDisabled) leave(onClose);
  };
  useEffect(() => {
    if (!closeRef) return;
    closeRef.current = () => close();
    return () => {
      closeRef.current = null;
    };
  }, [closeRef]);

  const room = { window, insets, available };
  const geometry = anchor ? popoverGeometry(room, anchor) : bottomSheetGeometry(room);
  const { width, top, left, maxHeight } = geometry;
  // A browser would squeeze the texts instead of making room for them.
  const layout = native && !isKeyboardMoving && !steady ? glide : undefined;
  const minHeight = held.height && !isKeyboardMoving ? Math.min(held.height, maxHeight) : undefined;
  const place = anchor
    ? { top, left, height: maxHeight }
    : { bottom: insets.bottom + 12, left, maxHeight, minHeight };

  return (
    <View
      style={StyleSheet.absoluteFill}
      role="dialog"
      aria-modal
      aria-label={title}
      onAccessibilityEscape={closeByCaptain}
    >
      <Backdrop opacity={entrance} disabled={closeDisabled} onPress={closeByCaptain} />
      <KeyboardArea style={[{ flex: 1 }, touchThrough]}>
        <View
          style={[{ flex: 1 }, touchThrough]}
          onLayout={({ nativeEvent }) => setAvailable(nativeEvent.layout.height)}
        >
          <Animated.View
            style={[{ position: 'absolute', width }, place, entranceStyle(entrance, geometry, anchor)]}
            onLayout={({ nativeEvent }) => held.onLayout(nativeEvent.layout.height)}
          >
            <Reanimated.View
              layout={anchor ? undefined : layout}
              testID={testID}
              style={[s.sheet, { flexShrink: 1, flexGrow: 1 }]}
            >
              <View style={s.sheetHeading}>
                <Text role="heading" style={{ flex: 1, fontSize: 18, fontWeight: '700' }}>
                  {title}
                </Text>
                <Pressable
                  role="button"
                  aria-label="إغلاق"
                  aria-disabled={closeDisabled}
                  disabled={closeDisabled}
                  onPress={closeByCaptain}
                  style={s.iconButton}
                >
                  <Icon name="x" size={20} color={colors.text} />
                </Pressable>
              </View>
              <Reanimated.View
                layout={layout}
                style={{ flexShrink: 1, flexGrow: anchor || minHeight ? 1 : 0 }}
              >
                <ScrollView
                  ref={scrollRef}
                  keyboardShouldPersistTaps="handled"
                  // A browser can't tell a finger's scrolling from that which brings a field into sight.
                  keyboardDismissMode={native ? 'on-drag' : 'none'}
                  contentContainerStyle={{ padding: 16, paddingBottom: 30, gap: 12 }}
                >
                  {children}
                </ScrollView>
              </Reanimated.View>
              {footer && (
                <Reanimated.View layout={layout} style={s.sheetFooter}>
                  {footer}
                </Reanimated.View>
              )}
            </Reanimated.View>
          </Animated.View>
        </View>
      </KeyboardArea>
      <TapShield />
      {/* Nothing may begin in a sheet on its way out: what comes of it would have no place to show. */}
      {isLeaving && <View collapsable={false} style={StyleSheet.absoluteFill} />}
    </View>
  );
}
