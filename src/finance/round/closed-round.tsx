/*
 * Shows the receipt of a closed round: its number, its period and the amount due, under a stamp
 * that springs into place. All figures come from the round passed in, so nothing is loaded here
 * and a later change of the account does not alter them. The stamp has its own component, which
 * holds the animation and follows the motion setting.
 */
import { useEffect } from 'react';
import { Animated, ScrollView } from 'react-native';
import { clock, when } from '@/domain/damascus';
import type { AmountFormat } from '@/domain/money';
import type { ClosedRound as Closed } from '@/domain/records/custody';
import { between } from '@/kit/motion/between';
import { native } from '@/kit/motion/timing';
import { Card } from '@/ui/controls/card';
import { Stamp } from '@/ui/controls/stamp';
import { StateButton } from '@/ui/state-button/state-button';
import { Text } from '@/ui/text/text';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  /**
   * Either the server's answer to the close or, when that was lost, the one closedAs puts together
   * with the reviewed preview as its snapshot.
   */
  round: Closed;
  m: AmountFormat;
  onBack: () => void;
}

/** The round as it was closed: a statement for both sides, not a handover. */
export function ClosedRound({ round, m, onBack }: Props) {
  const { colors, s } = useTheme();
  const centred = { textAlign: 'center' } as const;
  return (
    <ScrollView contentContainerStyle={s.content}>
      <Card
        testID="closed-round"
        style={{
          alignItems: 'center',
          gap: 12,
          paddingVertical: 32,
          borderWidth: 1.5,
          borderStyle: 'dashed',
          borderColor: colors.green,
        }}
      >
        <SpringingStamp label="أُرسلت للمراجعة" />
        <Text role="heading" style={[s.heading, centred]}>{`الجولة رقم ${round.round_no}`}</Text>
        <Text style={[s.muted, centred]}>{`${when(round.period_from)} ← ${clock(round.period_to)}`}</Text>
        <Text style={[centred, { fontWeight: '700' }]}>
          {`المطلوب للإدارة ${m(round.snapshot.money.closing)}`}
        </Text>
        <Text style={[s.muted, centred]}>
          الإقفال كشف مرجعي يراه الطرفان. لم يُسلَّم نقد ولم تُستلم طرود بهذا الإجراء؛ تؤكد الإدارة الاستلام
          بمساره.
        </Text>
      </Card>
      <StateButton outline label="رجوع إلى حسابي" onPress={onBack} />
    </ScrollView>
  );
}

/**
 * One value drives both effects: at 0 the stamp is transparent and 1.6 times its size, at 1 it is
 * opaque and at its real size.
 */
function SpringingStamp({ label }: { label: string }) {
  const motion = useMotion();
  // Without motion the value starts at rest, so the first frame already shows the finished stamp.
  const pressed = useAnimatedValue(motion ? 0 : 1);
  useEffect(() => {
    // Also covers motion being turned off midway: the cleanup has stopped the spring wherever it
    // was, and this brings the stamp to its final state.
    if (!motion) return pressed.setValue(1);
    const press = Animated.spring(pressed, {
      toValue: 1,
      speed: 10,
      bounciness: 14,
      useNativeDriver: native,
    });
    press.start();
    return () => press.stop();
  }, [pressed, motion]);
  return (
    <Animated.View style={{ opacity: pressed, transform: [{ scale: between(pressed, 1.6, 1) }] }}>
      <Stamp label={label} />
    </Animated.View>
  );
}
