/*
 * Shows people as overlapping circles from the right, with a last circle that counts those who
 * found no room. A newcomer among the visible circles grows and fades in while those after it
 * slide aside, all driven by one animated value. That value runs once for each new key and reports
 * back when it arrives. To a screen reader the row is a single text, its label; the circles
 * themselves are hidden.
 */
import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';

/**
 * Each circle after the first lies this far under the one before it. Its initials therefore move
 * left by (10 - 2) / 2 = 4, since the rim of the upper circle covers part of the overlap in the
 * background colour.
 */
const OVERLAP = 10;
/** Around each circle, in the colour behind it. */
const RIM = 2;
/** In the middle of what the circle before leaves to be seen. */
const seen = { transform: [{ translateX: -(OVERLAP - RIM) / 2 }] };
const curve = Easing.bezier(0.23, 1, 0.32, 1);

export interface RowPerson {
  key: string;
  initials: string;
  /** The viewer. */
  me: boolean;
}

interface Props {
  people: readonly RowPerson[];
  label: string;
  /** The most circles before the rest is counted. */
  max?: number;
  size?: number;
  /** Key of the person who has just joined. */
  entering?: string;
  enterMs?: number;
  onEntered?: () => void;
  testID?: string;
}

/** Who belongs to a group: the viewer first. */
export function PeopleRow({
  people,
  label,
  max = 6,
  size = 40,
  entering,
  enterMs = 260,
  onEntered,
  testID,
}: Props) {
  const theme = useUITheme();
  // Two filters keep the given order within both groups, and the list that was passed in stays
  // untouched.
  const ordered = [...people.filter(({ me }) => me), ...people.filter(({ me }) => !me)];
  const shown = ordered.slice(0, max);
  const rest = ordered.length - shown.length;
  // Looked up among the visible circles only: somebody who is merely counted gives -1, so nothing
  // moves and nothing is reported. At size 40 the circles after a newcomer start 40 - 10 = 30
  // further right, where they stood before, and glide to 0.
  const newcomer = entering ? shown.findIndex(({ key }) => key === entering) : -1;
  const progress = useEntering(newcomer < 0 ? undefined : entering, enterMs, onEntered);

  const circle = {
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: RIM,
    borderColor: theme.surface,
    borderRadius: size / 2,
  } as const;
  /** What stands after a newcomer makes room for it. */
  const place = (index: number) => ({
    marginRight: index > 0 ? -OVERLAP : 0,
    zIndex: shown.length - index,
    transform:
      newcomer >= 0 && index > newcomer ? [{ translateX: between(progress, size - OVERLAP, 0) }] : [],
  });
  return (
    <View
      accessible
      accessibilityRole="text"
      aria-label={label}
      testID={testID}
      style={{ flexDirection: 'row-reverse', alignItems: 'center', minHeight: size }}
    >
      {shown.map(({ key, initials, me }, index) => (
        <Animated.View
          key={key}
          aria-hidden
          testID={me ? 'people-me' : undefined}
          style={[
            circle,
            { width: size, backgroundColor: me ? (theme.brandFill ?? theme.brand) : theme.brandSoft },
            place(index),
            index === newcomer && { opacity: progress, transform: [{ scale: between(progress, 0.6, 1) }] },
          ]}
        >
          <T
            bold
            center
            fixed
            size={13}
            numberOfLines={1}
            color={me ? theme.onBrand : theme.brand}
            style={index > 0 && seen}
          >
            {initials}
          </T>
        </Animated.View>
      ))}
      {rest > 0 && (
        <Animated.View
          aria-hidden
          style={[
            circle,
            { minWidth: size, paddingHorizontal: 6, backgroundColor: theme.surfaceAlt },
            place(shown.length),
          ]}
        >
          <T
            bold
            center
            fixed
            size={12}
            color={theme.inkSoft}
            style={[{ writingDirection: 'ltr' }, shown.length > 0 && seen]}
          >
            +{rest}
          </T>
        </Animated.View>
      )}
    </View>
  );
}

/** From 0 to 1 while a person comes in, once for each. */
function useEntering(person: string | undefined, ms: number, onEntered?: () => void) {
  const still = useReduceMotion();
  // Starts at 0 only if somebody is entering at the first drawing; otherwise the row stands
  // complete.
  const [progress] = useState(() => new Animated.Value(person !== undefined && !still ? 0 : 1));
  // The last key that was played. A changed limit or duration runs the effect again, but the same
  // key does not enter twice, not even after it was out of sight for a while.
  const last = useRef<string | undefined>(undefined);
  // Calls the newest callback without making it a dependency, so a parent that passes a new
  // function at every drawing does not cut the entrance short.
  const report = useEffectEvent(() => onEntered?.());
  // Runs before the picture is shown, or a newcomer would flash up at full size before shrinking
  // to its start.
  useLayoutEffect(() => {
    if (person === undefined || person === last.current) return;
    last.current = person;
    if (still) {
      progress.setValue(1);
      report();
      return;
    }
    progress.setValue(0);
    const entrance = glide(progress, 1, ms, curve);
    // An entrance that was stopped ends with finished false and is not reported.
    entrance.start(({ finished }) => {
      if (finished) report();
    });
    // Cut short, the row jumps to its complete state, so that no circle stays half transparent or
    // out of place.
    return () => {
      entrance.stop();
      progress.setValue(1);
    };
  }, [person, still, ms, progress]);
  return progress;
}
