/*
 * Joins three hooks into one footer: the departure runs the apply and keeps its error, the slide
 * keeps the footer mounted until it is out of sight, and the fade chooses between the question and
 * the changes bar. Changes and leaving come from the editor; the footer reports back through its
 * callbacks and never alters the draft. Each hook lets its part outlive the state that called for
 * it, so what is drawn can lag behind the props while presses follow the props at once.
 */
import { useState } from 'react';
import { Animated, View } from 'react-native';
import { StateGlyph } from '@/kit/feedback/state-glyph';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { shadow } from '@/kit/theme/shadow';
import { useUITheme } from '@/kit/theme/ui-context';
import { ChangesBar } from './changes-bar';
import { LeavePrompt } from './leave-prompt';
import { type PagePoint, useDeparture } from './use-departure';
import { useFooterSlide } from './use-footer-slide';
import { usePromptFade } from './use-prompt-fade';

interface Props {
  changes: number;
  onReview: () => void;
  onDiscard: () => void;
  /** Fails with the message to show. `from` is where the captain pressed. */
  apply: (from: PagePoint) => Promise<void>;
  /** The captain asked to leave the editor. */
  leaving: boolean;
  /**
   * True after a successful apply, false when the captain leaves the changes behind.
   */
  onLeft: (applied: boolean) => void;
  onStay: () => void;
  testID?: string;
}

/** The foot of a draft editor: counts the changes, and asks about them when the captain leaves. */
export function PrefDraftFooter({
  changes,
  onReview,
  onDiscard,
  apply,
  leaving,
  onLeft,
  onStay,
  testID = 'prefs-footer',
}: Props) {
  const theme = useUITheme();
  const asking = leaving && changes > 0;
  const departure = useDeparture({ apply, leaving, onApplied: () => onLeft(true) });
  // A busy apply holds the footer even if the changes have already dropped to 0, so it does not
  // slide away before the outcome is known.
  const wanted = changes > 0 || departure.busy;
  const slide = useFooterSlide(wanted);
  // With no changes left the question goes together with the footer; with some left it gives way
  // to the bar.
  const prompt = usePromptFade(asking, { isLeaving: changes === 0, isPresent: slide.present });
  const [lastCount, setLastCount] = useState(changes);
  // Setting state while drawing makes React draw again at once with the new value, and the
  // comparison keeps that from looping. Zero is not stored: after 3 and then 0 this still holds 3,
  // which the bar reads while the footer slides away.
  if (changes > 0 && changes !== lastCount) setLastCount(changes);

  // The next changes are other ones.
  if (!slide.present && departure.isUnseen) departure.forget();

  // Stands below the hooks because they must run in the same order on every drawing, also while
  // nothing is shown.
  if (!slide.present) return null;
  return (
    <Animated.View
      testID={testID}
      onLayout={slide.measure}
      style={[
        shadow({ color: '#000000', opacity: 0.06, blur: 10, drop: -3, elevation: 6 }),
        {
          gap: 10,
          paddingHorizontal: 16,
          paddingTop: 10,
          paddingBottom: 12,
          borderTopWidth: 1,
          borderTopColor: theme.line,
          backgroundColor: theme.surface,
          pointerEvents: wanted ? 'auto' : 'none',
        },
        slide.style,
      ]}
    >
      {(asking || departure.isUnseen) && departure.error !== '' && <ErrorBox message={departure.error} />}
      {prompt.shown ? (
        <Animated.View
          testID="prefs-leave"
          style={[{ pointerEvents: asking ? 'auto' : 'none' }, prompt.style]}
        >
          <LeavePrompt
            changes={changes}
            busy={departure.busy}
            onApply={departure.applyAndLeave}
            onLeave={() => departure.unlessRunning(() => onLeft(false))}
            onStay={() => departure.unlessRunning(onStay)}
          />
        </Animated.View>
      ) : (
        <ChangesBar
          count={wanted ? changes : lastCount}
          onDiscard={onDiscard}
          onReview={onReview}
          disabled={departure.busy}
        />
      )}
    </Animated.View>
  );
}

/**
 * The assertive live region has a failure read out at once, ahead of other speech.
 */
function ErrorBox({ message }: { message: string }) {
  const theme = useUITheme();
  return (
    <View
      accessible
      role="alert"
      aria-live="assertive"
      style={[
        rtlRow,
        { gap: 8, padding: 10, borderRadius: theme.radius.md, backgroundColor: theme.dangerSoft },
      ]}
    >
      <StateGlyph meaning="problem" size={20} />
      <T size={13} bold color={theme.danger} style={{ flex: 1 }}>
        {message}
      </T>
    </View>
  );
}
