/*
 * Shows the bell with its unread count and opens the notices sheet beside it. The bell swings by a
 * value from useBellSwing, which is given the count, whether the sheet is open and the motion
 * setting.
 */
import { Pressable, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { CountPill } from '@/shell/frame/count-pill';
import { useBellSwing } from '@/shell/host/motion/use-bell-swing';
import type { FrameHost } from '@/shell/host/use-host';
import { Icon } from '@/ui/icons/icon';
import { useTheme } from '@/ui/theme/use-theme';

/** Degrees to each side. */
const SWING = 24;

/** Opens the notices under the bell, in the coordinates of the root view. */
async function openNotices({ set, measure, refs, openSheet }: FrameHost) {
  set({ toast: null });
  // Both are measured at the moment of the press, so the anchor fits the present layout. A bell at
  // x 300 in a root at x 10 gives 290. Without a measured bell the sheet opens with no anchor.
  const [root, bell] = await Promise.all([measure(refs.root), measure(refs.bell)]);
  const anchor = bell && { ...bell, x: bell.x - (root?.x ?? 0), y: bell.y - (root?.y ?? 0) };
  openSheet({ kind: 'notifications', ...(anchor && { anchor }) });
}

export function BellButton({ host }: { host: FrameHost }) {
  const { s } = useTheme();
  const { unread, sheet, motion } = host;
  const { bell } = host.refs;
  const isOpen = sheet?.kind === 'notifications';
  const angle = useBellSwing(unread, isOpen, motion);
  const swing = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.get() * SWING}deg` }] }));
  // Keeps this plain wrapper as a native view; flattened away, it could not be measured through
  // the ref.
  return (
    <View ref={bell} collapsable={false}>
      <Pressable
        testID="notifications-button"
        role="button"
        aria-label="الإشعارات"
        aria-expanded={isOpen}
        accessibilityHint={unread > 0 ? `${unread} غير مقروء` : undefined}
        onPress={() => void openNotices(host)}
        style={s.iconButton}
      >
        <Animated.View testID="bell-indicator" style={swing}>
          <Icon name="bell" />
        </Animated.View>
        <CountPill count={unread} style={{ top: -4, left: -4 }} />
      </Pressable>
    </View>
  );
}
