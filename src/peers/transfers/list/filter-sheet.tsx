/*
 * Lets the captain pick a status, a period and a captain, and hands them back together when the
 * footer button is pressed. Choices live in the sheet's own state, so closing it without that
 * button leaves the applied filters as they were. The period is kept apart as a name and turned
 * into dates at the moment of applying.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { damascusDay } from '@/domain/damascus';
import type { PeerCaptain } from '@/domain/records/peer';
import { radioKeys } from '@/kit/choice/radio-keys';
import { type PeerPeriod, peerPeriod } from '@/peers/rules/period';
import { peerStatus } from '@/peers/rules/vocabulary';
import { clock } from '@/platform/clock';
import { Button } from '@/ui/controls/button';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { Sheet } from '@/ui/sheet/sheet';
import { Text } from '@/ui/text/text';
import type { ListFilters } from './filters';

interface FilterSheetProps {
  filters: ListFilters;
  captains: readonly PeerCaptain[];
  close: () => void;
  apply: (filters: ListFilters) => void;
}

const periods: [PeerPeriod, string][] = [
  ['all', 'كل الفترات'],
  ['today', 'اليوم'],
  ['week', 'آخر 7 أيام'],
  ['month', 'هذا الشهر'],
];

/** Chooses anew which period is shown; everything else starts as it is applied. */
export function FilterSheet({ filters, captains, close, apply }: FilterSheetProps) {
  // The applied dates are split off and dropped, so chosen never carries from or to; on applying,
  // dates can come from peerPeriod alone.
  const [{ from: _from, to: _to, ...chosen }, setChosen] = useState(filters);
  // ListFilters holds dates and no period name, so the earlier choice is not marked here. Applying
  // without touching the period applies "all".
  const [period, setPeriod] = useState<PeerPeriod>('all');
  const choose = (change: Partial<ListFilters>) => setChosen({ ...chosen, ...change });
  const status = (key: string, label: string) => (
    <ChoiceChip key={key} label={label} on={chosen.status === key} onPress={() => choose({ status: key })} />
  );

  return (
    <Sheet
      title="تصفية العمليات"
      onClose={close}
      footer={
        <Button
          label="عرض النتائج"
          onPress={() => apply({ ...chosen, ...peerPeriod(period, damascusDay(clock.now())) })}
        />
      }
    >
      <Choices title="الحالة">
        {status('all', 'كل الحالات')}
        {Object.entries(peerStatus).map(([key, { label }]) => status(key, label))}
      </Choices>
      <Choices title="الفترة بتوقيت دمشق">
        {periods.map(([key, label]) => (
          <ChoiceChip key={key} label={label} on={period === key} onPress={() => setPeriod(key)} />
        ))}
      </Choices>
      <Choices title="الكابتن">
        <ChoiceChip
          label="كل الكباتن"
          on={chosen.captain_id === undefined}
          onPress={() => choose({ captain_id: undefined })}
        />
        {captains.map(({ id, name }) => (
          <ChoiceChip
            key={id}
            label={name}
            on={chosen.captain_id === id}
            onPress={() => choose({ captain_id: id })}
          />
        ))}
      </Choices>
      <Button
        outline
        label="إعادة ضبط الفلاتر"
        onPress={() => {
          // kind is kept because this sheet has no control for it. captain_id is left out, so it
          // reads as undefined and the chip for all captains lights up. The list itself changes
          // once the footer button is pressed.
          setChosen({ kind: filters.kind, status: 'all' });
          setPeriod('all');
        }}
      />
    </Sheet>
  );
}

const Choices = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={{ gap: 8 }}>
    <Text role="heading" style={{ fontWeight: '700' }}>
      {title}
    </Text>
    <View
      role="radiogroup"
      aria-label={title}
      {...radioKeys}
      style={{ flexDirection: 'row-reverse', flexWrap: 'wrap', gap: 8 }}
    >
      {children}
    </View>
  </View>
);
