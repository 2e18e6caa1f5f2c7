/*
 * Shows a message template as a row that opens and closes its editor beneath. The row draws its
 * title and preview from the saved settings, not from what is being typed. The editor is mounted
 * from the start and merely hidden while closed, so its text and its waiting change remain.
 * Opening fades and slides the editor in, while the arrow turns.
 */
import { type ReactNode, useLayoutEffect, useState } from 'react';
import { Animated, Easing, Pressable, View } from 'react-native';
import type { IconName } from '@/domain/looks';
import { between } from '@/kit/motion/between';
import { IconChip } from '@/kit/preferences/icon-chip';
import { Icon } from '@/ui/icons/icon';
import { useFollower } from '@/ui/motion/use-follower';
import { Text } from '@/ui/text/text';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { TemplateEditor, type TemplateEditorProps } from './template-editor';
import { ownText, previewOf, textOf } from './templates';

const landing = Easing.bezier(0.23, 1, 0.32, 1);
const turning = Easing.bezier(0.77, 0, 0.175, 1);

/**
 * Takes the editor's own props too, and passes them on untouched.
 */
interface TemplateRowProps extends TemplateEditorProps {
  title: string;
  icon: IconName;
}

/** A message in one line, which opens to its editor. What is typed there outlives a closed row. */
export function TemplateRow({ title, icon, ...editor }: TemplateRowProps) {
  const { s } = useTheme();
  // Each row has its own state, so several can be open together.
  const [isOpen, setOpen] = useState(false);
  const { kind, settings, captain } = editor;
  return (
    <View>
      <Pressable
        role="button"
        aria-expanded={isOpen}
        accessibilityHint={isOpen ? 'يطوي المحرر' : 'يفتح محرر الرسالة'}
        onPress={() => setOpen(!isOpen)}
        style={({ pressed }) => [
          s.row,
          { gap: 12, minHeight: 60, paddingHorizontal: 14, paddingVertical: 10, opacity: pressed ? 0.7 : 1 },
        ]}
      >
        <IconChip icon={<Icon name={icon} size={18} />} />
        <View style={{ flex: 1 }}>
          <Text style={{ fontSize: 15, fontWeight: '700' }}>
            {ownText(settings, kind) ? title : `${title} · الافتراضية`}
          </Text>
          {!isOpen && (
            <Text numberOfLines={1} style={s.muted}>
              {previewOf(textOf(settings, kind), captain)}
            </Text>
          )}
        </View>
        <Arrow isOpen={isOpen} />
      </Pressable>
      <Drawer isOpen={isOpen}>
        <TemplateEditor {...editor} />
      </Drawer>
    </View>
  );
}

/** Keeps its content while it is closed; opening, it comes down into its place. */
function Drawer({ isOpen, children }: { isOpen: boolean; children: ReactNode }) {
  const motion = useMotion();
  // Runs from 0, faded and 6 points too high, to 1, in place. It rests at 1, so the content is
  // fully visible whenever no animation runs.
  const shown = useAnimatedValue(1);
  // A layout effect sets the start value before the screen is painted; a later one could let the
  // open editor flash in full first.
  useLayoutEffect(() => {
    // Closing isn't animated, as the content is hidden at once. Without motion, the drawer simply
    // opens in its place.
    if (!isOpen || !motion) return shown.setValue(1);
    shown.setValue(0);
    const enter = Animated.timing(shown, {
      toValue: 1,
      duration: 220,
      easing: landing,
      useNativeDriver: native,
    });
    enter.start();
    // Closed or unmounted midway, the animation ends here, and the next run sets the value afresh.
    return () => enter.stop();
  }, [isOpen, motion, shown]);
  return (
    <Animated.View
      style={{
        display: isOpen ? 'flex' : 'none',
        paddingHorizontal: 14,
        paddingBottom: 14,
        opacity: shown,
        transform: [{ translateY: between(shown, -6, 0) }],
      }}
    >
      {children}
    </Animated.View>
  );
}

/** Points to what is behind the row, and up while it is open. */
function Arrow({ isOpen }: { isOpen: boolean }) {
  const { muted } = useTheme().colors;
  // Follows the state in both directions: 0 is the closed arrow at 90 degrees, 1 the open one at
  // 180.
  const turn = useFollower(isOpen ? 1 : 0, { duration: 200, easing: turning });
  return (
    <Animated.View style={{ transform: [{ rotate: turn ? between(turn, '90deg', '180deg') : '90deg' }] }}>
      <Icon name="chev" size={18} color={muted} />
    </Animated.View>
  );
}
