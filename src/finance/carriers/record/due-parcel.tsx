/*
 * Draws one parcel as a checkbox row and, once it is ticked, a field for the fee that the carrier
 * kept. One value carries both facts: an undefined fee means not covered, and a string, even an
 * empty one, means covered. Ticking and typing both go through onFee, and the row shows the result
 * only when the parent passes the new fee back.
 */
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import type { AmountFormat } from '@/domain/money';
import type { CarrierOrder } from '@/domain/records/carrier';
import type { Id } from '@/domain/records/vocabulary';
import { carrierDay } from '@/finance/carriers/widgets/carrier-day';
import { figures } from '@/kit/finance/figures';
import { TextField } from '@/ui/fields/text-field';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  parcel: CarrierOrder;
  /** What the carrier kept, as typed; none while the payment does not cover the parcel. */
  fee?: string;
  isWrong: boolean;
  isLocked: boolean;
  m: AmountFormat;
  /**
   * The placeholder writes the expected fee without m, so it needs this flag to keep the number
   * off the screen.
   */
  hidden: boolean;
  /** Null leaves the parcel out. Stays the same function, so that a letter draws one parcel and not hundreds. */
  onFee: (parcel: Id, fee: string | null) => void;
}

/**
 * memo compares the props one by one, so m and parcel must also stay the same objects between
 * renders, or the row is drawn again.
 */
export const DueParcel = memo(function DueParcel(props: Props) {
  const { parcel, fee, isWrong, isLocked, m, hidden, onFee } = props;
  const { colors, s } = useTheme();
  const { id, order_no, customer_name, cod_amount, expected_fee, delivered_at } = parcel;
  // Compared with undefined because an empty string is a valid state. A plain truth test would
  // untick the row as soon as its fee was emptied.
  const isOn = fee !== undefined;
  // Ticking sends an empty fee and unticking sends null, so a parcel that is ticked again starts
  // without its earlier fee. The field stands beside the Pressable and not inside it, so a tap on
  // it does not toggle the row. An expected fee of 0 still shows as "0" in the placeholder.
  return (
    <View
      style={[
        s.row,
        {
          gap: 10,
          paddingHorizontal: 12,
          borderRadius: 16,
          borderWidth: 1,
          borderColor: isOn ? colors.action : colors.border,
          backgroundColor: isOn ? colors.soft : colors.card,
        },
      ]}
    >
      <Pressable
        role="checkbox"
        aria-label={`طلب ${order_no}، ${customer_name}، ${m(cod_amount)}`}
        aria-checked={isOn}
        aria-disabled={isLocked}
        disabled={isLocked}
        onPress={() => onFee(id, isOn ? null : '')}
        style={[s.row, { flex: 1, gap: 10, minHeight: 64, paddingVertical: 8 }]}
      >
        <CheckBox isOn={isOn} />
        <View style={{ flex: 1 }}>
          <Text numberOfLines={2} style={{ fontSize: 15, fontWeight: '700' }}>
            {`#${order_no} · ${customer_name}`}
          </Text>
          <Text style={[s.muted, figures]}>{`${m(cod_amount)} · سُلّم ${carrierDay(delivered_at)}`}</Text>
        </View>
      </Pressable>
      {isOn && (
        <TextField
          label={`رسوم الشركة للطلب ${order_no}`}
          placeholder={expected_fee == null || hidden ? 'الرسوم' : String(expected_fee)}
          inputMode="decimal"
          maxLength={12}
          value={fee}
          disabled={isLocked}
          error={isWrong}
          onChange={(text) => onFee(id, text)}
          style={{ width: 96, minHeight: 46, textAlign: 'center' }}
        />
      )}
    </View>
  );
});

/**
 * Only a picture: the role and the checked state are on the Pressable around it. The border counts
 * within the 24 points, so dropping it when ticked does not shift the row.
 */
function CheckBox({ isOn }: { isOn: boolean }) {
  const { colors } = useTheme();
  return (
    <View
      style={{
        width: 24,
        height: 24,
        flexShrink: 0,
        borderRadius: 8,
        borderWidth: isOn ? 0 : 2,
        borderColor: colors.field,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: isOn ? colors.action : colors.card,
      }}
    >
      {isOn && <Icon name="check" size={16} color="#fff" />}
    </View>
  );
}
