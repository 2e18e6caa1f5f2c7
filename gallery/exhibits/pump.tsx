/*
 * Shows a meter and a counter for amounts of money, each drawn in several variants from one shared
 * value. A segmented control above them picks the amount as a string key, which is turned into a
 * number before it is passed on. All variants in an exhibit therefore change together and can be
 * compared.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Segmented } from '@/kit/choice/segmented';
import { PumpCounter } from '@/kit/pump/pump-counter';
import { PumpMeter } from '@/kit/pump/pump-meter';
import { useUITheme } from '@/kit/theme/ui-context';
import type { Exhibit } from '../exhibit';

const requests = [
  { key: '0', label: 'بلا طلب' },
  { key: '250000', label: '250,000' },
  { key: '999001', label: 'المتاح' },
  { key: '1200000', label: 'أكثر' },
];

function Meter() {
  const [requested, setRequested] = useState('250000');
  // The third request equals the available 999,001 exactly, and the last, 1,200,000, exceeds it by
  // 200,999.
  const meter = { available: 999_001, requested: Number(requested) };
  const marks = [
    { amount: 250_000, label: 'أ' },
    { amount: 500_000, label: 'ب' },
    { amount: 750_000, label: 'ج' },
  ];
  // Marks come as objects with a label or as bare numbers, and the hidden meter has none.
  return (
    <View style={{ gap: 12 }}>
      <Segmented
        label="المبلغ المطلوب"
        options={requests}
        value={requested}
        onChange={setRequested}
        maxInTrack={4}
      />
      <PumpMeter {...meter} marks={marks} testID="meter" />
      <PumpMeter {...meter} marks={[500_000]} />
      <PumpMeter {...meter} marks={marks} compact />
      <PumpMeter {...meter} hidden />
    </View>
  );
}

/**
 * Steps from three digits to four, where the first comma appears, then to a fraction and to eight
 * digits.
 */
const amounts = [
  { key: '999', label: '999' },
  { key: '1000', label: '1,000' },
  { key: '1234.5', label: '1,234.5' },
  { key: '98765432', label: '98 مليون' },
];

function Counters() {
  const { brand, surface } = useUITheme();
  const [amount, setAmount] = useState('1234.5');
  // The key must be plain digits, since Number would give NaN for the label's "1,000".
  const value = Number(amount);
  return (
    <View style={{ gap: 12 }}>
      <Segmented label="المبلغ" options={amounts} value={amount} onChange={setAmount} maxInTrack={4} />
      <PumpCounter value={value} color={brand} testID="counter" />
      <PumpCounter drum value={value} color={brand} shade={surface} size={30} />
      <PumpCounter value={value} color={brand} size={24} currency="" still />
      <PumpCounter value={value} color={brand} size={24} hidden />
    </View>
  );
}

export const exhibits: Exhibit[] = [
  { name: 'pump-counter', draw: () => <Counters /> },
  { name: 'pump-meter', draw: () => <Meter /> },
];
