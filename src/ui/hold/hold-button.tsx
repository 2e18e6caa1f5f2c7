/*
 * Draws a button that must be held, with a pale fill that grows from its right edge while the
 * finger rests. Pressing in begins a hold, lifting or sliding off ends it, and useHold decides
 * whether onConfirm runs. A screen reader's activate action calls commit directly, without a hold.
 * The hook owns the progress value and moves it; the button only scales its fill by it.
 */
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import type { IconName } from '@/domain/looks';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { slideOff } from './slide-off';
import { useHold } from './use-hold';

interface HoldButtonProps {
  /**
   * One number sets the wording, the time until a lift counts and the speed of the fill.
   */
  seconds: number;
  haptics: boolean;
  action: string;
  caption: string;
  icon: IconName;
  /**
   * Blocks the button as disabled does, but keeps the action colour and puts the wait message in
   * the second line.
   */
  pending: boolean;
  disabled: boolean;
  onConfirm: () => void;
  testID?: string;
}

/**
 * Arabic has a dual, so two seconds get a word of their own without a digit; the plural in `more`
 * suits 3 to 10.
 */
const times = {
  two: { hint: 'اضغط مطوّلًا لثانيتين ثم ارفع إصبعك', line: 'ثانيتان ثم ارفع إصبعك' },
  more: (seconds: number) => ({
    hint: `اضغط مطوّلًا ${seconds} ثوانٍ ثم ارفع إصبعك`,
    line: `${seconds} ثوانٍ ثم ارفع إصبعك`,
  }),
};

/** A finger that trembles while it rests must not begin to scroll. The toolkit's types lack the second one. */
const keepsTouch = { cancelable: false, blockNativeResponder: true };

/** A button that fills while a finger rests on it and confirms when the finger is lifted. */
export function HoldButton({
  seconds,
  haptics,
  action,
  caption,
  icon,
  pending,
  disabled,
  onConfirm,
  testID,
}: HoldButtonProps) {
  const { colors, s } = useTheme();
  const isBlocked = pending || disabled;
  // Besides isBlocked the hook needs pending by itself: its fall from true to false is what
  // empties the fill after the work.
  const { progress, begin, end, commit } = useHold({ seconds, haptics, pending, isBlocked, onConfirm });
  const { hint, line } = seconds === 2 ? times.two : times.more(seconds);

  // With pending true the button is blocked and yet not off, so it doesn't look disabled while its
  // own work runs.
  const isOff = isBlocked && !pending;
  const isDim = isOff && colors.dark;
  const ink = isDim ? colors.muted : '#fff';
  // When off, the light theme shows white ink on the muted colour; the dark one shows muted ink on
  // the soft colour, with a border of 1.
  const offFace = colors.dark ? colors.soft : colors.muted;

  return (
    <Pressable
      role="button"
      aria-label={`${action} بالضغط المطوّل`}
      accessibilityHint={hint}
      aria-disabled={isBlocked}
      aria-busy={pending}
      accessibilityActions={[{ name: 'activate', label: action }]}
      onAccessibilityAction={({ nativeEvent }) => nativeEvent.actionName === 'activate' && commit()}
      disabled={isBlocked}
      {...keepsTouch}
      // A finger that leaves the button has let it go.
      pressRetentionOffset={0}
      onPressIn={begin}
      onPressOut={end}
      {...slideOff(end)}
      testID={testID}
      style={[
        s.button,
        {
          minHeight: 58,
          overflow: 'hidden',
          backgroundColor: isOff ? offFace : colors.action,
          borderWidth: isDim ? 1 : 0,
          borderColor: colors.border,
        },
      ]}
    >
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          {
            backgroundColor: 'rgba(255,255,255,0.23)',
            transformOrigin: 'right',
            transform: [{ scaleX: progress }],
            pointerEvents: 'none',
          },
        ]}
      />
      <Icon name={icon} size={20} color={ink} />
      <View style={{ flexShrink: 1, alignItems: 'center', paddingVertical: 4 }}>
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.7}
          style={{ fontSize: 16, lineHeight: 24, fontWeight: '700', textAlign: 'center', color: ink }}
        >
          {caption}
        </Text>
        <Text style={{ fontSize: 12, lineHeight: 18, textAlign: 'center', color: ink }}>
          {pending ? 'انتظر ردّ الخادم' : line}
        </Text>
      </View>
    </Pressable>
  );
}
