/*
 * Draws one section as a radio tile with two faces on top of each other, one in the resting colour
 * and one for lying on the highlight. Their opacities come from the highlight's shared position,
 * so the colours change as it passes and not at the moment of the press. The upper face is hidden
 * from screen readers and lets touches through. A press sinks the tile, and being chosen makes it
 * spring.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { handover } from '@/kit/choice/use-highlight';
import { PendingDot } from '@/kit/drafts/pending-dot';
import { glide } from '@/kit/motion/glide';
import { duration } from '@/kit/motion/timing';
import { useSinking } from '@/kit/motion/use-sinking';
import { touch } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';

export interface PrefSectionItem<Key extends string = string> {
  key: Key;
  title: string;
  /** Stands on the tile in place of the title. */
  short?: string;
  /**
   * Called twice on each render, once for each face, so it has to draw in the colour it is given.
   */
  icon: (color: string) => ReactNode;
  /** The section holds changes not yet approved. */
  dot?: boolean;
}

interface Props {
  item: PrefSectionItem;
  /**
   * Counted from 0 in the order of the bar, because it is compared with `position`.
   */
  index: number;
  active: boolean;
  /** Where the highlight stands, in tiles. */
  position: Animated.Value;
  compact: boolean;
  onPress: () => void;
}

/**
 * The upper face is inset by 6 at top and bottom to match the padding around the lower one. Change
 * one without the other and the two faces no longer coincide.
 */
export function SectionTile({ item, index, active, position, compact, onPress }: Props) {
  const theme = useUITheme();
  const sinking = useSinking(0.95, duration.feedback);
  // One scale for both faces, so that they stay aligned during the spring.
  const pop = usePop(active);
  const opacity = handover(position, index);
  const { dot = false } = item;
  return (
    <Pressable
      role="radio"
      aria-label={dot ? `${item.title}، فيه تغييرات غير معتمدة` : item.title}
      aria-checked={active}
      onPress={onPress}
      style={{ flex: 1, minHeight: touch + 16 }}
      {...sinking.touch}
    >
      <Animated.View style={[{ flexGrow: 1, justifyContent: 'center', paddingVertical: 6 }, sinking.style]}>
        <Animated.View style={{ opacity: opacity.resting, transform: [{ scale: pop }] }}>
          <Face item={item} color={theme.brand} compact={compact} />
        </Animated.View>
        <Animated.View
          aria-hidden
          style={{
            position: 'absolute',
            top: 6,
            bottom: 6,
            left: 0,
            right: 0,
            justifyContent: 'center',
            pointerEvents: 'none',
            opacity: opacity.active,
            transform: [{ scale: pop }],
          }}
        >
          <Face item={item} color={theme.onBrand} compact={compact} />
        </Animated.View>
      </Animated.View>
      <PendingDot on={dot} testID={`pref-dot-${item.key}`} />
    </Pressable>
  );
}

interface FaceProps {
  item: PrefSectionItem;
  color: string;
  compact: boolean;
}

/**
 * The label stays on one line and may shrink to 0.8 of its size, from 12 to 9.6 or from 11 to 8.8
 * on a compact tile. Stretching it gives it the tile's full width before it has to shrink.
 */
const Face = ({ item, color, compact }: FaceProps) => (
  <View style={{ alignItems: 'center', gap: 3 }}>
    {item.icon(color)}
    <T
      size={compact ? 11 : 12}
      bold
      center
      fixed
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={0.8}
      maxFontSizeMultiplier={1.1}
      color={color}
      style={{ alignSelf: 'stretch' }}
    >
      {item.short ?? item.title}
    </T>
  </View>
);

/** A tile that has just been chosen springs up under the highlight. */
function usePop(active: boolean) {
  const still = useReduceMotion();
  const [scale] = useState(() => new Animated.Value(1));
  // Starts from the first value, so the tile that is open on mount does not spring.
  const wasActive = useRef(active);

  useEffect(() => {
    const chosen = active && !wasActive.current;
    // Noted before the return below, so a choice made under reduced motion does not spring later,
    // when motion is allowed again.
    wasActive.current = active;
    if (!chosen || still) return;
    // Drops at once to 0.92, so there is a way to grow back to 1.
    scale.setValue(0.92);
    glide(scale, 1, duration.feedback).start();
  }, [active, still, scale]);

  return scale;
}
