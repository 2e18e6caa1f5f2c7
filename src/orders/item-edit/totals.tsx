/*
 * Shows the total of the edited order, with a note on products that still wait for the marketer,
 * and below it the problem text if there is one. Both come from the edit hook, which derives them
 * from the current lines at each render.
 */
import Reanimated from 'react-native-reanimated';
import { money } from '@/domain/money';
import { useGlide } from '@/ui/motion/glide';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { ItemEdit } from './use-item-edit';

/**
 * One product has its own wording without a digit; another count stands before the plural, so 3
 * gives "3 منتجات تنتظر". The caller leaves 0 out.
 */
const waiting = (count: number) => (count === 1 ? 'منتج واحد ينتظر' : `${count} منتجات تنتظر`);

/** What the order will cost, and what keeps the edit from being sent. */
export function Totals({ edit: { summary, problem }, currency }: { edit: ItemEdit; currency: string }) {
  const { s } = useTheme();
  const glide = useGlide();
  return (
    <>
      <Reanimated.View layout={glide} style={s.notice}>
        <Text style={{ fontWeight: '700' }}>{`الإجمالي بعد التعديل ${money(summary.total, currency)}`}</Text>
        {summary.pending > 0 && (
          <Text style={s.muted}>
            {`${waiting(summary.pending)} موافقة المسوّقة على ربحها، ولن يُضاف للإجمالي قبل موافقتها.`}
          </Text>
        )}
      </Reanimated.View>
      {problem && (
        <Reanimated.View layout={glide}>
          <AlertLine text={problem} />
        </Reanimated.View>
      )}
    </>
  );
}
