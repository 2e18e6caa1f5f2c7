import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTheme } from '@/ui/theme/use-theme';
import { useFoot } from './foot';
import { TapShield } from './tap-shield';

/** The bottom bar's round button rises into what stands above it. */
const BESIDE_PLUS = 38;

/** Stays in sight under a screen that scrolls. */
export function FootBar({ children }: { children: ReactNode }) {
  const { colors } = useTheme();
  useFoot();
  return (
    <View
      style={{
        gap: 8,
        paddingHorizontal: 16,
        paddingTop: 12,
        paddingBottom: BESIDE_PLUS,
        borderTopWidth: 1,
        borderTopColor: colors.border,
        backgroundColor: colors.card,
      }}
    >
      {children}
      <TapShield />
    </View>
  );
}
