/*
 * Sets an icon, a title with its detail, and the caller's controls in one row that may wrap. The
 * words claim a width of 100 at first, so controls that do not fit beside that move to a line
 * below.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { IconChip } from './icon-chip';
import { RowText } from './row-text';
import { useRowInset } from './use-row-inset';

interface Props {
  icon?: ReactNode;
  title: string;
  detail?: string;
  /** Controls at the row's end, below its words where those would be crammed. */
  children?: ReactNode;
  testID?: string;
}

export const PrefRow = ({ icon, title, detail, children, testID }: Props) => (
  <View
    testID={testID}
    style={[rtlRow, { flexWrap: 'wrap', justifyContent: 'flex-end', gap: 12 }, useRowInset()]}
  >
    <IconChip icon={icon} />
    <RowText title={title} detail={detail} />
    {children}
  </View>
);
