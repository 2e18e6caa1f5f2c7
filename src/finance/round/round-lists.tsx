/*
 * Defines the three lists of a round and the sheet that shows the orders of one of them. The
 * records of the lists differ in shape, so entriesOf turns them into one kind of row with its
 * details already rendered, and the sheet draws all of them alike. The keys of the lists are also
 * property names of the preview, which lets the round screen count each list without a case of its
 * own.
 */
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { clock, windowLabel } from '@/domain/damascus';
import type { IconName } from '@/domain/looks';
import type { AmountFormat } from '@/domain/money';
import type { RoundPreview } from '@/domain/records/custody';
import type { Id } from '@/domain/records/vocabulary';
import { figures } from '@/kit/finance/figures';
import { Empty } from '@/ui/controls/empty';
import { StatusBadge } from '@/ui/controls/status-badge';
import { BackSheet } from '@/ui/sheet/back-sheet';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * A new key needs an array of the same name in the preview, a row in roundLists and a branch in
 * entriesOf, whose last return takes whatever was not matched before.
 */
export type RoundList = 'delivered' | 'postponed' | 'returns';

/** What a round counts, and what it calls the orders behind each count. */
export const roundLists: readonly { key: RoundList; title: string; heading: string; icon: IconName }[] = [
  { key: 'delivered', title: 'سُلّمت للزبائن', heading: 'سُلّمت للزبائن', icon: 'checkc' },
  { key: 'postponed', title: 'مؤجلة ومواعيدها', heading: 'الطلبات المؤجلة', icon: 'hourglass' },
  { key: 'returns', title: 'طرود يجب إرجاعها', heading: 'طرود يجب إرجاعها', icon: 'undo' },
];

interface Entry {
  order_id: Id;
  order_no: number;
  customer: string;
  /**
   * Rendered in advance because each list tells something else: time and amount, delivery window
   * and confirmation, or pieces and status.
   */
  facts: ReactNode;
}

function entriesOf(preview: RoundPreview, list: RoundList, m: AmountFormat): Entry[] {
  // The only list that shows money, and so the only use of the formatter. The id, number and
  // customer reach the row through the spread, so the record must carry them under the same names.
  if (list === 'delivered')
    return preview.delivered.map((order) => ({
      ...order,
      facts: (
        <>
          <Fact text={clock(order.at)} />
          <Text style={{ fontSize: 14, fontWeight: '700', ...figures }}>{m(order.amount)}</Text>
        </>
      ),
    }));
  if (list === 'postponed')
    return preview.postponed.map((order) => ({
      ...order,
      facts: (
        <>
          <Fact text={windowLabel(order.deliver_from, order.deliver_to)} />
          <StatusBadge
            tone={order.confirmed ? 'success' : 'warning'}
            label={order.confirmed ? 'مؤكد' : 'مقترح'}
          />
        </>
      ),
    }));
  // Left for the returns. Whatever is not marked as returned is labelled cancelled, so a further
  // status would need its own word here.
  return preview.returns.map((order) => ({
    ...order,
    facts: <Fact text={`${order.pieces} قطعة · ${order.status === 'returned' ? 'مرتجع' : 'ملغى'}`} />,
  }));
}

/**
 * Calls a hook, so it has to be rendered as an element. Called as a plain function inside the
 * maps, it would make the number of hooks follow the number of orders.
 */
const Fact = ({ text }: { text: string }) => (
  <Text style={[useTheme().s.muted, { fontSize: 12 }]}>{text}</Text>
);

interface Props {
  preview: RoundPreview;
  list: RoundList;
  m: AmountFormat;
  onClose: () => void;
  onOrder: (id: Id) => void;
}

/** The orders behind one count of a round. */
export function RoundListSheet({ preview, list, m, onClose, onOrder }: Props) {
  const { colors, s } = useTheme();
  // Worked out at each render, so an open sheet follows the preview when the round is loaded
  // again.
  const entries = entriesOf(preview, list, m);
  return (
    <BackSheet title={roundLists.find(({ key }) => key === list)?.heading ?? ''} onClose={onClose}>
      {list === 'returns' && (
        <Text style={s.muted}>
          طلبات خرجت معك ثم أُلغيت أو أُرجعت. تسليم الطرود يُثبت عند استلام الإدارة لها، ولا يضيف الإقفال مخزوناً.
        </Text>
      )}
      {entries.length === 0 && <Empty title="لا شيء هنا" />}
      <View>
        {entries.map(({ order_id: id, order_no: number, customer, facts }) => (
          <Pressable
            key={id}
            role="button"
            onPress={() => {
              // Clears the chosen list in the round screen; without this the sheet would stay open
              // there while the order is shown.
              onClose();
              onOrder(id);
            }}
            style={({ pressed }) => [
              s.row,
              {
                flexWrap: 'wrap',
                justifyContent: 'space-between',
                columnGap: 12,
                minHeight: 52,
                paddingVertical: 8,
                borderBottomWidth: 1,
                borderBottomColor: colors.border,
                opacity: pressed ? 0.7 : 1,
              },
            ]}
          >
            <Text style={{ fontSize: 15, fontWeight: '700' }}>{`#${number} · ${customer}`}</Text>
            <View style={[s.row, { gap: 10 }]}>{facts}</View>
          </Pressable>
        ))}
      </View>
    </BackSheet>
  );
}
