/*
 * Ends the deposit sheet: a footer for a receipt, and a body and footer for a declined deposit.
 * They only show what was recorded and offer to close or share, so nothing here writes to the
 * deposit.
 */
import type { Ref } from 'react';
import { View } from 'react-native';
import { receiptShareText } from '@/domain/deposits/deposit-receipt';
import { money } from '@/domain/money';
import type { DepositReceipt, InvestDeposit } from '@/domain/records/wallet';
import { rtlRow } from '@/kit/text/layout';
import { share } from '@/platform/share';
import { Button } from '@/ui/controls/button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { DepositMark } from '@/wallet/deposits/widgets/deposit-mark';
import { FadeIn } from '@/wallet/widgets/fade-in';
import { LARGE_TEXT, useReadingScale } from '@/wallet/widgets/use-reading-scale';

interface ReceiptFooterProps {
  receipt: DepositReceipt;
  /**
   * Decides how closing is offered: a filled button that says done after a fresh receipt, an
   * outlined one that says back for an older one. Both call close.
   */
  isFresh: boolean;
  close: () => void;
}

/**
 * Sharing is started without waiting, and its rejection is swallowed, so a share that fails leaves
 * the receipt in place with no message.
 */
export function ReceiptFooter({ receipt, isFresh, close }: ReceiptFooterProps) {
  const isLarge = useReadingScale() >= LARGE_TEXT;
  // Side by side, flex 1 gives both buttons the same width. Stacked for large text they take no
  // flex, and keep their natural height in the column.
  const each = isLarge ? undefined : { flex: 1 };
  return (
    <FadeIn>
      <View style={isLarge ? { gap: 10 } : [rtlRow, { gap: 10 }]}>
        {isFresh ? (
          <Button label="تم" onPress={close} style={each} />
        ) : (
          <Button outline label="رجوع" onPress={close} style={each} />
        )}
        <Button
          outline
          icon="share"
          label="مشاركة"
          onPress={() => void share.text(receiptShareText(receipt)).catch(() => undefined)}
          style={each}
        />
      </View>
    </FadeIn>
  );
}

interface DeclinedBodyProps {
  /**
   * Its amount is the one asked for, as nothing was received. The reason is quoted only if there
   * is one.
   */
  deposit: InvestDeposit;
  currency: string;
  headRef: Ref<View>;
}

/** Nothing was received, and nothing has changed. */
export function DeclinedBody({ deposit, currency, headRef }: DeclinedBodyProps) {
  const { s } = useTheme();
  // The const assertion keeps the type at the literal center; widened to string it would not fit a
  // text style.
  const centred = { textAlign: 'center' } as const;
  return (
    <FadeIn rise>
      <View style={{ alignItems: 'center', gap: 10, paddingVertical: 8 }}>
        <DepositMark size={64} tone="warning" icon="xc" />
        <View ref={headRef} accessible role="heading">
          <Text style={[s.heading, centred]}>سُجّل تعذّر الاستلام</Text>
        </View>
        <Text style={centred}>{`${deposit.name} · ${money(deposit.amount, currency)}`}</Text>
        {deposit.decline_reason && <Text style={centred}>{`السبب: «${deposit.decline_reason}»`}</Text>}
        <Text style={[s.muted, centred]}>
          لم يُستلم أي مبلغ: لم تتغيّر عهدتك ولا محفظتها. يظهر السبب لصاحبة الطلب وللإدارة.
        </Text>
      </View>
    </FadeIn>
  );
}

export const DeclinedFooter = ({ close }: { close: () => void }) => (
  <FadeIn>
    <Button label="تم" onPress={close} />
  </FadeIn>
);
