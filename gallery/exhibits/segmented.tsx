/*
 * Draws the Segmented control in several states within one exhibit. Choices holds three selections
 * in state and hands each control its value and setter, so a pick goes through the setter and
 * comes back as the new value.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Segmented } from '@/kit/choice/segmented';
import type { Exhibit } from '../exhibit';

const periods = [
  { key: 'day', label: 'اليوم' },
  { key: 'week', label: 'الأسبوع' },
  { key: 'month', label: 'الشهر' },
];
/**
 * The counts in brackets are part of the label text, and they add up by hand: 3 + 12 + 9 = 24.
 */
const supplies = [
  { key: 'all', label: 'الكل (24)' },
  { key: 'waiting', label: 'بانتظار الموافقة (3)' },
  { key: 'ready', label: 'جاهزة (12)' },
  { key: 'done', label: 'مستلمة (9)' },
];
const reasons = [
  { key: 'closed', label: 'مغلق' },
  { key: 'late', label: 'وصل متأخراً' },
  { key: 'address', label: 'العنوان ناقص' },
  { key: 'money', label: 'لا يملك المبلغ', disabled: true },
  { key: 'other', label: 'سبب آخر' },
];

function Choices() {
  const [period, setPeriod] = useState('week');
  const [supply, setSupply] = useState('ready');
  const [reason, setReason] = useState('late');
  // Spread into three controls, so they share one value: picking 'day' in the plain or the onDark
  // one moves the disabled one too.
  const choice = { label: 'الفترة', options: periods, value: period, onChange: setPeriod };
  return (
    <View style={{ gap: 20 }}>
      <Segmented {...choice} testID="periods" />
      <View style={{ padding: 16, borderRadius: 24, backgroundColor: '#0f4a2b' }}>
        <Segmented {...choice} onDark />
      </View>
      <Segmented {...choice} disabled />
      <Segmented label="الحالة" options={supplies} value={supply} onChange={setSupply} />
      <Segmented label="السبب" options={reasons} value={reason} onChange={setReason} />
    </View>
  );
}

export const exhibits: Exhibit[] = [{ name: 'segmented', draw: () => <Choices /> }];
