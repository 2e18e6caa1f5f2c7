/*
 * Draws an order's progress as three numbered circles joined by a track that fills from the right.
 * The status is turned into a step index, and that index drives the filled part of the track, the
 * look of the circles, the bold label and the values for screen readers. Cancelled and returned
 * orders leave this path early and show a plain notice instead.
 */
import { useEffect } from 'react';
import { Animated, Easing, View } from 'react-native';
import { followupStatuses } from '@/domain/orders/order-status';
import type { Order, OrderStatus } from '@/domain/records/order';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { native } from '@/ui/theme/native';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * The positions are the indexes that reachedStep returns, so the two must change together, as must
 * the divisor in Track and aria-valuemax. The texts also serve as React keys and have to differ.
 */
const STEPS = ['استُلم', 'قيد التوصيل', 'مُسلَّم'];
/**
 * Track is inset by half of this on both sides, so it runs from the centre of the first circle to
 * the centre of the last.
 */
const CIRCLE = 28;
/** The part of the whole width that is filled when the order is delivered: it ends behind the last circle. */
const FULL = 0.92;

/**
 * These statuses have no place on the line. OrderStepper returns before it calls reachedStep,
 * which would otherwise place them by its fallback.
 */
const ended: Partial<Record<OrderStatus, string>> = { cancelled: 'الطلب ملغى', returned: 'الطلب مرتجع' };

/**
 * Delivered gives 2, in delivery or any follow-up status gives 1, and every other status falls
 * back to 0.
 */
function reachedStep(status: OrderStatus): number {
  if (status === 'delivered') return 2;
  return status === 'in_delivery' || followupStatuses.includes(status) ? 1 : 0;
}

/** How far an order has come. */
export function OrderStepper({ order: { status } }: { order: Pick<Order, 'status'> }) {
  const { colors, s } = useTheme();
  const end = ended[status];
  if (end) {
    return (
      <View style={[s.notice, { backgroundColor: colors.dangerFill }]}>
        <Text style={{ fontWeight: '700', color: colors.red }}>{end}</Text>
      </View>
    );
  }
  // With in_delivery this is 1: the first circle shows a check, the second is coloured with its
  // number 2, and the third stays plain. Delivered needs its own test in isDone, because the last
  // index is never below reached and would keep its number.
  const reached = reachedStep(status);
  const isFollowup = followupStatuses.includes(status);
  const color = isFollowup ? colors.warning : colors.green;
  return (
    <View
      accessible
      role="progressbar"
      aria-label={`مرحلة الطلب: ${STEPS[reached]}${isFollowup ? '، يحتاج متابعة' : ''}`}
      aria-valuemin={0}
      aria-valuemax={2}
      aria-valuenow={reached}
      style={{ gap: 6 }}
    >
      <View style={{ flexDirection: 'row-reverse', justifyContent: 'space-between', alignItems: 'center' }}>
        <Track reached={reached} color={color} />
        {STEPS.map((step, index) => (
          <StepCircle
            key={step}
            number={index + 1}
            color={color}
            isReached={index <= reached}
            isDone={index < reached || status === 'delivered'}
          />
        ))}
      </View>
      <View style={{ flexDirection: 'row-reverse', justifyContent: 'space-between' }}>
        {STEPS.map((step, index) => (
          <Text
            key={step}
            style={{
              fontSize: 13,
              ...(index === reached ? { fontWeight: '700', color: colors.text } : { color: colors.muted }),
            }}
          >
            {step}
          </Text>
        ))}
      </View>
    </View>
  );
}

/** Fills from the right, behind the circles. */
function Track({ reached, color }: { reached: number; color: string }) {
  const { border } = useTheme().colors;
  const motion = useMotion();
  // Step 0 gives 0, step 1 gives 0.46 and step 2 gives 0.92, used as the horizontal scale of the
  // bar.
  const part = (reached / 2) * FULL;
  // With motion the bar starts empty and the effect fills it; without motion it starts at its
  // final length, so nothing moves on the first draw.
  const fill = useAnimatedValue(motion ? 0 : part);

  useEffect(() => {
    // Scale is animated rather than width because the native driver handles transforms but not
    // layout properties. A duration of 0 makes a later change of step jump when motion is off.
    const move = Animated.timing(fill, {
      toValue: part,
      duration: motion ? 400 : 0,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: native,
    });
    move.start();
    // Stops a running fill on unmount, or before the effect starts a new one towards another step.
    return () => move.stop();
  }, [fill, part, motion]);

  // The bar reaches one circle width past the clipped left edge, and its scale is anchored at the
  // right. On a track 300 wide the bar measures 328: step 1 covers about 151, which is the middle
  // circle, and step 2 about 302, where the overflow is cut off.
  return (
    <View
      style={{
        position: 'absolute',
        left: CIRCLE / 2,
        right: CIRCLE / 2,
        height: 4,
        borderRadius: 2,
        overflow: 'hidden',
        backgroundColor: border,
      }}
    >
      <Animated.View
        style={{
          position: 'absolute',
          left: -CIRCLE,
          right: 0,
          height: 4,
          backgroundColor: color,
          transformOrigin: 'right',
          transform: [{ scaleX: fill }],
        }}
      />
    </View>
  );
}

interface StepCircleProps {
  number: number;
  color: string;
  isReached: boolean;
  isDone: boolean;
}

/**
 * Reached decides the colours and done decides between check and number, so the current step is
 * coloured but still shows its number. The card colour is used for the sign on a filled circle to
 * keep it readable.
 */
function StepCircle({ number, color, isReached, isDone }: StepCircleProps) {
  const { colors } = useTheme();
  return (
    <View
      style={{
        width: CIRCLE,
        height: CIRCLE,
        borderRadius: CIRCLE / 2,
        borderWidth: 2,
        alignItems: 'center',
        justifyContent: 'center',
        borderColor: isReached ? color : colors.border,
        backgroundColor: isReached ? color : colors.card,
      }}
    >
      {isDone ? (
        <Icon name="check" size={16} color={colors.card} />
      ) : (
        <Text
          style={{
            fontSize: 13,
            lineHeight: 20,
            fontWeight: '700',
            textAlign: 'center',
            color: isReached ? colors.card : colors.muted,
          }}
        >
          {number}
        </Text>
      )}
    </View>
  );
}
