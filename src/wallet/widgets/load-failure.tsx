import { Button } from '@/ui/controls/button';
import { Empty } from '@/ui/controls/empty';

interface LoadFailureProps {
  /** What could not be read: "إيداعات المحفظة". */
  what: string;
  /** What happens by itself once the line is back. */
  later: string;
  isNetwork: boolean;
  message: string;
  busy: boolean;
  onRetry: () => void;
}

/** Stands in the place of a list that could not be read. */
export const LoadFailure = ({ what, later, isNetwork, message, busy, onRetry }: LoadFailureProps) => (
  <Empty
    icon="info"
    title={isNetwork ? 'أنت غير متصل بالإنترنت' : `تعذّر تحميل ${what}`}
    detail={isNetwork ? `${later} لم يتغيّر شيء.` : message || 'حاول مرة أخرى بعد قليل.'}
  >
    <Button
      icon="refresh"
      label={busy ? 'جارٍ المحاولة…' : 'إعادة المحاولة'}
      disabled={busy}
      onPress={onRetry}
    />
  </Empty>
);
