/*
 * Shows a refusal's title, what has changed and its detail in a tinted box that screen readers
 * announce at once. The refusal's kind decides the colours and the icon, while the object itself
 * decides when the icon pops. The caller must therefore make a new object for each failed attempt,
 * even with the same words, and keep that object across plain renders.
 */
import { type ReactNode, type Ref, useEffect } from 'react';
import { Animated, View } from 'react-native';
import { glide } from '@/kit/motion/glide';
import { rtlRow } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

interface Refusal {
  kind: string;
  title: string;
  detail: string;
}

interface RefusalNoteProps {
  refusal: Refusal;
  /** What has changed under the captain. */
  changes?: string | false;
  /**
   * Points at the block of texts, not at the whole box, so that focus lands on the element that
   * carries the alert.
   */
  focusRef?: Ref<View>;
}

/** Why an attempt was not recorded, or not surely. */
export function RefusalNote({ refusal, changes, focusRef }: RefusalNoteProps) {
  const { colors } = useTheme();
  // These two kinds get the milder look; any other kind, also one added later, falls to the danger
  // tone and the cross.
  const isMild = refusal.kind === 'stale' || refusal.kind === 'network';
  const { ink, fill } = toneColors(colors, isMild ? 'warning' : 'danger');
  const small = { fontSize: 13, lineHeight: 22 };
  return (
    <View
      style={[
        rtlRow,
        { alignItems: 'flex-start', gap: 10, padding: 12, borderRadius: 16, backgroundColor: fill },
      ]}
    >
      <Popping cause={refusal}>
        <Icon name={isMild ? 'info' : 'xc'} size={22} color={ink} />
      </Popping>
      <View ref={focusRef} accessible role="alert" aria-live="assertive" style={{ flex: 1 }}>
        <Text style={{ fontSize: 15, lineHeight: 25, fontWeight: '700', color: ink }}>{refusal.title}</Text>
        {changes && <Text style={[small, { fontWeight: '700' }]}>{changes}</Text>}
        <Text style={small}>{refusal.detail}</Text>
      </View>
    </View>
  );
}

/** Jumps a little with every refusal, also with the same one again. */
function Popping({ cause, children }: { cause: Refusal; children: ReactNode }) {
  const motion = useMotion();
  const scale = useAnimatedValue(1);
  // biome-ignore lint/correctness/useExhaustiveDependencies: every refusal is a record of its own
  useEffect(() => {
    if (!motion) return;
    // Up to 1.12 in 100 ms and back in 160, so a pop is over after about a quarter of a second.
    const pop = Animated.sequence([glide(scale, 1.12, 100), glide(scale, 1, 160)]);
    pop.start();
    // A refusal that arrives during a pop cuts it short; resetting to 1 lets the next one start
    // from full size.
    return () => {
      pop.stop();
      scale.setValue(1);
    };
  }, [cause, motion, scale]);
  return (
    <Animated.View aria-hidden style={{ transform: [{ scale }] }}>
      {children}
    </Animated.View>
  );
}
