/*
 * Draws one row of the arrange panel, placed absolutely so that the animated style from
 * `useRowDrag` decides where it stands. Arrows, handle drags and screen reader actions all end in
 * the same `move`, which reports two indexes to the panel and then plays a haptic tick. The row
 * keeps no order of its own: a new order shows once the owner passes the items back and the row
 * gets another `index`. The mode 'arrows' draws two buttons, and another value draws a handle
 * inside the gesture detector.
 */
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { toHindi } from '@/domain/lenses/plan-badge';
import { useCardLook } from '@/orders/card/card-look';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useHaptic } from '@/ui/theme/use-haptic';
import { useTheme } from '@/ui/theme/use-theme';
import { type ArrangeItem, ROW } from './arrange-item';
import type { DragState } from './use-drag-state';
import { useRowDrag } from './use-row-drag';

interface ArrangeRowProps {
  item: ArrangeItem;
  index: number;
  count: number;
  mode: string;
  /**
   * Each row of the panel gets the same shared values, so one row can make room while another is
   * dragged.
   */
  drag: DragState;
  /**
   * Both are positions in the present list, and `to` is the slot once the item has been taken out:
   * moving 0 to 2 turns a, b, c into b, c, a.
   */
  onMove: (from: number, to: number) => void;
}

/**
 * Arrows and handle share it, so both modes offer a touch area of the same size.
 */
const control = { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' } as const;

interface ArrowProps {
  label: string;
  isUp?: boolean;
  disabled: boolean;
  onPress: () => void;
}

const Arrow = ({ label, isUp = false, disabled, onPress }: ArrowProps) => (
  <Pressable
    role="button"
    aria-label={label}
    aria-disabled={disabled}
    disabled={disabled}
    onPress={onPress}
    style={[control, { opacity: disabled ? 0.35 : 1, transform: [{ rotate: isUp ? '180deg' : '0deg' }] }]}
  >
    <Icon name="chev" size={20} />
  </Pressable>
);

/** Three bars to take hold of. A screen reader moves the row by actions instead. */
function Handle({ item, index, count, onMove }: Omit<ArrangeRowProps, 'mode' | 'drag'>) {
  const { muted } = useTheme().colors;
  // An action that would leave the list is dropped: at index 0 of 3 the targets are -1 and 1, so
  // only moveDown stays. A row on its own offers none.
  const actions = [
    { name: 'moveUp', label: 'نقل للأعلى', to: index - 1 },
    { name: 'moveDown', label: 'نقل للأسفل', to: index + 1 },
  ].filter(({ to }) => to >= 0 && to < count);
  return (
    <View
      accessible
      aria-label={`اسحب لترتيب ${item.title}`}
      accessibilityActions={actions.map(({ name, label }) => ({ name, label }))}
      onAccessibilityAction={({ nativeEvent }) => {
        // The search runs over the filtered actions, so a name that does not apply to this row
        // does nothing.
        const action = actions.find(({ name }) => name === nativeEvent.actionName);
        if (action) onMove(index, action.to);
      }}
      style={[control, { gap: 4, cursor: 'pointer' }]}
    >
      {['top', 'middle', 'bottom'].map((bar) => (
        <View key={bar} style={{ width: 18, height: 2.5, borderRadius: 2, backgroundColor: muted }} />
      ))}
    </View>
  );
}

interface FaceProps extends Pick<ArrangeRowProps, 'item' | 'index' | 'mode'> {
  children: ReactNode;
}

function Face({ item, index, mode, children }: FaceProps) {
  const { colors, s } = useTheme();
  // Only the badge depends on it. At a room of 340 with arrows, a row with a subtitle gives up its
  // badge, while a row without one keeps it.
  const { room } = useCardLook();
  // On a narrow phone the arrows leave no room for it: the order's number would be cut.
  const hasBadge = item.badge && !(item.subtitle && mode === 'arrows' && room < 350);
  return (
    <>
      <Text style={{ width: 24, textAlign: 'center', color: colors.muted, fontVariant: ['tabular-nums'] }}>
        {toHindi(index + 1)}
      </Text>
      <View style={{ flex: 1 }}>
        <Text numberOfLines={1} style={{ fontSize: 15, fontWeight: '700' }}>
          {item.title}
        </Text>
        {item.subtitle ? (
          <Text numberOfLines={1} style={s.muted}>
            {item.subtitle}
          </Text>
        ) : null}
      </View>
      {hasBadge ? (
        <Text
          numberOfLines={2}
          style={{ maxWidth: 110, fontSize: 13, fontWeight: '700', color: colors.primary }}
        >
          {item.badge}
        </Text>
      ) : null}
      {children}
    </>
  );
}

/** A row of the panel, moved by arrows or by its handle. */
export function ArrangeRow({ item, index, count, mode, drag, onMove }: ArrangeRowProps) {
  const { s } = useTheme();
  const tick = useHaptic();
  // It also serves as the drop callback of `useRowDrag`, so a finished drag ticks just like an
  // arrow does.
  const move = (from: number, to: number) => {
    onMove(from, to);
    tick();
  };
  // Needed with arrows too: hooks must run on every render, and `style` is what puts the row at
  // its slot.
  const { gesture, style } = useRowDrag(index, count, drag, move);
  return (
    <Animated.View
      testID={`arrange-${item.id}`}
      style={[
        s.card,
        s.row,
        {
          position: 'absolute',
          left: 0,
          right: 0,
          height: ROW,
          paddingVertical: 0,
          paddingHorizontal: 12,
          shadowColor: '#000',
          shadowRadius: 10,
          shadowOffset: { width: 0, height: 4 },
        },
        style,
      ]}
    >
      <Face item={item} index={index} mode={mode}>
        {mode === 'arrows' ? (
          <View style={{ flexDirection: 'row-reverse' }}>
            <Arrow
              isUp
              label={`أعلى: ${item.title}`}
              disabled={index === 0}
              onPress={() => move(index, index - 1)}
            />
            <Arrow
              label={`أسفل: ${item.title}`}
              disabled={index === count - 1}
              onPress={() => move(index, index + 1)}
            />
          </View>
        ) : (
          <GestureDetector gesture={gesture}>
            <Handle item={item} index={index} count={count} onMove={move} />
          </GestureDetector>
        )}
      </Face>
    </Animated.View>
  );
}
