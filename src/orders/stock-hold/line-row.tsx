/*
 * Renders one missing product of a held order as a card with its name, shortage badge, reason and
 * expected date. If the line has a transfer on its way, incomingTransfer reduces it to what the
 * inner row shows, and a press there hands the transfer's id up to the caller. The card sits in a
 * wrapper that fades and lifts it into place, later for rows further down the list.
 */
import { type ReactNode, useEffect } from 'react';
import { Animated, Easing, Pressable, View } from 'react-native';
import type { HoldLine } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import { etaLabel, lineReason } from '@/domain/stock/hold-texts';
import { MeaningBadge } from '@/kit/feedback/meaning-badge';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { touch } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { type IncomingTransfer, incomingTransfer } from './incoming-transfer';

interface Props {
  line: HoldLine;
  /** The line's place in its list, from 0. */
  index: number;
  /** Without it the line's transfer only shows. */
  onTransfer?: (transfer: Id) => void;
}

/** A product that the warehouse lacks for an order: how much, why, and when it comes. */
export function LineRow({ line, index, onTransfer }: Props) {
  const { s, colors } = useTheme();
  // Null when the line has no transfer, and then the row for it is left out.
  const transfer = incomingTransfer(line);
  // Every state other than `out` is shown as not enough, with the milder badge.
  const isOut = line.state === 'out';
  return (
    <Entrance index={index}>
      <View
        testID={`hold-line-${line.product_id}`}
        style={{
          gap: 6,
          padding: 12,
          borderRadius: 16,
          borderWidth: 1,
          borderColor: colors.border,
          backgroundColor: colors.card,
        }}
      >
        <View style={[s.row, { alignItems: 'flex-start' }]}>
          <Text style={{ flex: 1, fontWeight: '700' }}>{line.name}</Text>
          <View>
            <MeaningBadge label={isOut ? 'نفد' : 'غير كافٍ'} meaning={isOut ? 'problem' : 'attention'} />
          </View>
        </View>
        <Text style={s.muted}>{lineReason(line)}</Text>
        <View style={[s.row, { flexWrap: 'wrap', rowGap: 0 }]}>
          <Icon name="calendar" size={16} />
          <Text style={{ fontSize: 14, fontWeight: '700', color: colors.primary }}>{etaLabel(line.eta)}</Text>
          <Text style={s.muted}>
            {line.eta_basis === 'transit' ? 'حسب المناقلة الواردة' : 'حسب مدة التوريد المعتادة'}
          </Text>
        </View>
        {transfer && <TransferRow transfer={transfer} onPress={onTransfer} />}
      </View>
    </Entrance>
  );
}

interface TransferRowProps {
  transfer: IncomingTransfer;
  onPress?: (transfer: Id) => void;
}

/**
 * Without `onPress` the row still shows the number and pieces, but it is disabled, is announced as
 * disabled and loses the word that invites a press.
 */
function TransferRow({ transfer: { id, number, pieces, product }, onPress }: TransferRowProps) {
  const { s, colors } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label={`مناقلة في الطريق رقم ${number}، فيها ${pieces} قطعة من ${product}`}
      aria-disabled={!onPress}
      disabled={!onPress}
      onPress={() => onPress?.(id)}
      style={({ pressed }) => [
        s.row,
        {
          minHeight: touch,
          paddingHorizontal: 10,
          borderRadius: 12,
          backgroundColor: colors.infoFill,
          opacity: pressed ? 0.75 : 1,
        },
      ]}
    >
      <Icon name="truck" size={18} color={colors.info} />
      <Text numberOfLines={1} adjustsFontSizeToFit style={{ flex: 1, fontSize: 13, color: colors.info }}>
        {`في الطريق: مناقلة #${number} · ${pieces} قطعة`}
      </Text>
      {onPress && <Text style={{ fontSize: 13, fontWeight: '700', color: colors.info }}>استلام</Text>}
    </Pressable>
  );
}

/** The lines of a list rise into their places one after another. */
function Entrance({ index, children }: { index: number; children: ReactNode }) {
  // The wrapper is always there, with motion on or off, so toggling the setting does not remount
  // the card inside it.
  const motion = useMotion();
  // With motion off the value starts at 1, so the row is in place from its first frame and does
  // not wait for the effect.
  const shown = useAnimatedValue(motion ? 0 : 1);

  useEffect(() => {
    if (!motion) {
      // If motion is switched off during the entrance, the cleanup stops the animation and this
      // puts the row fully in place.
      shown.setValue(1);
      return;
    }
    // The row at index 0 starts after 60 ms and the one at index 3 after 60 + 45 * 3 = 195 ms;
    // each then takes 260 ms. Nothing sets the value back to 0, so a row whose index changes later
    // does not vanish and enter again.
    const entrance = Animated.sequence([
      Animated.delay(60 + 45 * index),
      glide(shown, 1, 260, Easing.out(Easing.cubic)),
    ]);
    entrance.start();
    return () => entrance.stop();
  }, [motion, shown, index]);

  return (
    <Animated.View style={{ opacity: shown, transform: [{ translateY: between(shown, 8, 0) }] }}>
      {children}
    </Animated.View>
  );
}
