/*
 * Shows one product of the supply report as a card that can be picked. The upper part carries the
 * facts and acts as a checkbox; below it come the quantity stepper while the product is picked,
 * and a button for a transfer on its way if there is one. The card holds no state: whether it is
 * picked follows from the quantity it is given, and presses go back to the parent.
 */
import { Easing, Pressable, View } from 'react-native';
import type { SupplyRow } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import { etaLabel } from '@/domain/stock/hold-texts';
import { MeaningBadge } from '@/kit/feedback/meaning-badge';
import { touch } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { Entrance } from '@/ui/motion/entrance';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { Check } from './check';
import { QtyStepper } from './qty-stepper';

/**
 * Made once for all cards, so that renders share the same function. The movement starts fast and
 * slows towards its end.
 */
const cubic = Easing.out(Easing.cubic);

interface Props {
  row: SupplyRow;
  /** Absent while the product is not picked. */
  quantity?: number;
  /** The row's place in its list, from 0. */
  place: number;
  onToggle: () => void;
  /**
   * Called from the stepper, so just while the product is picked; picking and leaving out go
   * through onToggle.
   */
  onChange: (quantity: number) => void;
  /**
   * Gets the id of the row's transfer, and works whether or not the product is picked.
   */
  onTransfer: (transfer: Id) => void;
}

/**
 * Used for both the visible line and the spoken label, so the two can't drift apart.
 */
const waiting = ({ pending_orders, pending_qty }: SupplyRow): string =>
  pending_orders > 0 ? `${pending_orders} طلب ينتظر · ${pending_qty} قطعة` : 'لا طلبات تنتظره';

/** A product that the warehouse needs, to be picked with a quantity. */
export function SupplyRowCard({ row, quantity, place, onToggle, onChange, onTransfer }: Props) {
  const { colors } = useTheme();
  const { name, urgent, transfer, incoming } = row;
  // Compared with undefined and not tested for truth, so a quantity of 0 still counts as picked
  // and the stepper doesn't vanish under the captain's fingers. The toggled function draws the
  // same line.
  const isPicked = quantity !== undefined;
  // Cards come in one after another, 40 ms apart: place 3 waits 120 ms, and from place 8 on the
  // wait stays at 320 ms, so a long list doesn't keep its end hidden. The border adds two hex
  // digits of opacity to the red, which needs that colour to be written with six digits. The lower
  // part is left out altogether when it would be empty, as its padding would show.
  return (
    <Entrance delay={40 * Math.min(8, place)} time={240} easing={cubic}>
      <View
        style={{
          borderRadius: 18,
          borderWidth: 1,
          borderColor: urgent ? `${colors.red}66` : colors.border,
          backgroundColor: colors.card,
          overflow: 'hidden',
        }}
      >
        {urgent && (
          <View
            style={{
              position: 'absolute',
              top: 0,
              bottom: 0,
              right: 0,
              width: 4,
              backgroundColor: colors.red,
            }}
          />
        )}
        <Facts row={row} isPicked={isPicked} onPress={onToggle} />
        {(transfer || isPicked) && (
          <View
            style={{
              flexDirection: 'row-reverse',
              flexWrap: 'wrap',
              alignItems: 'center',
              justifyContent: 'space-between',
              gap: 8,
              paddingHorizontal: 14,
              paddingBottom: 12,
            }}
          >
            {isPicked && <QtyStepper name={name} quantity={quantity} onChange={onChange} />}
            {transfer && (
              <Pressable
                role="button"
                aria-label={`مناقلة في الطريق رقم ${transfer.transfer_no}، ${incoming} قطعة`}
                onPress={() => onTransfer(transfer.id)}
                style={{
                  flexDirection: 'row-reverse',
                  alignItems: 'center',
                  gap: 6,
                  minHeight: touch,
                  paddingHorizontal: 12,
                  borderRadius: touch / 2,
                  backgroundColor: colors.infoFill,
                }}
              >
                <Icon name="truck" size={17} color={colors.info} />
                <Text style={{ fontSize: 13, fontWeight: '700', color: colors.info }}>
                  {`في الطريق ${incoming} · #${transfer.transfer_no}`}
                </Text>
              </Pressable>
            )}
          </View>
        )}
      </View>
    </Entrance>
  );
}

/**
 * Leaves the quantity out: the upper part needs to know whether the product is picked, not how
 * many pieces.
 */
interface FactsProps {
  row: SupplyRow;
  isPicked: boolean;
  onPress: () => void;
}

/**
 * The stepper and the transfer button stand outside this pressable, so using them doesn't toggle
 * the pick.
 */
function Facts({ row, isPicked, onPress }: FactsProps) {
  const { colors, s } = useTheme();
  const { name, state, urgent, available, reserved, short, eta } = row;
  // Anything but out is called low, so a further state would need its own word here and its own
  // colour in the badge.
  const stateWord = state === 'out' ? 'نفد' : 'منخفض';
  // The spoken label is put together from parts, and the filter drops the false that stands in for
  // the urgent word on other rows. A reserved count of 0 is not mentioned. The arrival time
  // belongs to the line about the shortage, so it shows just when pieces are short and a time is
  // known.
  return (
    <Pressable
      role="checkbox"
      aria-checked={isPicked}
      aria-label={[name, stateWord, urgent && 'عاجل', `متاح ${available}`, waiting(row)]
        .filter(Boolean)
        .join('، ')}
      onPress={onPress}
      style={({ pressed }) => [
        s.row,
        { alignItems: 'flex-start', gap: 12, padding: 14, opacity: pressed ? 0.7 : 1 },
      ]}
    >
      <Check on={isPicked} />
      <View style={{ flex: 1, gap: 4 }}>
        <Text style={{ fontSize: 15, fontWeight: '700' }}>{name}</Text>
        <View style={[s.row, { gap: 6 }]}>
          {urgent && <MeaningBadge label="عاجل" meaning="problem" />}
          <MeaningBadge label={stateWord} meaning={state === 'out' ? 'problem' : 'attention'} />
        </View>
        <Text style={s.muted}>
          {'متاح '}
          <Text style={{ fontSize: 13, fontWeight: '700' }}>{available}</Text>
          {`${reserved === 0 ? '' : ` · محجوز ${reserved}`} · ${waiting(row)}`}
        </Text>
        {short > 0 && (
          <Text style={{ fontSize: 13, color: colors.red }}>
            {`ينقص ${short} لتغطية الطلبات${eta ? ` · ${etaLabel(eta)}` : ''}`}
          </Text>
        )}
      </View>
    </Pressable>
  );
}
