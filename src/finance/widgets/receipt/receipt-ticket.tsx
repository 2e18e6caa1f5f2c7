/*
 * Draws one custody movement as a ticket: its kind, title and signed amount on top, then the
 * reason, the facts it has and the balance before and after. The amount is turned into a number
 * once, and its sign and its size are formatted separately. The amounts, net and fee included, go
 * through the formatter m from the caller, so the ticket follows whatever format is in use there.
 * Rows for facts that are missing are left out.
 */
import { View } from 'react-native';
import { when } from '@/domain/damascus';
import type { AmountFormat } from '@/domain/money';
import type { CustodyEntry } from '@/domain/records/custody';
import { KindMark } from '@/finance/widgets/kind-mark';
import { signedMoney, signOf } from '@/finance/widgets/signed-money';
import { StateGlyph } from '@/kit/feedback/state-glyph';
import { figures } from '@/kit/finance/figures';
import { CopyButton } from '@/ui/controls/copy-button';
import { Ticket, TicketLine, TicketRow, TicketTear } from '@/ui/controls/ticket';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { fitFont } from '@/ui/theme/fit-font';
import { useTheme } from '@/ui/theme/use-theme';
import { entryNumber } from './receipt-text';

interface Props {
  entry: CustodyEntry;
  m: AmountFormat;
}

/** The values that this movement has, by their names. */
function factsOf(entry: CustodyEntry, m: AmountFormat): [label: string, value: string][] {
  // Numbers are tested against null, not for truth, so a fee of 0 still gets its row. The two text
  // facts are passed as they are and drop out when they are empty.
  const { order_no, request_no, deposit_no, peer_reference, party, net, fee } = entry;
  const facts: [string, string | false | null | undefined][] = [
    ['الطلب', order_no != null && `#${order_no}`],
    ['طلب القبض', request_no != null && `#${request_no}`],
    ['إيداع المحفظة', deposit_no != null && `OV-DEP-${deposit_no}`],
    ['التحويل بين الكباتن', peer_reference],
    ['الطرف', party],
    ['الصافي للمسوّقة', net != null && m(net)],
    ['الأجرة', fee != null && m(fee)],
  ];
  // Removes false, null, undefined and empty text, and tells the type checker that the values left
  // are strings. The order of the list above is the order of the rows.
  return facts.filter((fact): fact is [string, string] => Boolean(fact[1]));
}

/** One movement on a slip: how much, why, and what it did to the balance. */
export function ReceiptTicket({ entry, m }: Props) {
  const { colors, s } = useTheme();
  // The amount may come as text, such as '-120000.5', so it is converted before it is compared or
  // made absolute.
  const amount = Number(entry.amount);
  // For -120000.5 the sign is − and m formats 120000.5, so the minus isn't written twice. Zero
  // gets − from signOf, but signedMoney drops the sign when the magnitude starts with a lone 0, as
  // in 0 or 0.5.
  const size = signedMoney(signOf(amount), m(Math.abs(amount)));
  // Starts with its own space, so a title without an order number ends cleanly.
  const order = entry.order_no ? ` #${entry.order_no}` : '';
  return (
    <Ticket testID="entry-ticket">
      <View style={{ alignItems: 'center', gap: 6 }}>
        <KindMark kind={entry.kind} size={48} />
        <Text style={{ fontWeight: '700', textAlign: 'center' }}>{entry.title + order}</Text>
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          style={{
            fontSize: fitFont(size, 30),
            fontWeight: '700',
            ...figures,
            textAlign: 'center',
          }}
        >
          {size}
        </Text>
        <Text style={[s.muted, { textAlign: 'center' }]}>{when(entry.at)}</Text>
        <Standing isBackfilled={entry.backfilled} />
      </View>
      <TicketTear />
      <View style={{ gap: 2, padding: 12, borderRadius: 14, backgroundColor: colors.soft }}>
        <Text style={{ fontSize: 14, fontWeight: '700' }}>لماذا تغيّر رصيدي؟</Text>
        <Text style={{ fontSize: 14 }}>{entry.why}</Text>
      </View>
      <TicketRow
        label="رقم الحركة"
        value={<CopyButton value={entryNumber(entry)} label="رقم الحركة" showsValue />}
      />
      {factsOf(entry, m).map(([label, value]) => (
        <TicketRow key={label} label={label} value={value} />
      ))}
      <TicketLine />
      <TicketRow label="الرصيد قبل" value={m(entry.before)} />
      <TicketRow strong label="الرصيد بعد" value={m(entry.after)} />
    </Ticket>
  );
}

/**
 * Says whether the movement was carried over from the earlier record or approved. The glyph and
 * the words share one ink; the fill changes with it.
 */
function Standing({ isBackfilled }: { isBackfilled: boolean }) {
  const { colors, s } = useTheme();
  const ink = isBackfilled ? colors.muted : colors.green;
  return (
    <View
      style={[
        s.row,
        {
          gap: 6,
          minHeight: 30,
          paddingHorizontal: 12,
          borderRadius: 15,
          backgroundColor: isBackfilled ? colors.soft : colors.successFill,
        },
      ]}
    >
      {isBackfilled ? (
        <Icon name="undo" size={16} color={ink} />
      ) : (
        <StateGlyph meaning="done" size={18} color={ink} />
      )}
      <Text style={{ fontSize: 13, fontWeight: '700', color: ink }}>
        {isBackfilled ? 'مُرحّلة من السجل السابق' : 'معتمدة'}
      </Text>
    </View>
  );
}
