/*
 * Sets an icon and a title with its detail above a segmented control. The title is also the
 * control's label, and the props not named in the signature pass straight on to it.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { SegmentOption } from '@/kit/choice/segment-option';
import { Segmented } from '@/kit/choice/segmented';
import { rtlRow } from '@/kit/text/layout';
import { IconChip } from './icon-chip';
import { RowText } from './row-text';
import { useRowInset } from './use-row-inset';

interface Props<Key extends string> {
  icon?: ReactNode;
  title: string;
  detail?: string;
  options: readonly SegmentOption<Key>[];
  /**
   * Does not take part in inferring `Key`: with options 'a' and 'b', a value of 'c' is a type
   * error and does not widen the type.
   */
  value: NoInfer<Key>;
  onChange: (key: Key) => void;
  disabled?: boolean;
  testID?: string;
}

/** A row whose body is a choice. */
export const PrefChoice = <Key extends string>({ icon, title, detail, testID, ...choice }: Props<Key>) => (
  <View testID={testID} style={[{ gap: 10 }, useRowInset()]}>
    <View style={[rtlRow, { gap: 12 }]}>
      <IconChip icon={icon} />
      <RowText title={title} detail={detail} />
    </View>
    <Segmented label={title} {...choice} />
  </View>
);
