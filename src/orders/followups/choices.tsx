import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface ChoicesProps {
  /** What is asked, where the sheet's title does not say it. */
  label?: string;
  /** It is a detail of the question above. */
  isMinor?: boolean;
  children: ReactNode;
}

/** A question with its answers in wrapping rows from the right. */
export function Choices({ label, isMinor = false, children }: ChoicesProps) {
  const { s } = useTheme();
  return (
    <View style={{ gap: 8 }}>
      {label && <Text style={isMinor ? s.muted : { fontWeight: '700' }}>{label}</Text>}
      <View role="radiogroup" aria-label={label} style={[s.row, { flexWrap: 'wrap' }]}>
        {children}
      </View>
    </View>
  );
}
