/*
 * Draws one stock movement as a line with an icon, a title and a signed quantity, and a skeleton
 * of the same shape for the time while movements load. The domain helpers turn the record into
 * texts and a direction, and the direction picks the colours. The row is a single element to a
 * screen reader, with one label joined from its main parts.
 */
import { View } from 'react-native';
import { when } from '@/domain/damascus';
import type { Tone } from '@/domain/looks';
import type { StockMovement } from '@/domain/records/stock';
import {
  movementIcon,
  movementReference,
  movementTitle,
  movementTone,
  signedQty,
} from '@/domain/stock/stock-movement';
import { SkeletonBlock } from '@/kit/content/skeleton-block';
import { Icon } from '@/ui/icons/icon';
import { Stagger } from '@/ui/lists/stagger';
import { busy } from '@/ui/loading/busy';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * The key type follows what `movementTone` returns, so a new direction there does not compile
 * until it has a tone here.
 */
const tones: Record<ReturnType<typeof movementTone>, Tone> = {
  in: 'success',
  out: 'danger',
  neutral: 'neutral',
};

/**
 * The loose comparison catches both null and undefined but lets 0 through: going from 0 to 12
 * gives "الرصيد 0 ← 12". If either side is unknown the result is empty. The separator is part of
 * the text because the result is appended straight to the time.
 */
function balance({ qty_before, qty_after }: StockMovement): string {
  return qty_before == null || qty_after == null ? '' : `  ·  الرصيد ${qty_before} ← ${qty_after}`;
}

interface Props {
  movement: StockMovement;
  /**
   * Position in the list, handed to `Stagger` together with `group`.
   */
  index: number;
  group: string;
}

/** What came in or went out, why, and when. */
export function MovementRow({ movement, index, group }: Props) {
  const { colors, s } = useTheme();
  // The icon and the quantity share `ink`, so both show the direction in the same colour; `fill`
  // lies behind the icon.
  const { ink, fill } = toneColors(colors, tones[movementTone(movement)]);
  const title = movementTitle(movement);
  // When there is a reference it takes the place of the note, which is drawn only without one. An
  // empty reference also drops out of the spoken label, leaving no stray comma.
  const reference = movementReference(movement);
  const time = when(movement.created_at);
  // Drawn with a left-to-right writing direction, so that a leading sign stays to the left of its
  // digits amid Arabic text.
  const quantity = signedQty(movement.qty);
  return (
    <Stagger index={index} group={group}>
      <View
        accessible
        aria-label={[title, quantity, reference, time].filter(Boolean).join('، ')}
        style={[s.row, { gap: 12, paddingVertical: 4 }]}
      >
        <View
          style={{
            width: 38,
            height: 38,
            borderRadius: 19,
            alignItems: 'center',
            justifyContent: 'center',
            backgroundColor: fill,
          }}
        >
          <Icon name={movementIcon(movement)} size={19} color={ink} />
        </View>
        <View style={{ flex: 1 }}>
          <View style={[s.row, { flexWrap: 'wrap', rowGap: 0 }]}>
            <Text style={{ fontSize: 15, fontWeight: '700' }}>{title}</Text>
            {reference && (
              <View
                style={{
                  maxWidth: '100%',
                  paddingHorizontal: 8,
                  borderRadius: 9,
                  backgroundColor: colors.soft,
                }}
              >
                <Text numberOfLines={1} style={{ fontSize: 12, lineHeight: 20 }}>
                  {reference}
                </Text>
              </View>
            )}
          </View>
          <Text style={s.muted}>{time + balance(movement)}</Text>
          {movement.note && !reference && (
            <Text numberOfLines={2} style={s.muted}>
              {movement.note}
            </Text>
          )}
        </View>
        <Text
          style={{
            fontSize: 17,
            fontWeight: '700',
            textAlign: 'left',
            writingDirection: 'ltr',
            fontVariant: ['tabular-nums'],
            color: ink,
          }}
        >
          {quantity}
        </Text>
      </View>
    </Stagger>
  );
}

/**
 * Repeats the measures of a real row, such as the circle of 38 and the gap of 12, so the layout
 * moves little when the rows arrive. The indexes serve as keys, which is enough because the blocks
 * are never reordered.
 */
export function MovementSkeleton({ count = 3 }: { count?: number }) {
  const { s } = useTheme();
  return (
    <View {...busy('جارٍ تحميل حركة المنتج')} style={{ gap: 14 }}>
      {Array.from({ length: count }, (_, index) => index).map((row) => (
        <View key={row} style={[s.row, { gap: 12 }]}>
          <SkeletonBlock width={38} height={38} radius={19} />
          <View style={{ flex: 1, gap: 8, alignItems: 'flex-end' }}>
            <SkeletonBlock width="48%" />
            <SkeletonBlock width="66%" height={11} />
          </View>
          <SkeletonBlock width={34} height={18} />
        </View>
      ))}
    </View>
  );
}
