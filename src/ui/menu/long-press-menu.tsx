import { useRecyclingState } from '@shopify/flash-list';
import { type ReactNode, useContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { announce } from '@/platform/announcements';
import { haptic } from '@/platform/haptics';
import { Portal } from '@/ui/portal/portal';
import { UiContext } from '@/ui/theme/ui-context';
import { ContextMenu } from './context-menu';
import { HoldView } from './hold-view';
import type { MenuAction } from './menu-action';
import { usePressScale } from './use-press-scale';

interface Props {
  title: string;
  actions: readonly MenuAction[];
  /** Draws the content; `show` opens the menu without a hold. */
  children: (show: () => void) => ReactNode;
  /** The look of what holds the content. */
  style?: StyleProp<ViewStyle>;
  /** Names the content: the menu of one row is never shown for another. */
  testID?: string;
}

/** Content with a menu of actions that opens when a finger rests on it. */
export function LongPressMenu({ title, actions, children, style, testID }: Props) {
  const { prefs } = useContext(UiContext);
  const [isOpen, setOpen] = useRecyclingState(false, [testID]);
  const scale = usePressScale();

  const show = () => {
    if (prefs.haptics) haptic('medium');
    scale.pop();
    setOpen(true);
    announce(`قائمة ${title}`);
  };

  return (
    <>
      <HoldView
        onStart={scale.shrink}
        onHeld={show}
        onEnd={scale.restore}
        testID={testID}
        accessibilityActions={[{ name: 'longpress', label: `إجراءات ${title}` }]}
        onAccessibilityAction={({ nativeEvent }) => nativeEvent.actionName === 'longpress' && show()}
        style={[style, scale.style]}
      >
        {children(show)}
      </HoldView>
      {isOpen && (
        <Portal>
          <ContextMenu title={title} actions={actions} onClose={() => setOpen(false)} />
        </Portal>
      )}
    </>
  );
}
