/*
 * Shows a request to the administration with its standing and, once there is one, the answer. An
 * answer that was unread when the card first appeared starts on a soft background that fades into
 * the card colour. The fade is driven by one animated value, which runs from 1 to 0 and is
 * interpolated between the two colours.
 */
import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { labelOf } from '@/domain/choices';
import { when } from '@/domain/damascus';
import { decisionReasons } from '@/domain/orders/decisions';
import type { Decision } from '@/domain/records/followup';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Text } from '@/ui/text/text';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

const FADE_MS = 1600;

/**
 * Any other status is labelled as closed. Its badge still has the success tone, since the warning
 * tone is kept for open requests.
 */
const standing: Record<string, string> = { open: 'بانتظار الرد', answered: 'تم الرد' };

/** A request to the administration; an answer that the captain has not read yet stands out at first. */
export function DecisionCard({ decision }: { decision: Decision }) {
  const { colors, s } = useTheme();
  const motion = useMotion();
  const isOpen = decision.status === 'open';
  // Fixed at the first render. If the decision is marked as seen while the card is on screen, the
  // highlight still runs to its end instead of being cut short.
  const [isNews] = useState(!isOpen && !decision.seen);
  const highlight = useAnimatedValue(isNews ? 1 : 0);

  useEffect(() => {
    // With motion off the value stays at 1, so an unread answer keeps its soft background rather
    // than losing it at once.
    if (!isNews || !motion) return;
    // A colour can't be animated by the native side.
    const fade = Animated.timing(highlight, { toValue: 0, duration: FADE_MS, useNativeDriver: false });
    fade.start();
    // Stops the fade when the card goes away or when the motion setting changes.
    return () => fade.stop();
  }, [isNews, motion, highlight]);

  // 1 gives the soft colour and 0 the card colour; 0.5 lies halfway between. A card without news
  // stays at 0 from the start.
  const backgroundColor = highlight.interpolate({
    inputRange: [0, 1],
    outputRange: [colors.card, colors.soft],
  });
  // A reason without a known label is shown as it was stored, so the title is not left blank.
  return (
    <Animated.View
      style={{
        gap: 6,
        padding: 14,
        borderRadius: 16,
        borderWidth: 1,
        borderColor: colors.border,
        backgroundColor,
      }}
    >
      <View style={[s.row, { justifyContent: 'space-between' }]}>
        <Text style={{ fontWeight: '700' }}>
          {labelOf(decisionReasons, decision.reason) ?? decision.reason}
        </Text>
        <StatusBadge tone={isOpen ? 'warning' : 'success'} label={standing[decision.status] ?? 'مغلق'} />
      </View>
      {decision.note !== '' && <Text>{decision.note}</Text>}
      <Text style={[s.muted, { fontSize: 12 }]}>{`أُرسل ${when(decision.created_at)}`}</Text>
      {decision.answer && <Answer decision={decision} />}
    </Animated.View>
  );
}

/**
 * Drawn only when the decision has an answer text. Without a name the administration is given as
 * the author, and when is not called if the time of the answer is missing.
 */
function Answer({ decision }: { decision: Decision }) {
  const { colors, s } = useTheme();
  const at = decision.answered_at ? when(decision.answered_at) : '';
  return (
    <>
      <View style={s.hr} />
      <Text style={{ fontWeight: '700', color: colors.primary }}>
        {`رد ${decision.answered_by || 'الإدارة'} · ${at}`}
      </Text>
      <Text>{decision.answer}</Text>
      <Text style={[s.muted, { fontSize: 12 }]}>
        الاطلاع لا يعني أن المشكلة حُلّت؛ أي تعديل يصل الطلب بمساره المعتمد.
      </Text>
    </>
  );
}
