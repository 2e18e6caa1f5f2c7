/*
 * Shows one section of the statement with its total and its entries grouped by day. The snapshot
 * supplies the entries at first, and the full statement from useFullStatement replaces them once
 * it is there. Both have the form that entriesOf and totalOf read, so the drawing below does not
 * depend on the source. Entries are revealed in steps, and one that has an order leads to it
 * through onOrder.
 */
import { useState } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { date } from '@/domain/date-text';
import { money } from '@/domain/money';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { Id } from '@/domain/records/vocabulary';
import { BackBar } from '@/ui/controls/back-bar';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { Empty } from '@/ui/controls/empty';
import { Hero } from '@/ui/controls/hero';
import { Icon } from '@/ui/icons/icon';
import { ListLoading } from '@/ui/loading/list-loading';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import {
  booksOf,
  type Entry,
  entriesOf,
  entryDays,
  sectionOf,
  sections,
  totalOf,
} from './statement-sections';
import { type StatementCopy, useFullStatement } from './use-full-statement';

/**
 * Both the first portion and the step of the button for more: 120 entries show 50, then 100, then
 * all of them, and the button goes.
 */
const PAGE = 50;

/**
 * The section arrives as plain text and has to pass through sectionOf before it can index
 * sections.
 */
interface LedgerScreenProps {
  data: CaptainSnapshot;
  section: string;
  readonly: boolean;
  copy: StatementCopy;
  onBack: () => void;
  onOrder: (id: Id) => void;
}

/** One section of the captain's statement, entry by entry. */
export function LedgerScreen({ data, section: key, readonly, copy, onBack, onOrder }: LedgerScreenProps) {
  const { s } = useTheme();
  const [shown, setShown] = useState(PAGE);
  // The notice is an empty text when there is nothing to tell. In readonly mode it is shown
  // without the button that calls again.
  const { statement, notice, isLoading, again } = useFullStatement(data.captain.id, readonly, copy);
  const section = sectionOf(key);
  const { title, icon } = sections[section];
  const currency = data.settings.currency ?? '';
  // Without a statement the books come from the snapshot, so a slow or failed load still leaves
  // something to read. The line about the latest details stays until the statement arrives.
  const books = statement ?? booksOf(data);
  // The full list of the section; only the day groups are cut to the shown number, while the
  // hero's total is taken from the books and does not grow with each press.
  const entries = entriesOf(books, section);
  const amount = (value: number) => money(value, currency);

  // The loading placeholder is shorter when entries are already visible, 1 row against 3. Empty
  // waits for the loading to end, so it does not claim there is nothing while the answer is on its
  // way.
  return (
    <ScrollView contentContainerStyle={s.content}>
      <BackBar label="رجوع إلى حسابي" onPress={onBack} />
      <Hero label={`مجموع ${title}`} value={amount(totalOf(books, section))} icon={icon} />
      {isLoading && <ListLoading label="جارٍ تحميل كشف الحساب الكامل" count={entries.length > 0 ? 1 : 3} />}
      {notice !== '' && (
        <View role="alert" style={[s.notice, { gap: 10 }]}>
          <Text>{notice}</Text>
          {!readonly && <Button outline label="إعادة المحاولة" onPress={() => void again()} />}
        </View>
      )}
      {!statement && <Text style={s.muted}>تظهر أحدث التفاصيل المتاحة إلى حين تحميل الكشف الكامل.</Text>}
      {entryDays(entries.slice(0, shown)).map((day) => (
        <View key={day.title} style={{ gap: 8 }}>
          <View style={[s.row, { justifyContent: 'space-between' }]}>
            <Text style={{ fontWeight: '700' }}>{day.title}</Text>
            <Text style={[s.muted, { flexShrink: 0 }]}>{amount(day.sum)}</Text>
          </View>
          <Card style={{ paddingVertical: 4 }}>
            {day.entries.map((entry, index) => (
              <EntryRow
                key={entry.id}
                entry={entry}
                amount={amount(entry.amount)}
                isFirst={index === 0}
                onOrder={onOrder}
              />
            ))}
          </Card>
        </View>
      ))}
      {entries.length > shown && <Button outline label="عرض المزيد" onPress={() => setShown(shown + PAGE)} />}
      {!isLoading && entries.length === 0 && <Empty />}
    </ScrollView>
  );
}

interface EntryRowProps {
  entry: Entry;
  amount: string;
  isFirst: boolean;
  onOrder: (id: Id) => void;
}

/**
 * Without an order the row is disabled and has no button role, but it stays accessible so that its
 * text is still read as one element.
 */
function EntryRow({ entry, amount, isFirst, onOrder }: EntryRowProps) {
  const { colors, s } = useTheme();
  // The date and the note share one line; a missing note is filtered out and leaves no dangling
  // dot.
  const { order, title, at, note, icon, isPaid } = entry;
  return (
    <Pressable
      role={order ? 'button' : undefined}
      accessible
      disabled={!order}
      onPress={() => order && onOrder(order)}
      style={({ pressed }) => [
        s.row,
        { minHeight: 60, paddingVertical: 8, opacity: pressed ? 0.7 : 1 },
        !isFirst && { borderTopWidth: 1, borderTopColor: colors.border },
      ]}
    >
      <Icon name={icon} size={20} color={isPaid ? colors.green : colors.primary} />
      <View style={{ flex: 1 }}>
        <Text>{title}</Text>
        <Text style={s.muted}>{[date(at), note].filter(Boolean).join(' · ')}</Text>
      </View>
      <Text style={{ flexShrink: 0, fontWeight: '700', fontVariant: ['tabular-nums'] }}>{amount}</Text>
    </Pressable>
  );
}
