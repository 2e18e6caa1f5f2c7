export interface SegmentOption<Key extends string = string> {
  key: Key;
  label: string;
  /** Read out in place of the label. */
  accessibilityLabel?: string;
  testID?: string;
  disabled?: boolean;
}
