/*
 * Puts a header, an instruction and the camera for the amended notice on one screen. The photo's
 * state belongs to the parent, and results go back up through `onAmend` and `onBusy`.
 */
import { View } from 'react-native';
import type { Order } from '@/domain/records/order';
import type { CapturedReceipt } from '@/shipping/photo/captured-receipt';
import { ShippingReceiptCapture } from '@/shipping/photo/shipping-receipt-capture';
import type { NoticePhoto } from '@/shipping/photo/use-notice-photo';
import { Text } from '@/ui/text/text';
import { StepHeader } from './step-header';

interface UpdateStepProps {
  order: Order;
  /**
   * Spread into the capture before the named props, so `onAmend` takes the place of any `onChange`
   * in it; the parent's handler has to pass the value on to the photo itself.
   */
  photo: NoticePhoto;
  readonly: boolean;
  /**
   * Holds only the way back; the capture is given `readonly` instead.
   */
  locked: boolean;
  onBack: () => void;
  onBusy: (isBusy: boolean) => void;
  onAmend: (value: CapturedReceipt | null) => void;
}

/** The notice that names the parcel's new customer. */
export const UpdateStep = ({ order, photo, readonly, locked, onBack, onBusy, onAmend }: UpdateStepProps) => (
  <View style={{ gap: 14 }}>
    <StepHeader title="تحديث إشعار الشحن" glyph="parcel" tone="warning" disabled={locked} onBack={onBack} />
    <Text style={{ fontSize: 14 }}>
      بعد أن تحدّث اسم المستلم عند الشركة، صوّر الإشعار الجديد. يحلّ محل الإشعار القديم ويصل إلى المسوّق.
    </Text>
    <ShippingReceiptCapture
      {...photo}
      order={order}
      kind="updated"
      onChange={onAmend}
      onBusy={onBusy}
      readonly={readonly}
      title="صوّر الإشعار المعدّل"
      hint="الإشعار الذي يحمل اسم المستلم الجديد عند الشركة."
    />
  </View>
);
