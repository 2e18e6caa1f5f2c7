import { carrierStateLook } from '@/domain/carriers/carrier-state';
import { StatusBadge } from '@/ui/controls/status-badge';

/** Where a parcel stands with its carrier. */
export const StateBadge = ({ state }: { state: string }) => <StatusBadge {...carrierStateLook(state)} />;
