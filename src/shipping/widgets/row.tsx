import type { ReactNode } from 'react';
import { View } from 'react-native';
import { rtlRow } from '@/kit/text/layout';

interface RowProps {
  children: ReactNode;
  wrap?: boolean;
  gap?: number;
}

/** Children from the right, centred across. */
export const Row = ({ children, wrap = false, gap = 8 }: RowProps) => (
  <View style={{ ...rtlRow, gap, flexWrap: wrap ? 'wrap' : 'nowrap' }}>{children}</View>
);
