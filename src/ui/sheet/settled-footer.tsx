import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { useTheme } from '@/ui/theme/use-theme';

/** Longer than a double tap takes. */
const REST = 350;

/**
 * The buttons of a step, which rest for a moment after it has opened: they stand where the step before had its own,
 * and the second tap of a double one would send what nobody has looked at. Its key is the step.
 */
export function SettledFooter({ children }: { children: ReactNode }) {
  const { s } = useTheme();
  const [isSettled, setSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(true), REST);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={{ gap: s.sheetFooter.gap, pointerEvents: isSettled ? 'auto' : 'none' }}>{children}</View>
  );
}
