import type { ReactNode } from 'react';
import { View } from 'react-native';
import { rtlRow } from '@/kit/text/layout';

/** Pills from the right, onto further lines when they don't fit. */
export const PillRow = ({ children }: { children: ReactNode }) => (
  <View style={{ ...rtlRow, flexWrap: 'wrap', gap: 6 }}>{children}</View>
);
