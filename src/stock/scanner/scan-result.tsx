/*
 * Turns the scanner's phase into what stands under the picture: a hint, a pulsing line while a
 * code is looked up, or a card with the outcome. It keeps no scan state of its own, and the button
 * on a card only calls onAgain, leaving it to the scan hook whether that repeats the lookup or
 * returns to scanning. An added code has no button, since the hook leaves that phase by itself.
 */
import { useEffect } from 'react';
import { Animated, Easing, View } from 'react-native';
import type { IconName, Tone } from '@/domain/looks';
import { glide } from '@/kit/motion/glide';
import { Button } from '@/ui/controls/button';
import { Icon } from '@/ui/icons/icon';
import { Entrance } from '@/ui/motion/entrance';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import type { ScanPhase } from './scan-phase';

/** Codes read from left to right, also in an Arabic line. */
const codeStyle = { fontVariant: ['tabular-nums' as const], writingDirection: 'ltr' as const };

interface Props {
  phase: ScanPhase;
  onAgain: () => void;
}

/** What became of the last code. */
export function ScanResult({ phase, onAgain }: Props) {
  const { s } = useTheme();
  // The live region is off while scanning, so the standing hint is not announced, and polite for
  // what follows. The entrance is keyed by kind: going from 'looking' to 'added' mounts new
  // content, while a new code under the same kind only changes the text.
  return (
    <View aria-live={phase.kind === 'scanning' ? 'off' : 'polite'}>
      <Entrance key={phase.kind} distance={8}>
        {phase.kind === 'scanning' && (
          <Text style={[s.muted, { textAlign: 'center' }]}>يُقرأ الباركود تلقائياً حين يظهر داخل الإطار.</Text>
        )}
        {phase.kind === 'looking' && <Looking code={phase.code} />}
        {phase.kind === 'added' && <ResultCard tone="success" icon="checkc" {...phase} />}
        {phase.kind === 'missing' && (
          <ResultCard tone="warning" icon="search" {...phase} action="امسح مرة أخرى" onPress={onAgain} />
        )}
        {phase.kind === 'failed' && (
          <ResultCard
            tone="warning"
            icon="refresh"
            title="تعذّر البحث"
            detail={phase.message}
            code={phase.code}
            action="إعادة المحاولة"
            onPress={onAgain}
          />
        )}
      </Entrance>
    </View>
  );
}

/**
 * Marked accessible with one label, so a screen reader speaks the row as a single sentence instead
 * of stopping at each text.
 */
function Looking({ code }: { code: string }) {
  const { colors, s } = useTheme();
  return (
    <View
      accessible
      aria-label={`جارٍ البحث عن ${code}`}
      style={[s.row, { justifyContent: 'center', minHeight: 28 }]}
    >
      <PulsingDot color={colors.accent} />
      <Text>جارٍ البحث عن</Text>
      <Text style={[codeStyle, { fontWeight: '700' }]}>{code}</Text>
    </View>
  );
}

function PulsingDot({ color }: { color: string }) {
  const motion = useMotion();
  const opacity = useAnimatedValue(1);
  useEffect(() => {
    // With motion off no loop is started, and a dot mounted that way stays fully opaque.
    if (!motion) return;
    const sine = Easing.inOut(Easing.sin);
    // One round goes from 1 to 0.35 and back to 1. It ends where it began, so the loop repeats
    // without a jump.
    const pulse = Animated.loop(
      Animated.sequence([glide(opacity, 0.35, 520, sine), glide(opacity, 1, 520, sine)]),
    );
    pulse.start();
    // A loop has no end of its own, so it must be stopped when the dot goes or motion changes.
    return () => pulse.stop();
  }, [motion, opacity]);
  return (
    <Animated.View style={{ width: 10, height: 10, borderRadius: 5, backgroundColor: color, opacity }} />
  );
}

interface CardProps {
  tone: Tone;
  icon: IconName;
  title: string;
  detail: string;
  code: string;
  /**
   * The button is drawn only when there is a label; onPress without action has no effect.
   */
  action?: string;
  onPress?: () => void;
}

/**
 * An empty detail leaves its line out, so no blank text takes up room between the title and the
 * code.
 */
function ResultCard({ tone, icon, title, detail, code, action, onPress }: CardProps) {
  const { colors, s } = useTheme();
  // Ink colours the icon and the title, fill the card behind them; both follow from the tone.
  const { ink, fill } = toneColors(colors, tone);
  return (
    <View style={{ gap: 10, padding: 14, borderRadius: 16, backgroundColor: fill }}>
      <View style={[s.row, { alignItems: 'flex-start', gap: 10 }]}>
        <View style={{ paddingTop: 2 }}>
          <Icon name={icon} size={22} color={ink} />
        </View>
        <View style={{ flex: 1, gap: 2 }}>
          <Text style={{ fontWeight: '700', color: ink }}>{title}</Text>
          {detail !== '' && <Text style={{ fontSize: 14 }}>{detail}</Text>}
          <Text style={[s.muted, { fontVariant: ['tabular-nums'] }]}>{`الباركود ${code}`}</Text>
        </View>
      </View>
      {action && <Button outline label={action} onPress={onPress} />}
    </View>
  );
}
