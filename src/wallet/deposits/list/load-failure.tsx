/*
 * Draws an empty-state panel with a retry button for a failed load; the caller tells whether the
 * connection is at fault, and runs the retry.
 */
import { Button } from '@/ui/controls/button';
import { Empty } from '@/ui/controls/empty';
import { FadeIn } from '@/wallet/parts/fade-in';

interface LoadFailureProps {
  network: boolean;
  /**
   * Read only when network is false; an empty string gives way to the general advice to try again
   * shortly.
   */
  message: string;
  busy: boolean;
  onRetry: () => void;
}

/** Stands in the place of a list that could not be read. */
export const LoadFailure = ({ network, message, busy, onRetry }: LoadFailureProps) => (
  <FadeIn rise>
    <Empty
      icon="info"
      title={network ? 'أنت غير متصل بالإنترنت' : 'تعذّر تحميل إيداعات المحفظة'}
      detail={
        network
          ? 'تظهر الإيداعات المسندة إليك بعد عودة الاتصال. لم يتغيّر شيء.'
          : message || 'حاول مرة أخرى بعد قليل.'
      }
    >
      <Button
        icon="refresh"
        label={busy ? 'جارٍ المحاولة…' : 'إعادة المحاولة'}
        disabled={busy}
        onPress={onRetry}
      />
    </Empty>
  </FadeIn>
);
