/*
 * Renders the dialog's controls: an optional problem message above the main and secondary buttons,
 * and a separate close button. Two flags with different tasks come from the caller. `off` disables
 * the buttons, while `busy` changes how they look and, on the main button, what it says. They are
 * kept apart because the controls can be disabled without any action running.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { rtlRow, touch } from '@/kit/text/layout';
import { LineGlyph } from '@/kit/text/line-glyph';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { WaitingDots } from './waiting-dots';

/**
 * Describes either button, though the secondary one uses just the label, hint, press handler and
 * test ID.
 */
export interface CelebrationAction {
  label: string;
  /**
   * Takes the place of `label` while `busy` is set, on screen and for screen readers; without it
   * `label` stays.
   */
  busyLabel?: string;
  /** Of the main action only. */
  busy?: boolean;
  hint?: string;
  /**
   * Isn't called by a press while the caller has set `off`.
   */
  onPress: () => void;
  testID?: string;
}

interface Props {
  primary: CelebrationAction;
  secondary?: CelebrationAction;
  /** What has gone wrong. */
  problem?: string;
  /** Nothing can be pressed. */
  off: boolean;
}

/**
 * An empty `problem` shows no box. The secondary button fades to half its opacity while the main
 * action is busy, but it is `off` that stops its presses.
 */
export function CelebrationActions({ primary, secondary, problem, off }: Props) {
  const theme = useUITheme();
  return (
    <View style={{ gap: 8 }}>
      {problem ? (
        <View
          accessible
          role="alert"
          aria-live="polite"
          style={{ padding: 10, borderRadius: theme.radius.sm, backgroundColor: theme.dangerSoft }}
        >
          <T center size={13} color={theme.danger}>
            {problem}
          </T>
        </View>
      ) : null}
      <PrimaryButton {...primary} off={off} />
      {secondary && (
        <Pressable
          role="button"
          aria-label={secondary.label}
          accessibilityHint={secondary.hint}
          aria-disabled={off}
          disabled={off}
          onPress={secondary.onPress}
          testID={secondary.testID}
          style={({ pressed }) => [
            styles.button,
            {
              minHeight: touch,
              borderRadius: theme.radius.md,
              backgroundColor: pressed ? theme.surfaceAlt : 'transparent',
              opacity: primary.busy ? 0.5 : 1,
              transform: [{ scale: pressed ? 0.98 : 1 }],
            },
          ]}
        >
          <T bold color={theme.brand} numberOfLines={1}>
            {secondary.label}
          </T>
        </Pressable>
      )}
    </View>
  );
}

/**
 * Being busy adds the waiting dots and swaps the text, yet doesn't disable the button by itself:
 * the caller must pass `off` as well.
 */
function PrimaryButton({
  label,
  busyLabel = label,
  busy = false,
  hint,
  onPress,
  testID,
  off,
}: CelebrationAction & { off: boolean }) {
  // A theme without `brandFill` gets its `brand` colour as the button's background.
  const { brand, brandFill = brand, onBrand, radius } = useUITheme();
  const still = useReduceMotion();
  const text = busy ? busyLabel : label;
  return (
    <Pressable
      role="button"
      aria-label={text}
      accessibilityHint={hint}
      aria-busy={busy}
      aria-disabled={off}
      disabled={off}
      onPress={onPress}
      testID={testID}
      style={({ pressed }) => [
        styles.button,
        {
          minHeight: 52,
          borderRadius: radius.md,
          backgroundColor: brandFill,
          opacity: pressed ? 0.92 : 1,
          transform: [{ scale: pressed ? 0.97 : 1 }],
        },
      ]}
    >
      <T bold size={16} color={onBrand} numberOfLines={1} style={{ flexShrink: 1 }}>
        {text}
      </T>
      {busy && <WaitingDots color={onBrand} reduced={still} />}
    </Pressable>
  );
}

interface CloseProps {
  label: string;
  /**
   * Dims the button only; `off` is what disables it.
   */
  busy: boolean;
  off: boolean;
  onPress: () => void;
}

/**
 * Must be rendered inside the card, since it is positioned absolutely against its parent, and
 * after the card's content, so that it lies on top.
 */
export function CloseButton({ label, busy, off, onPress }: CloseProps) {
  const { inkSoft, surfaceAlt } = useUITheme();
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={off}
      disabled={off}
      hitSlop={4}
      onPress={onPress}
      style={({ pressed }) => [
        styles.close,
        {
          backgroundColor: pressed ? surfaceAlt : 'transparent',
          opacity: busy ? 0.4 : 1,
          transform: [{ scale: pressed ? 0.94 : 1 }],
        },
      ]}
    >
      <LineGlyph d="M6 6L18 18M18 6L6 18" color={inkSoft} strokeWidth={2.2} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { ...rtlRow, justifyContent: 'center', gap: 8, paddingHorizontal: 16 },
  close: {
    position: 'absolute',
    top: 8,
    left: 8,
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: touch / 2,
  },
});
