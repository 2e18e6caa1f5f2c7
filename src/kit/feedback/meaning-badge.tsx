import { useEffect, useRef, useState } from 'react';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { duration, ease } from '@/kit/motion/timing';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { type Meaning, meaningColors } from '@/kit/theme/meaning';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { StateGlyph } from './state-glyph';

interface Props {
  label: string;
  meaning: Meaning;
  icon?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/** A pill that names a state and pops when the state changes. */
export function MeaningBadge({ label, meaning, icon = false, testID, style }: Props) {
  const { ink, fill } = meaningColors(useUITheme(), meaning);
  const scale = usePop(`${meaning} ${label}`);
  return (
    // The row around the pill keeps it from being stretched, whichever way its parent runs.
    <View style={{ flexDirection: 'row-reverse', alignItems: 'center', flexShrink: 1, maxWidth: '100%' }}>
      <Animated.View
        accessible
        aria-label={label}
        testID={testID}
        style={[
          rtlRow,
          {
            gap: 4,
            flexShrink: 1,
            minHeight: 26,
            paddingHorizontal: 10,
            borderRadius: 999,
            backgroundColor: fill,
            transform: [{ scale }],
          },
          style,
        ]}
      >
        {icon && <StateGlyph meaning={meaning} size={14} play={false} />}
        <T bold fixed size={12} color={ink} numberOfLines={1} style={{ flexShrink: 1 }}>
          {label}
        </T>
      </Animated.View>
    </View>
  );
}

/** A scale that pops at each change of `state`, but not when it first shows. */
function usePop(state: string) {
  const still = useReduceMotion();
  const [scale] = useState(() => new Animated.Value(1));
  const shown = useRef(state);

  useEffect(() => {
    if (shown.current === state) return;
    shown.current = state;
    if (still) return;
    scale.setValue(0.86);
    glide(scale, 1, duration.feedback, ease.pop).start();
  }, [state, still, scale]);

  return scale;
}
