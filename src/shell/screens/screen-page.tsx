/*
 * Gives the settings screens their common frame: a scroll view with the back bar first and the
 * rows below. The bar is part of the scrolled content, so it moves away with the rows.
 */
import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { BackBar } from '@/ui/controls/back-bar';
import { useTheme } from '@/ui/theme/use-theme';

interface ScreenPageProps {
  testID: string;
  title: string;
  backLabel: string;
  onBack: () => void;
  children: ReactNode;
}

/** A page of settings rows under its way back. */
export const ScreenPage = ({ testID, title, backLabel, onBack, children }: ScreenPageProps) => (
  <ScrollView testID={testID} contentContainerStyle={useTheme().s.content}>
    <BackBar label={backLabel} title={title} onPress={onBack} />
    {children}
  </ScrollView>
);
