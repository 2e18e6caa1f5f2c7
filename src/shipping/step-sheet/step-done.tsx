/*
 * Shows the outcome of a recorded step: a mark, its label and, if the success carries an offer, a
 * way to share the receipt. Mark and label form one polite live region, so the result is announced
 * without interrupting.
 */
import { View } from 'react-native';
import type { ShippingReceipt } from '@/domain/records/shipping';
import { ScreenTransition } from '@/kit/content/screen-transition';
import type { ShareContext } from '@/shipping/sharing/share-context';
import { ShareOffer } from '@/shipping/sharing/share-offer';
import { OlvessaLogoLoader } from '@/ui/loading/olvessa-logo-loader';
import { Text } from '@/ui/text/text';
import type { StepSuccess } from './use-step-save';

interface StepDoneProps {
  success: StepSuccess;
  /** The newest photo known, where the step stored none. */
  receipt: ShippingReceipt | null;
  shareContext: ShareContext;
  readonly: boolean;
}

/** The step is recorded; after a handover the customer should hear of it. */
export function StepDone({ success, receipt, shareContext, readonly }: StepDoneProps) {
  // With an offer the mark shrinks from 72 to 56. The receipt stored by this very step comes
  // before the newest one known, so the customer is sent the photo of this handover.
  const { label, offer } = success;
  return (
    <ScreenTransition kind="pop" fill={false} style={{ gap: 16 }}>
      <View
        accessible
        aria-label={label}
        aria-live="polite"
        style={{ alignItems: 'center', gap: 8, paddingVertical: 12 }}
      >
        <OlvessaLogoLoader variant="done" size={offer ? 56 : 72} label="تم" />
        <Text style={{ fontSize: 18, fontWeight: '700', textAlign: 'center' }}>{label}</Text>
      </View>
      {offer && (
        <ShareOffer context={shareContext} receipt={success.receipt ?? receipt} readonly={readonly} />
      )}
    </ScreenTransition>
  );
}
