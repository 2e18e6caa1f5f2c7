/*
 * Shows the stage of a parcel as a badge, beside a second one when dueChip returns a chip for the
 * due row. The group is a single accessible element, so both are read as one sentence.
 */
import { View } from 'react-native';
import type { ShippingDueRow, ShippingStage } from '@/domain/records/shipping';
import { stageLook } from '@/domain/shipping/stages';
import { dueChip } from '@/shipping/due-chip';
import { Row } from '@/shipping/widgets/row';
import { StatusBadge } from '@/ui/controls/status-badge';

interface StageLineProps {
  stage: ShippingStage;
  due: ShippingDueRow | null;
  /** Only the stage is read out. */
  brief?: boolean;
}

/** Where the parcel is, and whether it waits too long there. */
export function StageLine({ stage, due, brief = false }: StageLineProps) {
  const { label, tone } = stageLook(stage);
  const chip = dueChip(due);
  // With brief the chip is still drawn but not spoken, and the live region is off, so changes are
  // not announced from here.
  const spoken = `مرحلة الشحنة: ${label}${chip && !brief ? `، ${chip.label}` : ''}`;
  return (
    <View accessible aria-label={spoken} aria-live={brief ? undefined : 'polite'}>
      <Row wrap>
        <StatusBadge label={label} tone={tone} />
        {chip && <StatusBadge {...chip} />}
      </Row>
    </View>
  );
}
