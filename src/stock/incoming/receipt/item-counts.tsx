import { useState } from 'react';
import { Pressable, View } from 'react-native';
import type { WarehouseTransferItem } from '@/domain/records/stock';
import { touch } from '@/kit/text/layout';
import { TextField } from '@/ui/fields/text-field';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { countOf, type ReceiptField, receiptFields } from './receipt-payload';

const LONGEST_COUNT = 10;

const [sound, ...differences] = receiptFields;

interface Props {
  item: WarehouseTransferItem;
  counts: Partial<Record<ReceiptField, string>>;
  /** All that was on its way is counted. */
  isAccounted: boolean;
  canType: boolean;
  onType: (field: ReceiptField, text: string) => void;
}

/** How many pieces of a product arrived. What is wrong with some of them has its fields only where there are any. */
export function ItemCounts({ item, counts, isAccounted, canType, onType }: Props) {
  const { colors, s } = useTheme();
  const [isOpen, setOpen] = useState(false);
  const { name, remaining, shipped } = item;
  // What came on top may still be told once nothing is on its way.
  const possible = differences.filter(([field]) => remaining > 0 || field === 'excess');

  const field = ([key, label]: (typeof receiptFields)[number], fill: string) => (
    <View key={key} style={{ flex: key === sound[0] ? undefined : 1, width: 84, gap: 2 }}>
      <Text style={[s.muted, { textAlign: 'center' }]}>{label}</Text>
      <TextField
        label={`${label} ${name}`}
        inputMode="numeric"
        selectTextOnFocus
        maxLength={LONGEST_COUNT}
        value={counts[key] ?? ''}
        onChange={(text) => onType(key, text)}
        disabled={!canType}
        style={{
          minHeight: 50,
          paddingHorizontal: 4,
          fontSize: 18,
          textAlign: 'center',
          fontVariant: ['tabular-nums'],
          backgroundColor: countOf(counts[key]) > 0 ? fill : colors.card,
        }}
      />
    </View>
  );

  return (
    <View
      style={{
        gap: 4,
        padding: 12,
        paddingBottom: isOpen ? 12 : 0,
        borderRadius: 16,
        borderWidth: 1,
        borderColor: colors.border,
      }}
    >
      <View style={[s.row, { gap: 12 }]}>
        <View style={{ flex: 1 }}>
          <Text style={{ fontSize: 15, fontWeight: '700' }}>{name}</Text>
          <Text style={s.muted}>{`في الطريق ${remaining} من ${shipped}`}</Text>
        </View>
        {remaining > 0 && field(sound, isAccounted ? colors.successFill : colors.card)}
      </View>
      {isOpen ? (
        <View style={s.row}>{possible.map((one) => field(one, colors.warningFill))}</View>
      ) : (
        <Pressable
          role="button"
          aria-label={`فرق في ${name}`}
          disabled={!canType}
          onPress={() => setOpen(true)}
          style={({ pressed }) => [
            s.row,
            { alignSelf: 'flex-end', gap: 6, minHeight: touch, opacity: pressed ? 0.6 : 1 },
          ]}
        >
          <Icon name="plus" size={16} color={colors.muted} />
          <Text style={{ fontSize: 14, color: colors.muted }}>
            {`${possible.map(([, label]) => label).join(' أو ')}؟`}
          </Text>
        </Pressable>
      )}
    </View>
  );
}
