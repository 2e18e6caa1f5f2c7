/*
 * Draws one option of a radio group as a pressable card. The card doesn't hold the choice: a press
 * calls `onPress`, and the new `chosen` that the owner passes back starts the animation in
 * `useSelection`. The two values made there move the card's border and background and the radio's
 * dot, while the ring, the note and the icon's disc change colour at once. Sinking under the
 * finger is separate and comes from `useSinking`.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide, redraw } from '@/kit/motion/glide';
import { duration, ease } from '@/kit/motion/timing';
import { useSinking } from '@/kit/motion/use-sinking';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { GlowNote, type GlowTone } from './glow-note';

export interface ChoiceOption {
  key: string;
  title: string;
  /** A short text at the row's end. */
  note?: string;
  detail?: string;
  /** Why the option cannot be taken; stands in place of the detail. */
  reason?: string;
  icon?: ReactNode;
  glow?: { text: string; tone: GlowTone };
  /**
   * Blocks the press and dims the card. A `reason` alone does neither, so an option that can't be
   * taken needs both.
   */
  disabled?: boolean;
  testID?: string;
}

interface Props {
  option: ChoiceOption;
  chosen: boolean;
  onPress: () => void;
}

export function ChoiceCard({ option, chosen, onPress }: Props) {
  const { title, note, detail, reason, icon, glow, disabled = false, testID } = option;
  const theme = useUITheme();
  const { selection, dot } = useSelection(chosen);
  const { style: sinking, touch } = useSinking(0.98);

  // The spoken name follows what is shown: a reason takes the detail's place in both, and an empty
  // reason falls back to the detail. Empty parts are filtered out, so no stray comma is read.
  return (
    <Pressable
      role="radio"
      aria-checked={chosen}
      aria-disabled={disabled}
      aria-label={[title, note, reason || detail, glow?.text].filter(Boolean).join('، ')}
      disabled={disabled}
      testID={testID}
      onPress={onPress}
      {...touch}
    >
      <Animated.View style={[sinking, { opacity: disabled ? 0.55 : 1 }]}>
        <Animated.View
          style={{
            minHeight: 64,
            justifyContent: 'center',
            paddingVertical: 12,
            paddingHorizontal: 14,
            borderWidth: 1.5,
            borderRadius: theme.radius.md,
            borderColor: between(selection, theme.line, theme.brand),
            backgroundColor: between(selection, theme.surface, theme.brandSoft),
          }}
        >
          <View style={[rtlRow, { gap: 12 }]}>
            <Radio chosen={chosen} dot={dot} />
            {icon ? <IconDisc chosen={chosen}>{icon}</IconDisc> : null}
            <View style={{ flex: 1 }}>
              <T bold>{title}</T>
              {reason || detail ? (
                <T size={12.5} color={reason ? theme.warning : theme.inkSoft}>
                  {reason || detail}
                </T>
              ) : null}
            </View>
            {note ? (
              <T bold size={13} color={chosen ? theme.brand : theme.inkSoft} style={{ flexShrink: 0 }}>
                {note}
              </T>
            ) : null}
          </View>
          {glow && <GlowNote {...glow} style={{ marginTop: 10 }} testID={testID && `${testID}-glow`} />}
        </Animated.View>
      </Animated.View>
    </Pressable>
  );
}

/**
 * The dot's opacity and scale share one value, so at 0 it is both invisible and without size, and
 * at 0.5 it is half faded and 5.5 wide.
 */
function Radio({ chosen, dot }: { chosen: boolean; dot: Animated.Value }) {
  const theme = useUITheme();
  return (
    <View
      style={{
        width: 22,
        height: 22,
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 2,
        borderRadius: 11,
        borderColor: chosen ? theme.brand : theme.line,
      }}
    >
      <Animated.View
        style={{
          width: 11,
          height: 11,
          borderRadius: 5.5,
          backgroundColor: theme.brandFill ?? theme.brand,
          opacity: dot,
          transform: [{ scale: dot }],
        }}
      />
    </View>
  );
}

/**
 * The disc swaps its colour against the card: a chosen card turns to `brandSoft` and the disc to
 * `surface`, which is the card's own colour when it isn't chosen.
 */
function IconDisc({ chosen, children }: { chosen: boolean; children: ReactNode }) {
  const theme = useUITheme();
  return (
    <View
      style={{
        width: 36,
        height: 36,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: 18,
        backgroundColor: chosen ? theme.surface : theme.surfaceAlt,
      }}
    >
      {children}
    </View>
  );
}

/** The card's colours and the radio's dot on their way between chosen and not chosen. */
function useSelection(chosen: boolean) {
  const still = useReduceMotion();
  // Starts at the resting value, so a card that mounts as chosen is drawn chosen from its first
  // frame. State keeps the same animated value over later renders.
  const [selection] = useState(() => new Animated.Value(chosen ? 1 : 0));
  // Kept apart from `selection` because the dot has its own timing, with one duration and easing
  // for coming in and another for going out.
  const [dot] = useState(() => new Animated.Value(chosen ? 1 : 0));

  useEffect(() => {
    const to = chosen ? 1 : 0;
    // Without motion both values land at once. If the setting changes midway, the cleanup has
    // already stopped the running animation.
    if (still) {
      selection.setValue(to);
      dot.setValue(to);
      return;
    }
    const change = Animated.parallel([
      redraw(selection, to, duration.feedback, ease.inOut),
      chosen ? glide(dot, 1, duration.enter, ease.pop) : glide(dot, 0, duration.exit, ease.in),
    ]);
    change.start();
    // Ends a run when `chosen` flips midway or the card unmounts, so that an old run towards 1
    // doesn't compete with a new one towards 0.
    return () => change.stop();
  }, [chosen, still, selection, dot]);

  return { selection, dot };
}
