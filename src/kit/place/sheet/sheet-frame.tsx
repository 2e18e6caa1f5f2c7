/*
 * Draws a sheet that rises from the bottom over a dimmed window, with a header to pull it by and
 * the caller's content below. Two values place it: `entry`, owned by the caller, brings it in and
 * dims the window, while the drag's offset is added on top. The dimmed area, the cross and a long
 * or fast pull all ask to close through `onClose`. The frame never hides itself: the caller has to
 * run `entry` back to 0 and then unmount it.
 */
import type { ReactNode, Ref } from 'react';
import { Animated, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Window } from '@/kit/content/window';
import { between } from '@/kit/motion/between';
import { Cross } from '@/kit/place/glyphs';
import { rtlRow, touch } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';
import { KeyboardArea } from '@/platform/keyboard-area';
import { useSheetDrag } from './use-sheet-drag';

/**
 * In a wider window the sheet stops growing and stands in the middle.
 */
const WIDEST = 580;

interface Props {
  title: string;
  /** From 0 closed to 1 open. */
  entry: Animated.Value;
  /** The sheet fades instead of moving. */
  still: boolean;
  /**
   * Kept apart from `onClose`, so that going back may first lead a step back within the sheet.
   */
  onBack: () => void;
  onClose: () => void;
  /** The view to which all places in the sheet are relative. */
  panel: Ref<View>;
  /**
   * Stands below the header, outside the part that takes the drag, so lists in it can scroll.
   */
  children: ReactNode;
}

/** A sheet over the whole window that can be pulled down by its top. */
export function SheetFrame({ title, entry, still, onBack, onClose, panel, children }: Props) {
  const { ink, line, radius, scrim, surface, surfaceAlt } = useUITheme();
  // The way the sheet slides. In a window 800 high it is at most 736 tall and starts 800 lower, so
  // it is wholly out of sight at 0.
  const { height } = useWindowDimensions();
  // A pull of more than 110 closes and leaves the offset as it is, so the exit goes on from where
  // the finger let go; a short, slow one springs back. Upward the sheet follows by a fifth: 500 of
  // the finger lift it by 100, well within the strip of 400 that hangs below it.
  const { offset, panHandlers } = useSheetDrag(onClose);
  // Not every theme has an `xl` radius.
  const corner = radius.xl ?? radius.lg;
  return (
    <Window onBack={onBack}>
      <KeyboardArea style={{ flex: 1, alignItems: 'center', justifyContent: 'flex-end' }}>
        <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: scrim, opacity: entry }]}>
          <Pressable role="button" aria-label="إغلاق النافذة" onPress={onClose} style={{ flex: 1 }} />
        </Animated.View>
        <Animated.View
          aria-modal
          style={{
            width: '100%',
            maxWidth: WIDEST,
            height: '92%',
            opacity: still ? entry : 1,
            transform: [{ translateY: still ? offset : Animated.add(offset, between(entry, height, 0)) }],
          }}
        >
          {/* Closes the gap that an upward pull would leave. */}
          <View
            style={{
              position: 'absolute',
              top: '100%',
              left: 0,
              right: 0,
              height: 400,
              backgroundColor: surface,
            }}
          />
          <View
            ref={panel}
            collapsable={false}
            style={{
              flex: 1,
              borderTopLeftRadius: corner,
              borderTopRightRadius: corner,
              backgroundColor: surface,
              overflow: 'hidden',
            }}
          >
            <View {...panHandlers} style={{ paddingTop: 10, paddingHorizontal: 16, paddingBottom: 8 }}>
              <View
                aria-hidden
                style={{ alignSelf: 'center', width: 40, height: 5, borderRadius: 3, backgroundColor: line }}
              />
              <View style={[rtlRow, { justifyContent: 'space-between', gap: 12 }]}>
                <T bold role="heading" size={22} style={{ flexShrink: 1 }}>
                  {title}
                </T>
                <Pressable
                  role="button"
                  aria-label="إغلاق"
                  onPress={onClose}
                  style={({ pressed }) => [
                    styles.close,
                    { backgroundColor: pressed ? surfaceAlt : 'transparent' },
                  ]}
                >
                  <Cross color={ink} />
                </Pressable>
              </View>
            </View>
            {children}
          </View>
        </Animated.View>
      </KeyboardArea>
    </Window>
  );
}

/**
 * Half of its side as radius makes the button a circle.
 */
const styles = StyleSheet.create({
  close: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: touch / 2,
  },
});
