/*
 * Renders the body of the accept step: for cash a preview of the captain's balance before and
 * after, then a notice to count first. It fetches nothing itself. The parent passes the preview in
 * and judges it with isSameMoney before it enables the confirm buttons. Until a preview is there,
 * a cash transfer gets a waiting line, with a reload button only when onReload is given.
 */
import { View } from 'react-native';
import { maskedAmount } from '@/domain/money';
import type { PeerContext, PeerTransferDetails } from '@/domain/records/peer';
import { Fact } from '@/peers/widgets/fact';
import { PeerWaiting } from '@/peers/widgets/peer-waiting';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface AcceptFormProps {
  transfer: PeerTransferDetails;
  hidden: boolean;
  /** The captain's own account, for a cash transfer. */
  preview?: PeerContext;
  /** Asks for the preview again after a failure. */
  onReload?: () => void;
}

/** Whether the captain's account and the transfer speak of the same money. */
export const isSameMoney = (preview: PeerContext | undefined, { currency }: PeerTransferDetails): boolean =>
  preview !== undefined && !preview.currency_mismatch && (preview.currency || '') === (currency || '');

export function AcceptForm({ transfer, hidden, preview, onReload }: AcceptFormProps) {
  const { s } = useTheme();
  const moved =
    transfer.kind === 'cash'
      ? 'ينقل العهدة من حساب المرسل إلى حسابك'
      : 'ينقل الكميات من مستودع المرسل إلى مستودعك';
  return (
    <>
      {transfer.kind === 'cash' &&
        (preview ? (
          <Preview transfer={transfer} hidden={hidden} preview={preview} />
        ) : (
          <>
            <PeerWaiting label="نحمّل معاينة عهدتك" />
            {onReload && <Button outline icon="refresh" label="إعادة تحميل المعاينة" onPress={onReload} />}
          </>
        ))}
      <View style={s.notice}>
        <Text style={{ fontWeight: '700' }}>أكّد بعد العدّ والاستلام الفعلي</Text>
        <Text style={{ fontSize: 14 }}>
          {`هذا التأكيد ${moved}. عند وجود فرق، ارجع واختر «إبلاغ عن اختلاف».`}
        </Text>
      </View>
    </>
  );
}

function Preview({
  transfer,
  hidden,
  preview,
}: Required<Pick<AcceptFormProps, 'transfer' | 'hidden' | 'preview'>>) {
  const { colors, s } = useTheme();
  // Both figures are written in the transfer's currency, not the preview's. The card is drawn even
  // when the two differ, but then isSameMoney is false and the parent keeps confirming disabled.
  const m = maskedAmount(hidden, transfer.currency);
  // Number on both sides of the sum below keeps + an addition should either value be text: '100'
  // and '50' give 150, not '10050'.
  const { balance } = preview.cash;
  return (
    <Card style={{ gap: 8 }}>
      <Fact name="عهدتك الحالية قبل الاستلام" value={m(balance)} />
      <Fact strong name="عهدتك المتوقعة بعد الاعتماد" value={m(Number(balance) + Number(transfer.amount))} />
      <Text style={s.muted}>معاينة لحسابك فقط. يثبت الإيصال القيم الفعلية عند اعتماد الخادم.</Text>
      {preview.warning ? (
        <Text style={{ fontSize: 14, color: colors.warning }}>{preview.warning}</Text>
      ) : null}
    </Card>
  );
}
