/*
 * Shows the messages that stand above the composer's steps, and the card that replaces the steps
 * while a send is open. Both components only read what they are given; reloading goes back through
 * a callback. The notices are judged separately, so several can appear together.
 */
import { View } from 'react-native';
import type { PeerContext } from '@/domain/records/peer';
import { PeerWaiting } from '@/peers/widgets/peer-waiting';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { Composition } from './composition';

interface NoticesProps {
  state: Composition;
  /**
   * Undefined until loaded; the waiting line and the reload button depend on that and exclude each
   * other.
   */
  context?: PeerContext;
  isLoading: boolean;
  isCorrection: boolean;
  readonly: boolean;
  onReload: () => void;
}

/** What the captain should know before going on. */
export function Notices({ state, context, isLoading, isCorrection, readonly, onReload }: NoticesProps) {
  // A switched-off service is not announced for a correction, which the composer lets go on
  // regardless. Reloading is not offered while readonly.
  const { colors, s } = useTheme();
  return (
    <>
      {!context && isLoading && <PeerWaiting label="نحمّل المتاح والكباتن" />}
      {!context && !isLoading && !readonly && (
        <Button outline icon="refresh" label="إعادة تحميل البيانات" onPress={onReload} />
      )}
      {context && !context.enabled && !isCorrection && (
        <View style={s.notice}>
          <Text style={{ fontWeight: '700' }}>الخدمة غير مفعلة حالياً</Text>
          <Text style={{ fontSize: 14 }}>
            يمكنك مراجعة السجل والعمليات السابقة. تفعيل إنشاء عمليات جديدة من الإدارة.
          </Text>
        </View>
      )}
      {context?.warning ? (
        <Text style={{ fontSize: 14, color: colors.warning }}>{context.warning}</Text>
      ) : null}
      {readonly && <AlertLine text="اتصل بالإنترنت قبل إرسال أو تأكيد أي عملية." />}
      {state.repeated && (
        <Text style={s.muted}>
          هذه مسودة جديدة من مناقلة سابقة. راجع المستلم والكميات والمتاح الحالي قبل الإرسال؛ لم يُحجز شيء بعد.
        </Text>
      )}
    </>
  );
}

/** Takes the place of the steps while the outcome of a begun send is open. */
export function OpenOutcome({ pending }: Pick<Composition, 'pending'>) {
  // The reference is the first eight characters of the id in capitals: "cccccccc-cccc-…" shows as
  // "CCCCCCCC". Without a pending send it stays empty.
  const { s } = useTheme();
  return (
    <Card style={{ gap: 6 }}>
      <Text style={s.heading}>نحافظ على العملية نفسها</Text>
      <Text>
        لن يتغير المبلغ أو المستلم حتى نحسم نتيجة الإرسال. يمكنك إغلاق النافذة والعودة من المسودة المحفوظة.
      </Text>
      <Text style={[s.muted, { fontVariant: ['tabular-nums'] }]}>
        {`المرجع المحلي ${pending?.id.slice(0, 8).toUpperCase() ?? ''}`}
      </Text>
    </Card>
  );
}
