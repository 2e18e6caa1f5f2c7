/*
 * Turns the chips computed from the order's ops into a row of pressable pills, or nothing when
 * there are none. A press hands only the chip's kind to onOps, so the caller supplies the order.
 */
import type { OrderOpKind, OrderOps } from '@/orders/card/card-inputs';
import { opsChips } from '@/orders/card/ops-chips';
import { Pill } from '@/ui/pills/pill';
import { PillRow } from '@/ui/pills/pill-row';

interface Props {
  ops: OrderOps;
  currency: string;
  onOps: (kind: OrderOpKind) => void;
}

export function FollowupChips({ ops, currency, onOps }: Props) {
  const chips = opsChips(ops, currency);
  if (chips.length === 0) return null;
  return (
    <PillRow>
      {chips.map(({ key, icon, text, tone, kind, label }) => (
        <Pill key={key} icon={icon} label={text} tone={tone} spoken={label} onPress={() => onOps(kind)} />
      ))}
    </PillRow>
  );
}
