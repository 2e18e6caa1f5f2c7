/*
 * Puts the celebration dialog together: a scrim, a card with picture, texts and actions, and a
 * close button. `celebrationLayout` derives the sizes from the window, and `useCelebration`
 * supplies the animated values that fade and move the layers. The dialog doesn't close itself:
 * each way out asks the owner through `onClose`, and the owner answers by turning `visible` false.
 * The component is still rendered after that, so that the card can fade.
 */
import type { ReactElement } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Window } from '@/kit/content/window';
import { between } from '@/kit/motion/between';
import { touch } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useType } from '@/kit/text/use-type';
import { shadow } from '@/kit/theme/shadow';
import { type CelebrationAction, CelebrationActions, CloseButton } from './celebration-actions';
import { type CelebrationLayout, celebrationLayout } from './celebration-layout';
import { celebrationTiming } from './celebration-timing';
import { Hero } from './hero';
import { useCelebration } from './use-celebration';

/**
 * Handed to `art` when it is a function, so that the picture can fit its place and time its own
 * entrance.
 */
export interface CelebrationArtState {
  /** The picture may play its entrance. */
  entered: boolean;
  /**
   * Motion is reduced, so the picture should do without its entrance.
   */
  reduced: boolean;
  heroHeight: number;
  width: number;
}

export interface CelebrationProps {
  visible: boolean;
  /** A few words in a gold pill above the title. */
  eyebrow: string;
  title: string;
  body?: string;
  note?: string;
  /** Read out when the dialog shows. */
  label?: string;
  /**
   * An element is rendered as it is; a function is called on each render with the current state.
   */
  art: ReactElement | ((state: CelebrationArtState) => ReactElement);
  /** Each change to another number than 0 plays the ring once more. */
  pulse?: number;
  primary: CelebrationAction;
  secondary?: CelebrationAction;
  /** What has gone wrong with the main action. */
  problem?: string;
  /** Somebody wants the dialog closed; it goes when `visible` turns false. */
  onClose: () => void;
  onShown?: () => void;
  closeLabel?: string;
  testID?: string;
}

export function CelebrationWindow(props: CelebrationProps & { onGone: () => void }) {
  const { visible, art, primary, secondary, problem, onClose, testID } = props;
  const { theme } = useType();
  const window = useWindowDimensions();
  // A window 360 points wide, for example, gives a card of min(400, 360 - 32) = 328 points.
  const layout = celebrationLayout({ ...window, density: theme.density });
  // `pulse` comes after the spread so that a missing one is replaced by 0, the number that plays
  // no ring.
  const { scrim, enter, card, ring, still, hasArtEntered } = useCelebration({
    ...props,
    pulse: props.pulse ?? 0,
  });
  const busy = primary.busy === true;
  // Also covers the way out, when the dialog is still drawn but a press must no longer reach the
  // owner.
  const off = busy || !visible;
  // Shared by the back action, the scrim and the close button, so that a running action blocks all
  // three alike.
  const close = () => {
    if (!off) onClose();
  };
  const { rise } = celebrationTiming;
  // On the way in the card follows `enter`. On the way out it follows `card`, which is also its
  // opacity, so it sinks by 16 points and shrinks to 0.98 in step with the fade.
  const move = visible
    ? [{ translateY: between(enter, rise, 0) }, { scale: between(enter, 0.94, 1) }]
    : [{ translateY: between(card, 16, 0) }, { scale: between(card, 0.98, 1) }];

  // Built once and placed by either layout below: beside the scrolling texts when wide, otherwise
  // scrolling along with them.
  const hero = (
    <Hero width={layout.heroWidth} height={layout.heroHeight} ring={ring}>
      {typeof art === 'function'
        ? art({
            entered: hasArtEntered,
            reduced: still,
            heroHeight: layout.heroHeight,
            width: layout.heroWidth,
          })
        : art}
    </Hero>
  );
  // Stays outside the scroll view in both layouts, so the buttons remain in reach when the texts
  // are long.
  const actions = (
    <View style={{ paddingHorizontal: layout.side, paddingVertical: layout.actionsEdge }}>
      <CelebrationActions primary={primary} secondary={secondary} problem={problem} off={off} />
    </View>
  );

  return (
    <Window onBack={close}>
      <View style={[styles.layer, { pointerEvents: visible ? 'auto' : 'none' }]}>
        <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: theme.scrim, opacity: scrim }]}>
          <Pressable aria-hidden focusable={false} onPress={close} style={{ flex: 1 }} />
        </Animated.View>
        <Animated.View
          aria-modal
          testID={testID}
          style={[
            {
              width: layout.cardWidth,
              maxHeight: layout.cardHeight,
              borderRadius: theme.radius.lg,
              backgroundColor: theme.surface,
              overflow: 'hidden',
              opacity: card,
              transform: move,
            },
            shadow({ color: '#000000', opacity: 0.24, blur: 32, drop: 12, elevation: 12 }),
          ]}
        >
          {layout.isWide ? (
            <View style={styles.beside}>
              {hero}
              <View style={{ flex: 1 }}>
                <ScrollView bounces={false} style={styles.scroll}>
                  <Texts {...props} layout={layout} />
                </ScrollView>
                {actions}
              </View>
            </View>
          ) : (
            <>
              <ScrollView bounces={false} style={styles.scroll}>
                {hero}
                <Texts {...props} layout={layout} />
              </ScrollView>
              {actions}
            </>
          )}
          <CloseButton label={props.closeLabel ?? 'إغلاق'} busy={busy} off={off} onPress={close} />
        </Animated.View>
      </View>
    </Window>
  );
}

interface TextsProps extends Pick<CelebrationProps, 'eyebrow' | 'title' | 'body' | 'note'> {
  layout: CelebrationLayout;
}

/**
 * Empty or missing `body` and `note` take no room, whereas the eyebrow's pill is drawn in any
 * case. Line limits keep long texts from growing without end.
 */
function Texts({ eyebrow, title, body, note, layout }: TextsProps) {
  const { theme } = useType();
  return (
    <View
      style={{
        alignItems: 'center',
        gap: layout.gap,
        paddingHorizontal: layout.side,
        // Beside the picture the texts begin below the close button.
        paddingTop: layout.isWide ? touch + 8 : layout.textTop,
      }}
    >
      <View
        style={{
          paddingHorizontal: 12,
          paddingVertical: 3,
          borderRadius: 999,
          backgroundColor: theme.goldSoft,
        }}
      >
        <T bold center size={13} color={theme.goldInk} numberOfLines={1}>
          {eyebrow}
        </T>
      </View>
      <T bold center role="heading" size={layout.titleSize} numberOfLines={2}>
        {title}
      </T>
      {body ? (
        <T center color={theme.inkSoft} numberOfLines={4}>
          {body}
        </T>
      ) : null}
      {note ? (
        <T bold center size={13} color={theme.brand} numberOfLines={2}>
          {note}
        </T>
      ) : null}
    </View>
  );
}

/**
 * `scroll` doesn't grow, so short texts leave the card small. It may shrink, so once the card
 * reaches its `maxHeight` the texts scroll and the actions keep their height.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  beside: { flexDirection: 'row-reverse', flexShrink: 1 },
  scroll: { flexGrow: 0, flexShrink: 1 },
});
