/*
 * Draws the head of a transfer's details: its mark, kind, reference and status, then the other
 * party, then the cash or the goods. The transfer flows down unchanged; is_sender picks which side
 * to name, and kind picks one of two cards. Both cards sit in one View, so onPlace reports the
 * same spot whichever is drawn. Masking and the accepting caption go to the cash card alone.
 */
import { type LayoutChangeEvent, View } from 'react-native';
import { maskedAmount } from '@/domain/money';
import type { PeerTransferDetails } from '@/domain/records/peer';
import { peerKindName, peerLook } from '@/peers/rules/vocabulary';
import { Amount } from '@/peers/widgets/amount';
import { Fact } from '@/peers/widgets/fact';
import { GoodsLine } from '@/peers/widgets/goods-line';
import { PeerTransferMark } from '@/peers/widgets/peer-transfer-mark';
import { RecipientSummary } from '@/peers/widgets/recipient-summary';
import { Card } from '@/ui/controls/card';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface TransferSummaryProps {
  transfer: PeerTransferDetails;
  hidden: boolean;
  /**
   * Changes the caption above a cash amount and nothing else.
   */
  isAccepting: boolean;
  /** Told where the amount or the goods stand. */
  onPlace: (event: LayoutChangeEvent) => void;
}

/** What a transfer is: it stands above every step that can be taken with it. */
export function TransferSummary({ transfer, hidden, isAccepting, onPlace }: TransferSummaryProps) {
  const { s } = useTheme();
  // The party shown is the one opposite the viewer: with is_sender true it is receiver_name and
  // destination_name, otherwise sender_name and source_name.
  const { kind, status, is_sender } = transfer;
  return (
    <>
      <PeerTransferMark kind={kind} phase={status === 'accepted' ? 'accepted' : 'idle'} />
      <View style={[s.row, { gap: 12 }]}>
        <View style={{ flex: 1 }}>
          <Text style={s.heading}>{peerKindName(kind)}</Text>
          <Text style={s.muted}>{transfer.reference}</Text>
        </View>
        <View style={{ flexShrink: 0 }}>
          <StatusBadge {...peerLook(status)} />
        </View>
      </View>
      <RecipientSummary
        name={is_sender ? transfer.receiver_name : transfer.sender_name}
        warehouse={is_sender ? transfer.destination_name : transfer.source_name}
      />
      <View onLayout={onPlace}>
        {kind === 'cash' ? (
          <CashSummary transfer={transfer} hidden={hidden} isAccepting={isAccepting} />
        ) : (
          <Goods transfer={transfer} />
        )}
      </View>
    </>
  );
}

/**
 * Rows are keyed by product_id, so a product has to appear once in items. The total is read from
 * units and item_count and not added up from the rows.
 */
const Goods = ({ transfer: { items, units, item_count } }: Pick<TransferSummaryProps, 'transfer'>) => (
  <Card style={{ gap: 10 }}>
    {items.map((item) => (
      <GoodsLine key={item.product_id} product={item} qty={item.qty} />
    ))}
    <Fact strong name="الإجمالي" value={`${units} قطعة · ${item_count} منتجات`} />
  </Card>
);

function CashSummary({ transfer, hidden, isAccepting }: Omit<TransferSummaryProps, 'onPlace'>) {
  const { colors, s } = useTheme();
  // Either balance may be absent, and its line is then left out. The check is != null, so a
  // balance of 0 still gets its line.
  const { currency, own_balance_before: before, own_balance_after: after } = transfer;
  const m = maskedAmount(hidden, currency);
  return (
    <Card style={{ gap: 6 }}>
      <Text style={s.muted}>{isAccepting ? 'المبلغ الذي استلمته فعلياً' : 'المبلغ المنقول'}</Text>
      <View style={[s.row, { alignItems: 'baseline' }]}>
        <Amount large value={transfer.amount} hidden={hidden} />
        {currency ? <Text style={{ color: colors.muted }}>{currency}</Text> : null}
      </View>
      {before != null && <Fact name="عهدتك قبل الاعتماد" value={m(before)} />}
      {after != null && <Fact strong name="عهدتك بعد الاعتماد" value={m(after)} />}
    </Card>
  );
}
