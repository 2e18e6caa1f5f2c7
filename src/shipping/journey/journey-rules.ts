import type { ShippingStage } from '@/domain/records/shipping';
import { journeyLabels } from '@/domain/shipping/stages';

/** How much of the way back is drawn. */
export function curveProgress(stage: ShippingStage): number {
  if (stage === 'return_received') return 1;
  return stage === 'return_started' ? 0.5 : 0;
}

/** How the journey ends. */
export function endLabel(stage: ShippingStage): string {
  if (stage === 'return_received') return 'رجعت';
  return stage === 'reassigned' ? 'حُوّلت' : journeyLabels[4];
}
