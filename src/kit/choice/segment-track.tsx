/*
 * Draws the options as equal segments of one track, with a pill beneath the chosen one. A single
 * animated position, counted in options, drives both the shift of the pill and the fading of the
 * labels, so they keep in time. A press only calls `choose`; the pill sets off when `chosen` comes
 * back changed.
 */
import { useState } from 'react';
import { Animated, View } from 'react-native';
import { rtlRow, touch } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';
import type { UITheme } from '@/kit/theme/ui-theme';
import { radioKeys } from './radio-keys';
import { SegmentButton } from './segment-button';
import type { SegmentChoice } from './segment-choice';
import { handover, shiftLeft, useHighlight } from './use-highlight';

/**
 * The inset of the pill from the track, which must also be taken off both ends when the segments
 * are measured.
 */
const EDGE = 4;

/**
 * Both sets name the same four colours, so the drawing below needs no branch. On dark ground the
 * track is translucent white.
 */
const colorsOn = {
  light: (theme: UITheme) => ({
    track: theme.brandSoft,
    pill: theme.brandFill ?? theme.brand,
    resting: theme.brand,
    active: theme.onBrand,
  }),
  dark: (theme: UITheme) => ({
    track: 'rgba(255,255,255,0.14)',
    pill: theme.surface,
    resting: 'rgba(255,255,255,0.86)',
    active: theme.brand,
  }),
};

export function SegmentTrack({
  label,
  options,
  chosen,
  disabled,
  choose,
  testID,
  onDark,
}: SegmentChoice & { onDark: boolean }) {
  const colors = colorsOn[onDark ? 'dark' : 'light'](useUITheme());
  const [width, setWidth] = useState(0);
  const position = useHighlight(chosen);
  // A track 308 wide with three options gives segments of 100. Before the first layout the result
  // is negative, and without options it is 0; the pill is left out in both cases.
  const segment = options.length > 0 ? (width - 2 * EDGE) / options.length : 0;
  return (
    <View
      role="radiogroup"
      aria-label={label}
      testID={testID}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
      style={[
        rtlRow,
        { alignItems: 'stretch', padding: EDGE, borderRadius: 999, backgroundColor: colors.track },
      ]}
      {...radioKeys}
    >
      {segment > 0 && (
        <Animated.View
          style={[
            { position: 'absolute', top: EDGE, bottom: EDGE, right: EDGE, width: segment },
            { borderRadius: 999, backgroundColor: colors.pill },
            shiftLeft(position, segment),
          ]}
        />
      )}
      {options.map((option, index) => {
        // Halfway between options 0 and 1 both copies of each label are at 0.5. The resting copy
        // gives the segment its size, and the active one lies over it with the same side inset of
        // 6, hidden from screen readers so the label isn't read twice.
        const opacity = handover(position, index);
        return (
          <SegmentButton
            key={option.key}
            option={option}
            chosen={index === chosen}
            disabled={disabled || option.disabled === true}
            onPress={() => choose(index)}
            style={{ flex: 1, minHeight: touch, justifyContent: 'center', paddingHorizontal: 6 }}
          >
            <Animated.View style={{ opacity: opacity.resting }}>
              <SegmentLabel text={option.label} color={colors.resting} />
            </Animated.View>
            <Animated.View
              aria-hidden
              style={{
                position: 'absolute',
                top: 0,
                bottom: 0,
                left: 6,
                right: 6,
                justifyContent: 'center',
                pointerEvents: 'none',
                opacity: opacity.active,
              }}
            >
              <SegmentLabel text={option.label} color={colors.active} />
            </Animated.View>
          </SegmentButton>
        );
      })}
    </View>
  );
}

/** What can't be parted shrinks where it has no room. */
function SegmentLabel({ text, color }: { text: string; color: string }) {
  // Only a plain space counts as a place to break: a single word gets one line, other labels up to
  // two at full size.
  const isWhole = !text.includes(' ');
  return (
    <T size={14} bold center numberOfLines={isWhole ? 1 : 2} adjustsFontSizeToFit={isWhole} color={color}>
      {text}
    </T>
  );
}
