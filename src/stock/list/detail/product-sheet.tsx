/*
 * Shows one product in a sheet: its picture and state, its pieces split into available and
 * reserved, and its movements. The item is a snapshot passed in by the owner, while `Movements`
 * loads its own data by the product's id. A single colour, taken from the state, runs through the
 * picture, the bar, the figures and the explanation. The numbers start at zero and roll up shortly
 * after mounting when motion is on.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { StockRow, StockState } from '@/domain/records/stock';
import { stateColor, stateTones } from '@/stock/list/rows/state-look';
import { Button } from '@/ui/controls/button';
import { ProductPicture } from '@/ui/controls/product-picture';
import { RollingNumber } from '@/ui/controls/rolling-number';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Icon } from '@/ui/icons/icon';
import { Sheet } from '@/ui/sheet/sheet';
import { Text } from '@/ui/text/text';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { Movements } from './movements';

/**
 * Keyed by the whole state type, so a new state needs a label here before this compiles.
 */
const stateLabels: Record<StockState, string> = { out: 'نفد', low: 'منخفض', ok: 'متوفر' };

interface Props {
  /** As it was when it was opened. */
  item: StockRow;
  /**
   * The threshold named in the sentence for a low product. The state itself comes with the item
   * and is not worked out from it here.
   */
  low: number;
  /**
   * False hides the bar and the figures for available and reserved, leaving only the pieces on
   * hand.
   */
  levels: boolean;
  live: boolean;
  readonly: boolean;
  onClose: () => void;
  /**
   * Without it there is no button in the footer. With it, the button still appears only for a
   * product whose state is not `ok`.
   */
  onRestock?: () => void;
}

/** A product of the warehouse: its pieces, what they are for, and how they came and went. */
export function ProductSheet({ item, low, levels, live, readonly, onClose, onRestock }: Props) {
  const { colors, s } = useTheme();
  const { product_id, name, image, category, barcode, state } = item;
  const color = stateColor(state, colors);
  return (
    <Sheet
      title={name}
      onClose={onClose}
      testID="product-sheet"
      footer={
        onRestock &&
        state !== 'ok' && (
          <Button
            accent
            icon="plus"
            label="إضافة فاتورة منتجات"
            onPress={() => {
              // The owner is told to close the sheet before the restocking starts, so `onRestock`
              // should not count on the sheet staying open.
              onClose();
              onRestock();
            }}
          />
        )
      }
    >
      <View style={[s.row, { gap: 14 }]}>
        <ProductPicture name={name} image={image} size={64} color={color} />
        <View style={{ flex: 1, gap: 4 }}>
          {category && <Text style={{ fontSize: 15 }}>{category}</Text>}
          {barcode && (
            <View style={[s.row, { gap: 6 }]}>
              <Icon name="scan" size={16} color={colors.muted} />
              <Text style={[s.muted, { fontVariant: ['tabular-nums'] }]}>{barcode}</Text>
            </View>
          )}
          <StatusBadge label={stateLabels[state]} tone={stateTones[state]} />
        </View>
      </View>
      <Pieces item={item} levels={levels} color={color} />
      {state === 'low' && (
        <Text style={{ fontSize: 14, textAlign: 'center', color }}>
          {`يُعدّ المنتج منخفضاً عند ${low} قطع أو أقل`}
        </Text>
      )}
      {state === 'out' && (
        <Text style={{ fontSize: 14, textAlign: 'center', color }}>لا متاح للبيع حالياً</Text>
      )}
      <View style={s.hr} />
      <Movements productId={product_id} live={live} readonly={readonly} />
    </Sheet>
  );
}

/**
 * The bar shares its width by flex weights: 6 available and 2 reserved fill three quarters and one
 * quarter. The floor of 0.0001 keeps both weights above zero even if a number is zero or negative.
 * With nothing on hand there is no bar.
 */
function Pieces({ item, levels, color }: { item: StockRow; levels: boolean; color: string }) {
  const { colors, s } = useTheme();
  // Taken as they come, not computed from each other. The sentence under the figures reads as a
  // sum only if `on_hand` equals `available` plus `reserved`, for example 8 = 6 + 2.
  const { on_hand, reserved, available } = item;
  return (
    <View style={{ gap: 12 }}>
      {levels && on_hand > 0 && (
        <View
          style={{
            flexDirection: 'row-reverse',
            height: 10,
            borderRadius: 5,
            overflow: 'hidden',
            backgroundColor: colors.soft,
          }}
        >
          <View style={{ flex: Math.max(0.0001, available), backgroundColor: color }} />
          <View style={{ flex: Math.max(0.0001, reserved), backgroundColor: colors.accent }} />
        </View>
      )}
      <View style={[s.row, { alignItems: 'stretch' }]}>
        {levels && <Figure label="المتاح" value={available} color={color} />}
        {levels && <Figure label="المحجوز" value={reserved} color={colors.warning} />}
        <Figure label="الموجود" value={on_hand} color={colors.text} />
      </View>
      <Text style={[s.muted, { textAlign: 'center' }]}>
        {levels ? `الموجود ${on_hand} = المتاح ${available} + المحجوز ${reserved}` : `الموجود ${on_hand}`}
      </Text>
    </View>
  );
}

/**
 * Each figure takes an equal share of the row, so one alone fills it and three get a third each,
 * less the gaps.
 */
function Figure({ label, value, color }: { label: string; value: number; color: string }) {
  const { colors, s } = useTheme();
  return (
    <View
      style={{
        flex: 1,
        alignItems: 'center',
        paddingVertical: 10,
        borderRadius: 16,
        backgroundColor: colors.soft,
      }}
    >
      <Count value={value} color={color} />
      <Text style={[s.muted, { textAlign: 'center' }]}>{label}</Text>
    </View>
  );
}

/** Counts up from nothing once the sheet has risen. */
function Count({ value, color }: { value: number; color: string }) {
  // When this is false the number stands at its value from the first render.
  const motion = useMotion();
  // Read only on mount. A later change of `value` reaches the screen through the effect below.
  const [shown, setShown] = useState(motion ? 0 : value);
  useEffect(() => {
    // The wait of 120 ms lets the sheet begin to rise before the digits roll. Without motion the
    // delay is 0, and on mount it sets the value already shown.
    const start = setTimeout(() => setShown(value), motion ? 120 : 0);
    // Drops a pending update when the value changes or the sheet closes, so an old number cannot
    // arrive late.
    return () => clearTimeout(start);
  }, [value, motion]);
  return (
    <RollingNumber
      value={shown}
      format={String}
      style={{ fontSize: 26, fontWeight: '700', textAlign: 'center', fontVariant: ['tabular-nums'], color }}
    />
  );
}
