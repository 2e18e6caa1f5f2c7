/*
 * Shows a picture before and during its upload, and lets the captain use it or take another. The
 * phase from useNoticeUpload steers the view: at rest both buttons show, while uploading they give
 * way to an overlay, and after a failure they return under the message. The first attempt and a
 * retry both go through onUse, so the caller needs no separate path for them.
 */
import { Animated, Image, View } from 'react-native';
import { PillButton } from '@/shipping/widgets/pill-button';
import { Row } from '@/shipping/widgets/row';
import { FieldError } from '@/ui/fields/field-error';
import { busy } from '@/ui/loading/busy';
import { OlvessaLogoLoader } from '@/ui/loading/olvessa-logo-loader';
import { Entrance } from '@/ui/motion/entrance';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { uploadNotice } from './upload-progress';
import type { useNoticeUpload } from './use-notice-upload';

/**
 * Sending and resetting stay with the caller. The preview can ask for them only through onUse and
 * onRetake, and gets the remaining values of the hook as plain props.
 */
type Progress = Omit<ReturnType<typeof useNoticeUpload>, 'send' | 'rest'>;

interface NoticePreviewProps extends Progress {
  uri: string;
  readonly: boolean;
  onUse: () => void;
  onRetake: () => void;
}

/** The picture just taken, until the server has it. */
export function NoticePreview({
  uri,
  phase,
  failure,
  elapsed,
  shift,
  readonly,
  onUse,
  onRetake,
}: NoticePreviewProps) {
  const { colors } = useTheme();
  // Done counts as uploading: the success shows for a moment before the notice is passed on, and
  // without this the buttons would come back in between.
  const isUploading = phase === 'uploading' || phase === 'done';
  const hasFailed = phase === 'failed';
  return (
    <Animated.View style={{ gap: 10, transform: [{ translateX: shift }] }}>
      <View style={{ height: 240, overflow: 'hidden', borderRadius: 20, backgroundColor: colors.soft }}>
        <Image
          source={{ uri }}
          aria-label="الصورة الملتقطة لإشعار الشحن"
          resizeMode="contain"
          style={{ flex: 1, opacity: isUploading ? 0.35 : 1 }}
        />
        {isUploading && <Uploading isDone={phase === 'done'} isSlow={uploadNotice(elapsed) !== 'none'} />}
      </View>
      {hasFailed && <FieldError message={failure} />}
      {!isUploading && (
        <Row>
          <PillButton
            grow
            icon={hasFailed ? 'refresh' : 'checkc'}
            label={hasFailed ? 'أعد المحاولة' : 'استخدم هذه الصورة'}
            disabled={readonly}
            onPress={onUse}
          />
          <PillButton
            kind="outline"
            icon="camera"
            label="إعادة التصوير"
            disabled={readonly}
            onPress={onRetake}
          />
        </Row>
      )}
    </Animated.View>
  );
}

/**
 * Lies over the dimmed picture. The hint about a slow connection starts at 8,000 ms and not at
 * 7,999; a stalled upload counts as slow too, so the hint stays until the phase changes. Once the
 * upload is done, the hint is left out.
 */
function Uploading({ isDone, isSlow }: { isDone: boolean; isSlow: boolean }) {
  const { card } = useTheme().colors;
  const text = isDone ? 'تم رفع الصورة' : 'جارٍ رفع إشعار الشحن…';
  return (
    <View
      {...busy(isSlow ? 'الاتصال بطيء، ما زلنا نرفع الصورة' : 'جارٍ رفع إشعار الشحن')}
      style={{ position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', padding: 16 }}
    >
      <View
        style={{
          alignItems: 'center',
          gap: 8,
          paddingHorizontal: 16,
          paddingVertical: 12,
          borderRadius: 18,
          // The picture shows through, but no line of it crosses the words.
          backgroundColor: `${card}E0`,
        }}
      >
        <OlvessaLogoLoader variant={isDone ? 'done' : 'fetch'} size={64} label={text} />
        <Text style={{ fontWeight: '700', textAlign: 'center' }}>{text}</Text>
        {isSlow && !isDone && (
          <Entrance distance={0}>
            <Text style={{ fontSize: 14, textAlign: 'center' }}>
              الاتصال بطيء، ما زلنا نرفع الصورة. لا تغلق النافذة.
            </Text>
          </Entrance>
        )}
      </View>
    </View>
  );
}
