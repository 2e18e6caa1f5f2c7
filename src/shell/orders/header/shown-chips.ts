import type { HostLists } from '@/contract/host-lists';
import type { StatusChip } from '@/contract/host-state';
import type { Choices } from '@/domain/choices';
import { orderBy, parseIdList } from '@/domain/lenses/manual-order';
import { primaryChips, statusChips } from '@/shell/host/status-chips';

interface ChipStrip {
  counts: HostLists['chipCounts'];
  selected: StatusChip;
  /** All chips were asked for. */
  isExpanded: boolean;
  /** The captain's own order of the chips, as it is stored. */
  statusOrder: string;
}

const MOST_CHIPS = 20;

const isLeading = (chip: StatusChip) => chip === 'postponed' || primaryChips.includes(chip);

/** The chips of the strip, the ones needed all day first. */
export function shownChips({ counts, selected, isExpanded, statusOrder }: ChipStrip): Choices<StatusChip> {
  const isInUse = (chip: StatusChip) => chip === selected || Boolean(counts[chip]);
  const isShown = (chip: StatusChip) => {
    if (primaryChips.includes(chip)) return true;
    if (chip === 'postponed') return isInUse(chip);
    return isExpanded && (chip !== 'returned' || isInUse(chip));
  };
  return orderBy(statusChips, ([chip]) => chip, parseIdList(statusOrder, MOST_CHIPS))
    .filter(([chip]) => isShown(chip))
    .sort(([a], [b]) => Number(isLeading(b)) - Number(isLeading(a)));
}
