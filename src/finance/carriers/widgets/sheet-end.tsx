import type { ReactNode, RefObject } from 'react';
import { type ScrollView, View } from 'react-native';

interface Props {
  scroller: RefObject<ScrollView | null>;
  children: ReactNode;
}

/** What comes up at the end of a sheet, and has to be seen there: a question, or why something failed. */
export const SheetEnd = ({ scroller, children }: Props) => (
  <View style={{ gap: 12 }} onLayout={() => scroller.current?.scrollToEnd({ animated: false })}>
    {children}
  </View>
);
