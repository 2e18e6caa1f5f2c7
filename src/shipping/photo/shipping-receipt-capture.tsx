/*
 * Leads a notice from the camera to the server, showing one view at a time: camera, then picture
 * taken, then stored notice, then the panel that asks for one; the first that applies wins.
 * Picture, value and camera flag belong to the owner and are changed through callbacks, while the
 * progress of the upload lives here in useNoticeUpload.
 */
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import type { ReceiptKind } from '@/core/api/receipts';
import { api } from '@/core/backend/client';
import type { Order } from '@/domain/records/order';
import { random } from '@/platform/random';
import { TapShield } from '@/ui/controls/tap-shield';
import { FieldError } from '@/ui/fields/field-error';
import type { CapturedReceipt, TakenNotice } from './captured-receipt';
import { NoticePanel } from './notice-panel';
import { NoticePreview } from './notice-preview';
import { ShippingCamera } from './shipping-camera';
import { StoredNotice } from './stored-notice';
import { useNoticeUpload } from './use-notice-upload';

interface ShippingReceiptCaptureProps {
  order: Order;
  kind: ReceiptKind;
  /** The notice that counts, once it is stored. */
  value: CapturedReceipt | null;
  /** Null when the captain takes another picture. */
  onChange: (value: CapturedReceipt | null) => void;
  /** The picture that waits for its upload. Its owner keeps it, so that it outlives a look at another step. */
  taken: TakenNotice | null;
  onTaken: (taken: TakenNotice | null) => void;
  isCameraOpen: boolean;
  onCamera: (isOpen: boolean) => void;
  onBusy: (isBusy: boolean) => void;
  readonly?: boolean;
  /** Why the form wants a picture. */
  error?: string;
  upload?: typeof api.uploadShippingReceipt;
  title?: string;
  hint?: string;
  testID?: string;
}

/** Photographs the notice that a carrier gives for a parcel, and stores it once. */
export function ShippingReceiptCapture({
  order,
  kind,
  value,
  onChange,
  taken,
  onTaken,
  isCameraOpen,
  onCamera,
  onBusy,
  readonly = false,
  error = '',
  upload = api.uploadShippingReceipt,
  title = 'صوّر إشعار الشحن',
  hint = 'التقط صورة واضحة للإشعار الذي سلّمته لك الشركة. هذه الخطوة إلزامية.',
  testID = 'shipping-receipt',
}: ShippingReceiptCaptureProps) {
  const { send, rest, ...progress } = useNoticeUpload({
    // The request comes with the notice and is not made here, so a retry sends the same one.
    upload: ({ file, request }) => upload(order.id, file, kind, request),
    onBusy,
    onStored(receipt, { file }) {
      // The waiting picture has to go, because content looks at it before value and would keep
      // showing the preview.
      onTaken(null);
      onChange({ receipt, uri: file.uri });
    },
  });

  // The flag outlives this component, so it is cleared on unmounting; otherwise the camera would
  // be open on the next visit. The effect event calls the latest onCamera although the effect runs
  // once.
  const closeCamera = useEffectEvent(() => onCamera(false));
  useEffect(() => () => closeCamera(), []);

  // Also drops a stored value, so the owner has no notice until the new one is uploaded, even if
  // the captain cancels the camera. The reset keeps an old failure from showing on the new
  // picture.
  const takeAnother = () => {
    onTaken(null);
    onChange(null);
    rest();
    onCamera(true);
  };

  const content = () => {
    if (isCameraOpen)
      return (
        <ShippingCamera
          orderNo={order.order_no}
          kind={kind}
          onPhoto={(file) => {
            // Each picture gets an id of its own when it is taken, before any attempt to send it.
            onTaken({ file, request: random.uuid() });
            onCamera(false);
          }}
          onCancel={() => onCamera(false)}
        />
      );
    if (taken)
      return (
        <NoticePreview
          uri={taken.file.uri}
          {...progress}
          readonly={readonly}
          onUse={() => void send(taken)}
          onRetake={takeAnother}
        />
      );
    if (value) return <StoredNotice uri={value.uri} readonly={readonly} onRetake={takeAnother} />;
    return (
      <NoticePanel
        title={title}
        hint={hint}
        hasError={error !== ''}
        readonly={readonly}
        onOpen={() => onCamera(true)}
      />
    );
  };

  // The shield's key changes when the camera opens or closes and when a picture comes or goes, so
  // it is mounted afresh at each of these changes.
  return (
    <View testID={testID} style={{ gap: 6 }}>
      {content()}
      <FieldError message={error} />
      <TapShield key={isCameraOpen ? 'camera' : String(taken !== null)} />
    </View>
  );
}
