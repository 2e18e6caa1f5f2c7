/*
 * Offers the operations now allowed on an order, or explains why there are none. The caller
 * supplies `allowed`: a list with entries is grouped by groupOps and handed to ChooseList, an
 * empty one leads to NoSteps with a reason worked out from the order. The children stand above
 * either outcome.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Order } from '@/domain/records/order';
import { noOpsReason, type ShippingOp } from '@/domain/shipping/steps';
import { groupOps } from '@/shipping/step-sheet/op-groups';
import { automaticMoves } from '@/shipping/step-sheet/step-texts';
import { useTextScale } from '@/ui/theme/use-text-scale';
import { ChooseList } from './choose-list';
import { NoSteps } from './no-steps';

interface ChooseStepProps {
  order: Order;
  allowed: readonly ShippingOp[];
  canReassign: boolean;
  readonly: boolean;
  onChoose: (op: ShippingOp) => void;
  onClose?: () => void;
  /** What has to be done besides. */
  children: ReactNode;
}

/** What may be recorded now, or why nothing may. */
export function ChooseStep(props: ChooseStepProps) {
  const { order, allowed, canReassign, readonly, onChoose, onClose, children } = props;
  const { shipping_stage: stage } = order;
  // A text scale above 1 gets the taller cards: 1.3 gives 64, while 1 or 0.9 gives 56.
  const height = useTextScale() > 1 ? 64 : 56;
  return (
    <View style={{ gap: 14 }}>
      {children}
      {allowed.length > 0 ? (
        <ChooseList
          groups={groupOps(stage, allowed, canReassign)}
          height={height}
          disabled={readonly}
          auto={stage ? automaticMoves[stage] : undefined}
          onChoose={onChoose}
        />
      ) : (
        <NoSteps reason={noOpsReason(order)} onClose={onClose} />
      )}
    </View>
  );
}
