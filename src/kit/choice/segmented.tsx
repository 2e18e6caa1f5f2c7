import { SegmentChips } from './segment-chips';
import type { SegmentOption } from './segment-option';
import { SegmentTrack } from './segment-track';

const LONGEST_IN_TRACK = 15;

interface Props<Key extends string> {
  /** Names the whole choice to a screen reader. */
  label: string;
  options: readonly SegmentOption<Key>[];
  value: NoInfer<Key>;
  onChange: (key: Key) => void;
  disabled?: boolean;
  testID?: string;
  onDark?: boolean;
  maxInTrack?: number;
}

/** One of a few options: a track with a gliding pill, or chips when the options need more room. */
export function Segmented<Key extends string>({
  label,
  options,
  value,
  onChange,
  disabled = false,
  testID,
  onDark = false,
  maxInTrack = 3,
}: Props<Key>) {
  const wraps =
    options.length > maxInTrack || options.some((option) => option.label.length > LONGEST_IN_TRACK);
  const chosen = Math.max(
    0,
    options.findIndex((option) => option.key === value),
  );
  const choice = {
    label,
    options,
    chosen,
    disabled,
    testID,
    choose: (index: number) => {
      const option = options[index];
      if (option && index !== chosen) onChange(option.key);
    },
  };
  return wraps ? <SegmentChips {...choice} /> : <SegmentTrack {...choice} onDark={onDark} />;
}
