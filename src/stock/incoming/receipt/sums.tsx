/*
 * Adds up the typed counts over the products, field by field, and shows the sums above zero on one
 * line, or nothing when there are none.
 */
import { unbroken } from '@/domain/unbroken';
import { Text } from '@/ui/text/text';
import { receiptFields, sumOf, type TypedCounts } from './receipt-payload';

/** What the confirmation is about to book. */
export function Sums({ counts }: { counts: TypedCounts }) {
  const sums = receiptFields.flatMap(([field, label]) => {
    const pieces = sumOf(counts, field);
    return pieces > 0 ? unbroken(`${label} ${pieces}`) : [];
  });
  if (sums.length === 0) return null;
  return <Text style={{ fontWeight: '700', textAlign: 'center' }}>{sums.join(' · ')}</Text>;
}
