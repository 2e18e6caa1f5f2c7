import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { ScreenTransition } from '@/kit/content/screen-transition';

interface Props {
  sectionKey: string;
  /** The entrance, by the way the captain moved through the sections. */
  direction?: ComponentProps<typeof ScreenTransition>['kind'];
  children: ReactNode;
  testID?: string;
}

/** What a section holds; it comes in anew whenever the section changes. */
export const PrefSectionBody = ({ sectionKey, direction, children, testID }: Props) => (
  <ScreenTransition kind={direction} transitionKey={sectionKey} fill={false} duration={240}>
    <View testID={testID} style={{ gap: 20 }}>
      {children}
    </View>
  </ScreenTransition>
);
