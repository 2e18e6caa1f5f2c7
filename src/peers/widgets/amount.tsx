/*
 * Shows either the mask or the animated figure; while hidden, `PeerAmount` isn't mounted, so the
 * number reaches neither the screen nor its spoken label.
 */
import { hiddenAmount, maskedAmount } from '@/domain/money';
import type { Numeric } from '@/domain/records/vocabulary';
import { Text } from '@/ui/text/text';
import { PeerAmount } from './peer-amount';

interface AmountProps {
  value: Numeric;
  hidden: boolean;
  large?: boolean;
}

/**
 * Made once, without a currency, since the caller draws that beside the figure.
 */
const cashNumber = maskedAmount(false, null);

/** The figure that a sheet is about; its currency stands beside it. */
export function Amount({ value, hidden, large = false }: AmountProps) {
  const fontSize = large ? 34 : 24;
  return hidden ? (
    <Text style={{ fontSize, fontWeight: '700', textAlign: 'right' }}>{hiddenAmount}</Text>
  ) : (
    <PeerAmount value={Number(value)} format={cashNumber} style={{ fontSize }} />
  );
}
