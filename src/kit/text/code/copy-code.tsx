/*
 * Shows a labelled code beside a button that copies or shares it, and tells the outcome for a
 * while. The text on screen comes from `readableCode`, whereas `onCopy` gets the code untouched. A
 * press runs `copy` in `useCopy`, which awaits the callback and lets `show` turn the answer into a
 * status. That status picks the button's words, icon and colours, and decides whether the failure
 * text takes the place of the hint.
 */
import { useState } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { duration, ease } from '@/kit/motion/timing';
import { useSinking } from '@/kit/motion/use-sinking';
import { useTimer } from '@/kit/motion/use-timer';
import { rtlRow, touch } from '@/kit/text/layout';
import { LineGlyph } from '@/kit/text/line-glyph';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { readableCode } from './readable-code';

/**
 * Default words and icon for each mode; the keys also form the type of `mode`. The failure texts
 * advise a long press on the code, which depends on the value staying `selectable`.
 */
const modes = {
  copy: {
    label: 'نسخ',
    failed: 'تعذّر النسخ. اضغطي مطوّلاً على الرمز لتحديده.',
    icon: 'M10 8h10a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H10a2 2 0 0 1-2-2V10a2 2 0 0 1 2-2zM4 16a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2h10a2 2 0 0 1 2 2',
  },
  share: {
    label: 'مشاركة',
    failed: 'تعذّرت المشاركة. اضغطي مطوّلاً على الرمز لتحديده.',
    icon: 'M12 2v13M8 6l4-4 4 4M4 12v8a2 2 0 0 0 2 2h12a2 2 0 0 0 2-2v-8',
  },
};

const TICK = 'M4 12.5l5 5L20 6.5';

/** A longer code takes the whole width, and the button stands below. */
const LONGEST_IN_ROW = 16;

interface Props {
  /**
   * Also part of the button's spoken name and of the value's, where the code follows character by
   * character.
   */
  label: string;
  code: string;
  /** Copies or shares the code; answers whether it did. */
  onCopy: (code: string) => unknown;
  mode?: keyof typeof modes;
  copyLabel?: string;
  copiedLabel?: string;
  failedLabel?: string;
  /**
   * Gives way to the failure text and returns once the status is idle again.
   */
  hint?: string;
  /**
   * The value and the button get their own ids from it, ending in `-value` and `-copy`.
   */
  testID?: string;
}

/** A code to take along, readable at a glance and letter by letter. */
export function CopyCode({
  label,
  code,
  onCopy,
  mode = 'copy',
  copyLabel = modes[mode].label,
  copiedLabel = 'تم النسخ',
  failedLabel = modes[mode].failed,
  hint,
  testID,
}: Props) {
  const theme = useUITheme();
  const { status, pop, copy } = useCopy(() => onCopy(code), mode === 'share');
  const sinking = useSinking(0.96, duration.feedback);
  const isCopied = status === 'copied';
  const shown = readableCode(code);
  // Counts the blanks put in for reading. A plain code of 13 characters gets 3 and stays in the
  // row at 16; one of 14 also gets 3, reaches 17 and moves the button below.
  const isLong = shown.length > LONGEST_IN_ROW;
  const ink = isCopied ? theme.success : theme.brand;

  return (
    <View testID={testID} style={{ gap: 4 }}>
      <T size={12} color={theme.inkSoft}>
        {label}
      </T>
      <View
        style={[
          isLong ? { alignItems: 'stretch' } : rtlRow,
          {
            gap: 10,
            padding: 8,
            borderWidth: 1,
            borderColor: isCopied ? theme.success : (theme.fieldLine ?? theme.line),
            borderRadius: theme.radius.md,
            backgroundColor: theme.surface,
          },
        ]}
      >
        <T
          bold
          selectable
          size={19}
          aria-label={`${label}: ${[...code].join(' ')}`}
          testID={testID && `${testID}-value`}
          style={{
            flex: isLong ? undefined : 1,
            paddingHorizontal: 6,
            textAlign: 'left',
            writingDirection: 'ltr',
            letterSpacing: 0.6,
            lineHeight: 30,
          }}
        >
          {shown}
        </T>
        <Pressable
          role="button"
          aria-live="polite"
          aria-label={isCopied ? copiedLabel : `${copyLabel} ${label}`}
          hitSlop={4}
          onPress={copy}
          testID={testID && `${testID}-copy`}
          {...sinking.touch}
        >
          <Animated.View style={sinking.style}>
            <Animated.View
              style={[
                rtlRow,
                {
                  justifyContent: 'center',
                  gap: 6,
                  minWidth: 92,
                  minHeight: touch,
                  paddingHorizontal: 12,
                  borderRadius: theme.radius.sm,
                  backgroundColor: isCopied ? theme.successSoft : theme.brandSoft,
                  transform: [{ scale: pop }],
                },
              ]}
            >
              <LineGlyph
                d={isCopied ? TICK : modes[mode].icon}
                size={18}
                strokeWidth={isCopied ? 2.4 : 2}
                color={ink}
              />
              <T bold fixed size={13} color={ink}>
                {isCopied ? copiedLabel : copyLabel}
              </T>
            </Animated.View>
          </Animated.View>
        </Pressable>
      </View>
      {status === 'failed' ? (
        <T size={12} color={theme.danger} aria-live="polite">
          {failedLabel}
        </T>
      ) : null}
      {status !== 'failed' && hint ? (
        <T size={12} color={theme.inkSoft}>
          {hint}
        </T>
      ) : null}
    </View>
  );
}

/** What became of the last copy; it is forgotten after a while. */
function useCopy(onCopy: () => unknown, isShare: boolean) {
  const still = useReduceMotion();
  const [status, setStatus] = useState<'idle' | 'copied' | 'failed'>('idle');
  // Created once and kept in state, so a render in the middle of the animation doesn't reset the
  // scale.
  const [pop] = useState(() => new Animated.Value(1));
  const forgetting = useTimer();

  const show = (hasWorked: boolean) => {
    // The earlier countdown must end first, or it would wipe the new status too soon when the
    // button is pressed again.
    forgetting.stop();
    // A successful share shows no confirmation. Going to idle still clears a failure left from an
    // earlier try, and no timer is needed.
    if (hasWorked && isShare) {
      setStatus('idle');
      return;
    }
    setStatus(hasWorked ? 'copied' : 'failed');
    // Jumps to 0.8 and springs back to full size; with reduced motion the scale simply stays at 1.
    if (hasWorked && !still) {
      pop.setValue(0.8);
      glide(pop, 1, duration.enter, ease.pop).start();
    }
    // A failure stays for 4000 ms, longer than the 1600 of a success, as it carries a sentence to
    // read.
    forgetting.start(hasWorked ? 1600 : 4000, () => setStatus('idle'));
  };

  const copy = async () => {
    try {
      // Any falsy answer counts as a failure, so a callback that returns nothing reports one.
      // Calling it inside the `try` catches both a direct throw and a rejected promise.
      show(Boolean(await onCopy()));
    } catch {
      show(false);
    }
  };
  return { status, pop, copy };
}
