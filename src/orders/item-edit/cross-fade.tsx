/*
 * Swaps content with a fade by using `name` as the React key: a new name unmounts the old content
 * and mounts the new, losing state held inside it, while the same name updates in place. The first
 * content appears without animation.
 */
import type { ReactNode } from 'react';
import Reanimated, { type EntryOrExitLayoutType, LayoutAnimationConfig } from 'react-native-reanimated';
import { TapShield } from '@/ui/controls/tap-shield';
import { fadeIn, giveWay } from './motion';

interface CrossFadeProps {
  /** Other content comes with another name. */
  name: string;
  gap: number;
  entering?: EntryOrExitLayoutType;
  testID?: string;
  children: ReactNode;
}

/** Fades from one content to the next. */
export const CrossFade = ({ name, gap, entering = fadeIn, testID, children }: CrossFadeProps) => (
  <LayoutAnimationConfig skipEntering>
    <Reanimated.View key={name} entering={entering} exiting={giveWay} testID={testID} style={{ gap }}>
      {children}
      <TapShield />
    </Reanimated.View>
  </LayoutAnimationConfig>
);
