/*
 * Fills the frame with a card that says why the records are held back and offers two ways on:
 * checking again or signing out. The texts are looked up by gate. Cover in MainContent draws the
 * checking screen for 'checking' and for no gate, so only the other gates arrive here. Checking
 * again is disabled while a refresh runs; signing out is not.
 */
import { View } from 'react-native';
import type { Gate } from '@/core/store/captain-store';
import type { FrameHost } from '@/shell/host/use-host';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

const askAgain = 'أعد التحقق من الاتصال والحساب. إذا استمرت المشكلة تواصل مع الإدارة.';

/**
 * The type asks for an entry for each gate but the excluded two: a new kind of gate does not
 * compile until it has its texts here, and the lookup below therefore needs no fallback.
 */
const reasons: Record<Exclude<Gate, 'checking' | null>, { title: string; text: string }> = {
  offline: {
    title: 'يلزم اتصال لتحديث الجلسة',
    text: 'اتصل بالإنترنت حتى يتابع التطبيق تحديث جلسة العمل.',
  },
  access: { title: 'تعذّر التحقق من صلاحية الحساب', text: askAgain },
  unavailable: { title: 'تعذّر تحميل بيانات الكابتن', text: askAgain },
};

/** Takes the place of everything while the captain's records may not be shown. */
export function LockCard({ host, gate }: { host: FrameHost; gate: keyof typeof reasons }) {
  const { colors, s } = useTheme();
  const { title, text } = reasons[gate];
  return (
    <View style={{ flex: 1, padding: 24, alignItems: 'center', justifyContent: 'center' }}>
      <Card style={{ width: '100%', maxWidth: 440, padding: 24, gap: 14, alignItems: 'center' }}>
        <Icon name="lock" size={44} />
        <Text role="heading" style={[s.heading, { textAlign: 'center' }]}>
          {title}
        </Text>
        <Text style={{ textAlign: 'center', color: colors.muted }}>{text}</Text>
        <View style={{ alignSelf: 'stretch', gap: 10, marginTop: 6 }}>
          <Button label="إعادة التحقق" icon="refresh" disabled={host.refreshing} onPress={host.refreshData} />
          <Button label="تسجيل الخروج" icon="logout" outline onPress={() => void host.signOut()} />
        </View>
      </Card>
    </View>
  );
}
