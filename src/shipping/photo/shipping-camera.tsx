/*
 * Gets the camera permission, shows a live viewfinder and hands one photo to the caller.
 * ShippingCamera picks the view by the permission status: a loader, the permission card, or
 * Viewfinder once access is granted. Viewfinder holds the state of shooting, and its shutter works
 * only after the camera has reported that it is ready. takeNotice turns the shot into a file
 * record, which leaves through onPhoto. The caller then has to close the camera, because the
 * shutter stays disabled after a success.
 */
import { useRef, useState } from 'react';
import { Animated, Pressable, useWindowDimensions, View } from 'react-native';
import { useNewestOnly } from '@/core/answers/use-newest-only';
import type { ReceiptKind } from '@/core/api/receipts';
import type { ShippingReceiptFile } from '@/domain/carriers/receipt-file';
import { glide } from '@/kit/motion/glide';
import { touch } from '@/kit/text/layout';
import { useBack } from '@/platform/back';
import { Camera, type CameraHandle, useCameraPermission } from '@/platform/camera';
import { useIsBehindCard } from '@/platform/card';
import { files } from '@/platform/files';
import { Touchable } from '@/shipping/widgets/touchable';
import { Icon } from '@/ui/icons/icon';
import { OlvessaLogoLoader } from '@/ui/loading/olvessa-logo-loader';
import { useStill } from '@/ui/motion/use-still';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useAnimatedValue } from '@/ui/theme/use-animated-value';
import { useTheme } from '@/ui/theme/use-theme';
import { cameraHeight } from './camera-height';
import { CameraPermissionCard } from './camera-permission-card';
import { receiptFileName } from './notice-files';

interface ShippingCameraProps {
  orderNo: number;
  kind: ReceiptKind;
  onPhoto: (photo: ShippingReceiptFile) => void;
  onCancel: () => void;
  testID?: string;
}

/**
 * Goes into both the record and the file name, so that the two agree: image/jpeg gives the
 * extension jpg.
 */
const MIME_TYPE = 'image/jpeg';

/** Takes one picture of a carrier's notice. It stays out of the phone's gallery. */
export function ShippingCamera({ testID = 'shipping-camera', ...props }: ShippingCameraProps) {
  const permission = useCameraPermission();
  // Called before the status is looked at, so the back action is tied to onCancel in every
  // permission state and not only over the viewfinder.
  useBack('sheet', props.onCancel);
  return (
    <View testID={testID}>
      {permission.status === 'unknown' && (
        <View style={{ minHeight: 120, alignItems: 'center', justifyContent: 'center' }}>
          <CameraLoading />
        </View>
      )}
      {permission.status === 'granted' && <Viewfinder {...props} />}
      {(permission.status === 'denied' || permission.status === 'blocked') && (
        <CameraPermissionCard
          isBlocked={permission.status === 'blocked'}
          onAllow={permission.request}
          onCancel={props.onCancel}
        />
      )}
    </View>
  );
}

/** Null when the picture could not be taken. */
async function takeNotice(
  camera: CameraHandle,
  orderNo: number,
  kind: ReceiptKind,
): Promise<ShippingReceiptFile | null> {
  // A failure of the camera or of reading the size ends as null. That leaves shoot with a single
  // case to handle and no catch of its own.
  try {
    const uri = await camera.takePhoto();
    // A size that is not known counts as 0, so the picture is still handed on.
    const size = (await files.size(uri)) ?? 0;
    return { uri, name: receiptFileName(orderNo, kind, MIME_TYPE), mimeType: MIME_TYPE, size };
  } catch {
    return null;
  }
}

const CameraLoading = () => <OlvessaLogoLoader variant="fetch" size={40} label="جارٍ تجهيز الكاميرا" />;

function Viewfinder({ orderNo, kind, onPhoto, onCancel }: ShippingCameraProps) {
  const { s } = useTheme();
  const { height } = useWindowDimensions();
  const still = useStill();
  // Null while no Camera is mounted, which is the case whenever a card lies over this one.
  const camera = useRef<CameraHandle>(null);
  const flash = useAnimatedValue(0);
  const begin = useNewestOnly();
  const [isReady, setReady] = useState(false);
  const [isShooting, setShooting] = useState(false);
  // Any text here also takes the loader away, so a camera that fails to start does not look as if
  // it were still being prepared.
  const [error, setError] = useState('');
  const isBehindCard = useIsBehindCard();
  // Behind a card the Camera is unmounted, so its readiness ends with it and the next one has to
  // report anew. The state is set during rendering; the check of isReady stops that from repeating
  // without end.
  if (isBehindCard && isReady) setReady(false);

  const shoot = async () => {
    // The disabled shutter covers the first two cases between renders. The ref needs its own
    // check, as it can be empty while isReady still holds its old value.
    if (!isReady || isShooting || !camera.current) return;
    // A picture that comes after the camera was closed is nobody's.
    const isWanted = begin();
    setShooting(true);
    setError('');
    // The flash runs beside the shot and is not awaited, so it does not delay the picture. It is
    // left out when motion is to be kept still.
    if (!still) Animated.sequence([glide(flash, 0.85, 60), glide(flash, 0, 160)]).start();
    const photo = await takeNotice(camera.current, orderNo, kind);
    // Stands before both outcomes: a shot that is no longer wanted neither reaches onPhoto nor
    // sets an error.
    if (!isWanted()) return;
    // isShooting stays true on this path, so a second press cannot hand over another photo before
    // the caller closes the camera. Only a failed shot frees the shutter again.
    if (photo) return onPhoto(photo);
    setError('تعذّر التقاط الصورة. حاول مرة ثانية.');
    setShooting(false);
  };

  return (
    <View style={{ gap: 12 }}>
      <View
        style={{
          height: cameraHeight(height),
          overflow: 'hidden',
          borderRadius: 20,
          backgroundColor: '#000',
        }}
      >
        {!isBehindCard && (
          <Camera
            ref={camera}
            style={{ flex: 1 }}
            onReady={() => setReady(true)}
            onError={() => setError('تعذّر تشغيل الكاميرا على هذا الجهاز.')}
          />
        )}
        <View
          style={{
            position: 'absolute',
            inset: 18,
            borderWidth: 2,
            borderStyle: 'dashed',
            borderColor: '#fff',
            borderRadius: 14,
            pointerEvents: 'none',
          }}
        />
        <Animated.View
          style={{
            position: 'absolute',
            inset: 0,
            backgroundColor: '#fff',
            opacity: flash,
            pointerEvents: 'none',
          }}
        />
        {!isReady && error === '' && (
          <View style={{ position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' }}>
            <CameraLoading />
          </View>
        )}
        <Pressable
          role="button"
          aria-label="إغلاق الكاميرا"
          onPress={onCancel}
          style={{
            position: 'absolute',
            top: 10,
            right: 10,
            width: touch,
            height: touch,
            borderRadius: touch / 2,
            alignItems: 'center',
            justifyContent: 'center',
            backgroundColor: 'rgba(0,0,0,0.55)',
          }}
        >
          <Icon name="x" size={20} color="#fff" />
        </Pressable>
      </View>
      <Text style={[s.muted, { textAlign: 'center' }]}>
        ضع إشعار الشحن كاملاً داخل الإطار، واجعل رقم البوليصة واسم المستلم واضحَين.
      </Text>
      <AlertLine text={error} />
      <Shutter disabled={!isReady || isShooting} onPress={shoot} />
    </View>
  );
}

/**
 * A ring around a disc. Of the 68 across, a border of 4 and a padding of 5 on each side leave 50
 * for the disc; its radius of 27 is more than half of that, so it comes out round.
 */
function Shutter({ disabled, onPress }: { disabled: boolean; onPress: () => void }) {
  const { action } = useTheme().colors;
  return (
    <Touchable
      aria-label="التقاط الصورة"
      depth={0.94}
      disabled={disabled}
      onPress={onPress}
      place={{ alignSelf: 'center' }}
      style={{
        width: 68,
        height: 68,
        padding: 5,
        borderWidth: 4,
        borderRadius: 34,
        borderColor: action,
      }}
    >
      <View style={{ flex: 1, borderRadius: 27, backgroundColor: action }} />
    </Touchable>
  );
}
