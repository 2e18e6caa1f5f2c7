/*
 * Shows up to two ways to tell the customer about a parcel: a WhatsApp message with the details,
 * and the photo of the carrier's notice as a file. Both go through one useShareRun, so they share
 * a single error line and cannot run at the same time.
 */
import { View } from 'react-native';
import type { ShippingReceipt } from '@/domain/records/shipping';
import { PillButton } from '@/shipping/widgets/pill-button';
import { Row } from '@/shipping/widgets/row';
import { FieldError } from '@/ui/fields/field-error';
import { openWhatsApp } from './open-whatsapp';
import { noticeWhatsApp, type ShareContext } from './share-context';
import { shareNoticeImage } from './share-notice-image';
import { useShareRun } from './use-share-run';

interface ShareActionsProps {
  context: ShareContext;
  /**
   * Null leaves the photo button out altogether, while the message can still be sent.
   */
  receipt: ShippingReceipt | null;
  readonly: boolean;
  testID?: string;
}

/** Tells the customer about the parcel: by message, and with the photo of the carrier's notice. */
export function ShareActions({ context, receipt, readonly, testID = 'shipping-share' }: ShareActionsProps) {
  // The key in busy tells which button shows progress. A press on the other one meanwhile is
  // dropped by run, not queued.
  const { busy, error, run } = useShareRun();
  return (
    <View testID={testID} style={{ gap: 6 }}>
      <Row wrap>
        <PillButton
          kind="outline"
          icon="wa"
          label="واتساب للزبون"
          disabled={readonly}
          busy={busy === 'wa'}
          onPress={() => void run('wa', () => openWhatsApp(noticeWhatsApp(context)))}
        />
        {receipt && (
          <PillButton
            kind="outline"
            icon="receipt"
            label="مشاركة صورة الإشعار"
            disabled={readonly}
            busy={busy === 'img'}
            onPress={() => void run('img', () => shareNoticeImage(context.order, receipt))}
          />
        )}
      </Row>
      <FieldError message={error} />
    </View>
  );
}
