/*
 * Draws one deposit as a card: a pressable area that opens it, and below that a separate row of
 * CardActions. The task passes through the domain helpers first, which give its look, reference
 * and formatted amount, and both the drawn text and the spoken label are built from those results.
 * Density sets the sizes and also decides which parts are drawn. The amount sits in a View that
 * the caller holds by ref.
 */
import type { Ref } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { depositLook, depositWaiting } from '@/domain/deposits/deposit';
import { depositReference } from '@/domain/deposits/deposit-reference';
import { isolated } from '@/domain/isolated';
import { money } from '@/domain/money';
import type { Preferences } from '@/domain/preferences';
import type { InvestDeposit } from '@/domain/records/wallet';
import { duration } from '@/kit/motion/timing';
import { useSinking } from '@/kit/motion/use-sinking';
import { rtlRow } from '@/kit/text/layout';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { DepositMark } from '@/wallet/deposits/widgets/deposit-mark';
import { CardActions } from './card-actions';

interface TaskCardProps {
  task: InvestDeposit;
  currency: string;
  /**
   * Besides choosing the sizes, it drops content: the dividing line goes in dense, and the
   * customer's note is drawn only in comfortable, and there only if it has text.
   */
  density: Preferences['cardDensity'];
  /** With buttons that reach the customer. */
  contacts: boolean;
  /**
   * Reached in two ways: by a press on the card's body, and through CardActions, which is given
   * the same callback.
   */
  onOpen: () => void;
  /** What shows the amount: from there it flies to the custody. */
  amountRef: Ref<View>;
}

/**
 * Keyed by the density preference, so a new density needs an entry here. The amount has no line
 * height, as its text may shrink to 0.75 of its size to stay on one line.
 */
const sizes = {
  dense: { mark: 40, name: 16, nameLine: 27, amount: 17 },
  compact: { mark: 48, name: 17, nameLine: 29, amount: 20 },
  comfortable: { mark: 56, name: 19, nameLine: 32, amount: 20 },
};

/** A deposit that a customer waits to hand over. */
export function TaskCard({ task, currency, density, contacts, onOpen, amountRef }: TaskCardProps) {
  const { colors, s } = useTheme();
  // Where this is false, a press dims the body to 0.7 opacity, so that it still gets a visible
  // answer.
  const motion = useMotion();
  const { style, touch } = useSinking(0.98, duration.feedback);
  // The mark's tone, the badge and the last spoken word come from this one look, so they cannot
  // disagree.
  const look = depositLook(task);
  const size = sizes[density];
  const reference = depositReference(task);
  const amount = money(task.amount, currency);
  // Read out as the button's label, in this order. Empty parts are filtered out before joining, so
  // a task without an area gives four parts and no doubled comma. The note is not among them.
  const spoken = [`طلب إيداع ${reference}`, task.name, task.area, amount, look.label];
  return (
    <Animated.View style={[s.card, { gap: 12, padding: 14 }, style]}>
      <Pressable
        {...touch}
        role="button"
        aria-label={spoken.filter(Boolean).join('، ')}
        accessibilityHint={depositWaiting(task) ? 'يفتح التفاصيل وتأكيد الاستلام' : 'يفتح تفاصيل الطلب'}
        onPress={onOpen}
        style={({ pressed }) => [{ gap: 12 }, pressed && !motion && { opacity: 0.7 }]}
      >
        <View style={[rtlRow, { alignItems: 'flex-start', gap: 12 }]}>
          <DepositMark size={size.mark} tone={look.tone} />
          <View style={{ flex: 1, gap: 2 }}>
            <StatusBadge {...look} />
            <Text
              numberOfLines={2}
              style={{ fontSize: size.name, lineHeight: size.nameLine, fontWeight: '700' }}
            >
              {task.name}
            </Text>
            <Text numberOfLines={1} style={s.muted}>
              {[isolated(reference), task.area].filter(Boolean).join(' · ')}
            </Text>
          </View>
        </View>
        {density !== 'dense' && <View style={{ height: 1, backgroundColor: colors.border }} />}
        <View style={[rtlRow, { flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 }]}>
          <Text style={s.muted}>المطلوب استلامه</Text>
          <View ref={amountRef} collapsable={false} style={{ flexShrink: 1 }}>
            <Text
              numberOfLines={1}
              adjustsFontSizeToFit
              minimumFontScale={0.75}
              style={{
                fontSize: size.amount,
                fontWeight: '700',
                textAlign: 'left',
                fontVariant: ['tabular-nums'],
              }}
            >
              {amount}
            </Text>
          </View>
        </View>
        {density === 'comfortable' && task.note && (
          <View style={[rtlRow, { alignItems: 'flex-start', gap: 8 }]}>
            <Icon name="note" size={18} color={colors.muted} />
            <Text numberOfLines={2} style={[s.muted, { flex: 1 }]}>
              {task.note}
            </Text>
          </View>
        )}
      </Pressable>
      <CardActions task={task} density={density} contacts={contacts} onOpen={onOpen} />
    </Animated.View>
  );
}
