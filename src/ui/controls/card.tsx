/*
 * Wraps its children in the theme's card style; the caller's style comes second and wins where
 * both set the same property.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useTheme } from '@/ui/theme/use-theme';

interface CardProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export const Card = ({ children, style, testID }: CardProps) => (
  <View testID={testID} style={[useTheme().s.card, style]}>
    {children}
  </View>
);
