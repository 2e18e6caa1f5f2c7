import type { SegmentOption } from './segment-option';

/** What both forms of a segmented control draw. */
export interface SegmentChoice {
  label: string;
  options: readonly SegmentOption[];
  chosen: number;
  disabled: boolean;
  choose: (index: number) => void;
  testID?: string;
}
