/*
 * Explains why the camera is needed and offers one way on: asking for the permission or, once it
 * is blocked, opening the phone's settings. The caller picks between them with isBlocked; the card
 * keeps no state of its own. The button that leads back shows in both cases, so a captain who
 * refuses is not stuck here.
 */
import { View } from 'react-native';
import { links } from '@/platform/links';
import { PillButton } from '@/shipping/widgets/pill-button';
import { Row } from '@/shipping/widgets/row';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface CameraPermissionCardProps {
  /** Only the phone's own settings can allow it any more. */
  isBlocked: boolean;
  /**
   * A rejection is swallowed by the button, so a failed request changes nothing on the card. A new
   * permission status shows only when the caller renders again with it.
   */
  onAllow: () => Promise<void>;
  onCancel: () => void;
}

export function CameraPermissionCard({ isBlocked, onAllow, onCancel }: CameraPermissionCardProps) {
  const { colors, s } = useTheme();
  return (
    <View
      aria-live="polite"
      style={{ alignItems: 'center', gap: 10, padding: 16, borderRadius: 20, backgroundColor: colors.soft }}
    >
      <Icon name="camera" size={32} />
      <Text style={{ fontWeight: '700', textAlign: 'center' }}>نحتاج الكاميرا لتصوير إشعار الشحن</Text>
      <Text style={[s.muted, { textAlign: 'center' }]}>
        {isBlocked
          ? 'الإذن مرفوض من إعدادات الجهاز. افتح الإعدادات وفعّل الكاميرا لتطبيق Olvessa.'
          : 'اسمح بالكاميرا لتصوّر إشعار الشحن داخل التطبيق. لا نحفظ الصورة في معرض الصور.'}
      </Text>
      <View style={{ alignSelf: 'stretch' }}>
        <Row>
          {isBlocked ? (
            <PillButton
              grow
              label="فتح الإعدادات"
              onPress={() => void links.openSettings().catch(() => undefined)}
            />
          ) : (
            <PillButton
              grow
              icon="camera"
              label="اسمح بالكاميرا"
              onPress={() => void onAllow().catch(() => undefined)}
            />
          )}
          <PillButton kind="outline" label="رجوع" onPress={onCancel} />
        </Row>
      </View>
    </View>
  );
}
