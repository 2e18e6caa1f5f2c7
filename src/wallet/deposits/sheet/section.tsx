/*
 * Puts a small muted title above its children, with an optional badge for a changed value, and
 * passes its vertical position to onY on each layout.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface SectionProps {
  title: string;
  /** The value has changed under the captain. */
  flag?: boolean;
  /** Its place within what surrounds it. */
  onY?: (y: number) => void;
  children: ReactNode;
}

/**
 * useTheme is a hook called inside the JSX, so that Text must be drawn on every render and not put
 * behind a condition.
 */
export const Section = ({ title, flag = false, onY, children }: SectionProps) => (
  <View onLayout={({ nativeEvent }) => onY?.(nativeEvent.layout.y)} style={{ gap: 6 }}>
    <View style={[rtlRow, { gap: 8, minHeight: 24 }]}>
      <Text style={{ fontSize: 13, lineHeight: 22, fontWeight: '700', color: useTheme().colors.muted }}>
        {title}
      </Text>
      {flag && <StatusBadge label="عُدّل" tone="warning" />}
    </View>
    {children}
  </View>
);
