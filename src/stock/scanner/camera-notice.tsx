/*
 * Explains why the camera shows no picture and, where the captain can act, offers one button. The
 * reason picks its texts and button from a table; what the button does is decided by the caller,
 * through a single onPress for every reason. A change of reason is announced politely to screen
 * readers.
 */
import { View } from 'react-native';
import type { IconName } from '@/domain/looks';
import type { CameraPermission } from '@/platform/camera';
import { Button } from '@/ui/controls/button';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** Why there is no picture. */
export type NoPicture = Exclude<CameraPermission, 'granted'> | 'failed';

interface Reason {
  title: string;
  text: string;
  /**
   * Left out when there is nothing to press, as while the permission is still being asked for; the
   * notice then has no button.
   */
  way?: { label: string; icon: IconName; outline: boolean };
}

/**
 * The Record type demands an entry for each reason, so a new permission state does not compile
 * until it has its texts here.
 */
const reasons: Record<NoPicture, Reason> = {
  failed: {
    title: 'تعذّر تشغيل الكاميرا',
    text: 'أغلق التطبيقات التي تستخدم الكاميرا ثم أعد المحاولة، أو اكتب الرقم في الأسفل.',
    way: { label: 'إعادة المحاولة', icon: 'refresh', outline: true },
  },
  unknown: {
    title: 'جارٍ طلب إذن الكاميرا…',
    text: 'نستخدم الكاميرا لقراءة باركود المنتجات فقط.',
  },
  blocked: {
    title: 'الكاميرا مرفوضة لهذا التطبيق',
    text: 'فعّل إذن الكاميرا من إعدادات الهاتف، أو اكتب الرقم في الأسفل.',
    way: { label: 'فتح الإعدادات', icon: 'sliders', outline: true },
  },
  denied: {
    title: 'نحتاج إذن الكاميرا',
    text: 'اسمح للتطبيق باستخدام الكاميرا لقراءة الباركود، أو اكتب الرقم في الأسفل.',
    way: { label: 'السماح بالكاميرا', icon: 'camera', outline: false },
  },
};

interface Props {
  reason: NoPicture;
  /** The way out of it. */
  onPress: () => void;
}

/** Takes the place of the camera's picture. */
export function CameraNotice({ reason, onPress }: Props) {
  const { colors, s } = useTheme();
  const { title, text, way } = reasons[reason];
  // These two get the warning colour; 'unknown' and 'denied' keep the primary one.
  const isSerious = reason === 'failed' || reason === 'blocked';
  return (
    <View
      aria-live="polite"
      style={{ alignItems: 'center', gap: 8, padding: 20, borderRadius: 20, backgroundColor: colors.soft }}
    >
      <Icon name="camera" size={34} color={isSerious ? colors.warning : colors.primary} />
      <Text style={{ fontWeight: '700', textAlign: 'center' }}>{title}</Text>
      <Text style={[s.muted, { textAlign: 'center' }]}>{text}</Text>
      {way && <Button {...way} onPress={onPress} style={{ alignSelf: 'stretch', marginTop: 4 }} />}
    </View>
  );
}
