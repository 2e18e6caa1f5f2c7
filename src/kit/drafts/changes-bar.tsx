/*
 * Lays two layers in one place: the idle content, and a pill with the count and the actions to
 * discard or review. The count goes into the pill's motion hook, which answers with whether the
 * pill is mounted, which number it reads and the animated values for both layers. Touches follow
 * the count itself, so they change over at once while the fade is still running. Both actions only
 * call back; the bar changes no draft.
 */
import type { ReactNode } from 'react';
import { Animated, View } from 'react-native';
import { changesCount } from '@/domain/draft-changes';
import { between } from '@/kit/motion/between';
import { rtlRow, touch } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { withAlpha } from '@/kit/theme/colors';
import { shadow } from '@/kit/theme/shadow';
import { useUITheme } from '@/kit/theme/ui-context';
import { Press } from './press';
import { usePillMotion } from './use-pill-motion';

/**
 * An action of touch height plus the pill's padding of 4 points above and below. The outer view
 * has the same minimum, so the layout around it does not jump when the pill comes or goes.
 */
const HEIGHT = touch + 8;
/**
 * How many points below its place the pill starts and ends its motion.
 */
const SINKS = 14;

interface Props {
  count: number;
  onDiscard: () => void;
  onReview: () => void;
  disabled?: boolean;
  /** Stands in the bar's place while there are no changes. */
  idle?: ReactNode;
  testID?: string;
}

/** The floating pill that counts the changes not yet approved. */
export function ChangesBar({
  count,
  onDiscard,
  onReview,
  disabled = false,
  idle,
  testID = 'changes-bar',
}: Props) {
  const theme = useUITheme();
  // The pill outlives the count: when 2 drops to 0, it stays mounted for its exit and pill.reads
  // still gives 2. Drawing count itself there would show zero changes on the way out.
  const { pill, values } = usePillMotion(count);
  // Serves twice: as the pill's background, and as the text colour of the review action, whose own
  // background is onBrand.
  const fill = theme.brandFill ?? theme.brand;
  // Both layers can be mounted during a cross-fade. At 0 the leaving pill stops taking presses and
  // the idle content takes them again; above 0 it is the other way round, and the idle content is
  // hidden from screen readers too.
  const some = count > 0;
  return (
    <View testID={testID} style={{ minHeight: HEIGHT, justifyContent: 'center' }}>
      {idle && (
        <Animated.View
          aria-hidden={some}
          style={{
            position: 'absolute',
            top: 0,
            bottom: 0,
            left: 0,
            right: 0,
            alignItems: 'center',
            justifyContent: 'center',
            pointerEvents: some ? 'none' : 'auto',
            opacity: values.idle,
          }}
        >
          {idle}
        </Animated.View>
      )}
      {pill.shown && (
        <Animated.View
          needsOffscreenAlphaCompositing={pill.layered}
          renderToHardwareTextureAndroid={pill.layered}
          style={[
            rtlRow,
            shadow({ color: '#08341d', opacity: 0.16, blur: 12, drop: 4, elevation: 4 }),
            {
              minHeight: HEIGHT,
              gap: 4,
              padding: 4,
              borderRadius: 999,
              backgroundColor: fill,
              pointerEvents: some ? 'auto' : 'none',
              opacity: values.opacity,
              transform: [{ translateY: between(values.lift, SINKS, 0) }],
            },
          ]}
        >
          <CountChip count={pill.reads} scale={values.bump} />
          <View style={{ flex: 1 }} />
          <BarAction
            label="تجاهل التغييرات"
            text="تجاهل"
            color={theme.onBrand}
            inset={14}
            onPress={onDiscard}
            disabled={disabled}
          />
          <BarAction
            label="مراجعة التغييرات"
            text="مراجعة"
            color={fill}
            fill={theme.onBrand}
            inset={20}
            onPress={onReview}
            disabled={disabled}
          />
        </Animated.View>
      )}
    </View>
  );
}

/**
 * Says more than it shows: a count of 2 is drawn as «تغييران» and announced as «تغييران لم تُعتمد
 * بعد». The polite live region lets a screen reader finish speaking before it reads a new count.
 */
function CountChip({ count, scale }: { count: number; scale: Animated.Value }) {
  const theme = useUITheme();
  return (
    <Animated.View
      accessible
      role="status"
      aria-live="polite"
      aria-label={`${changesCount(count)} لم تُعتمد بعد`}
      style={{
        minHeight: touch - 8,
        justifyContent: 'center',
        paddingHorizontal: 14,
        borderRadius: 999,
        backgroundColor: withAlpha('#000000', 0.2),
        transform: [{ scale }],
      }}
    >
      <T size={14} bold numberOfLines={1} maxFontSizeMultiplier={1.3} color={theme.onBrand}>
        {changesCount(count)}
      </T>
    </Animated.View>
  );
}

interface BarActionProps {
  /**
   * Spoken in place of the text, which is too short to say what is discarded or reviewed.
   */
  label: string;
  text: string;
  color: string;
  /**
   * Left out for the discard action, where the pill's own colour shows through.
   */
  fill?: string;
  inset: number;
  onPress: () => void;
  disabled: boolean;
}

/**
 * Both actions stop growing with the system font at 1.3 times, as the count does, so that the
 * three still fit in one row.
 */
const BarAction = ({ label, text, color, fill, inset, onPress, disabled }: BarActionProps) => (
  <Press
    label={label}
    onPress={onPress}
    disabled={disabled}
    style={{
      minHeight: touch,
      justifyContent: 'center',
      paddingHorizontal: inset,
      borderRadius: 999,
      backgroundColor: fill,
    }}
  >
    <T size={14} bold maxFontSizeMultiplier={1.3} color={color}>
      {text}
    </T>
  </Press>
);
