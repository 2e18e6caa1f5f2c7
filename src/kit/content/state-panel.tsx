/*
 * Shows a centred panel with a title and, where given, an icon, a text and an action. The tone
 * picks the ground of the icon and decides whether the panel behaves as a problem. One entrance
 * value drives the whole panel, which fades in while it rises into place.
 */
import type { ReactNode } from 'react';
import { Animated, View } from 'react-native';
import { between } from '@/kit/motion/between';
import { useEntrance } from '@/kit/motion/use-entrance';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';

/**
 * Names of theme colours, looked up at drawing time so that they follow the theme. They are seen
 * only behind an icon.
 */
const fills = { neutral: 'brandSoft', gold: 'goldSoft', problem: 'dangerSoft' } as const;

interface Props {
  icon?: ReactNode;
  title: string;
  body?: string;
  /** A "problem" is announced, and its texts can be copied. */
  tone?: keyof typeof fills;
  /** Usually a button. */
  action?: ReactNode;
  testID?: string;
}

/** Fills the place of a content that is missing or has failed. */
export function StatePanel({ icon, title, body, tone = 'neutral', action, testID }: Props) {
  const theme = useUITheme();
  // Drives opacity and position together: as it goes from 0 to 1, the panel moves up by 8.
  const rise = useEntrance();
  // Politely announced, so that a screen reader finishes what it is saying first.
  const isProblem = tone === 'problem';
  // Shared by title and body. Large system fonts enlarge them to 1.6 times at most.
  const text = { maxFontSizeMultiplier: 1.6, selectable: isProblem, center: true };
  return (
    <Animated.View
      aria-live={isProblem ? 'polite' : undefined}
      testID={testID}
      style={{
        alignItems: 'center',
        gap: 12,
        paddingHorizontal: 20,
        paddingVertical: theme.density === 'compact' ? 20 : 24,
        borderWidth: 1,
        borderColor: theme.line,
        borderRadius: theme.radius.lg,
        backgroundColor: theme.surface,
        opacity: rise,
        transform: [{ translateY: between(rise, 8, 0) }],
      }}
    >
      {icon ? (
        <View
          aria-hidden
          style={{
            width: 60,
            height: 60,
            alignItems: 'center',
            justifyContent: 'center',
            borderRadius: theme.radius.md,
            backgroundColor: theme[fills[tone]],
          }}
        >
          {icon}
        </View>
      ) : null}
      <T {...text} bold role="heading" size={18}>
        {title}
      </T>
      {body ? (
        <T {...text} size={14} color={theme.inkSoft} style={{ maxWidth: 420 }}>
          {body}
        </T>
      ) : null}
      {action ? <View style={{ alignItems: 'center', marginTop: 4 }}>{action}</View> : null}
    </Animated.View>
  );
}
