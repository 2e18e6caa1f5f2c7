import { type BarcodeType, CameraView, useCameraPermissions } from 'expo-camera';
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { foreground } from './foreground';

/** Once blocked, only the application's page in the phone's settings can allow the camera. */
export type CameraPermission = 'unknown' | 'granted' | 'denied' | 'blocked';

export interface CameraHandle {
  /** Gives the file of a JPEG picture. */
  takePhoto(): Promise<string>;
}

export interface CameraProps {
  ref?: Ref<CameraHandle>;
  torch?: boolean;
  style?: StyleProp<ViewStyle>;
  onReady?: () => void;
  /** The camera cannot start. */
  onError?: () => void;
  /** Barcodes are only looked for while someone wants them; the same one comes again as long as it is seen. */
  onCode?: (text: string) => void;
}

const barcodeTypes: BarcodeType[] = [
  'ean13',
  'ean8',
  'upc_a',
  'upc_e',
  'code128',
  'code39',
  'code93',
  'itf14',
  'codabar',
];

/** What the camera on the back of the phone sees. */
export function Camera({ ref, torch, style, onReady, onError, onCode }: CameraProps) {
  const view = useRef<CameraView>(null);

  useImperativeHandle(ref, () => ({
    async takePhoto() {
      const photo = await view.current?.takePictureAsync({ quality: 0.7, exif: false });
      if (!photo?.uri) throw new Error('The camera gave no picture');
      return photo.uri;
    },
  }));

  return (
    <CameraView
      ref={view}
      style={style}
      facing="back"
      enableTorch={torch}
      // The largest picture would not get through a slow line.
      pictureSize="1600x1200"
      barcodeScannerSettings={{ barcodeTypes }}
      onBarcodeScanned={onCode && (({ data }) => data !== '' && onCode(data))}
      onCameraReady={onReady}
      onMountError={onError}
    />
  );
}

export function useCameraPermission(): { status: CameraPermission; request(): Promise<void> } {
  const [permission, ask, read] = useCameraPermissions();

  // The captain may come back from the settings, where the answer was changed.
  useEffect(
    () =>
      foreground.onChange((state) => {
        if (state === 'active') read().catch(() => undefined);
      }),
    [read],
  );

  return {
    status: permission ? statusOf(permission) : 'unknown',
    async request() {
      await ask();
    },
  };
}

function statusOf(permission: { granted: boolean; canAskAgain: boolean }): CameraPermission {
  if (permission.granted) return 'granted';
  return permission.canAskAgain ? 'denied' : 'blocked';
}
