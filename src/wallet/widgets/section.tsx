/*
 * Puts a small heading, with a warning badge when flagged, above its children and reports its
 * vertical position on every layout. That y counts from the parent view, so a caller that scrolls
 * to a section has to add the offsets of the views around it.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface SectionProps {
  title: string;
  /** Says that the value has changed under the captain. */
  flag?: string | false;
  /** Its place within what surrounds it. */
  onY?: (y: number) => void;
  children: ReactNode;
}

export const Section = ({ title, flag, onY, children }: SectionProps) => (
  <View onLayout={({ nativeEvent }) => onY?.(nativeEvent.layout.y)} style={{ gap: 6 }}>
    <View style={[rtlRow, { gap: 8, minHeight: 24 }]}>
      <Text style={{ fontSize: 13, lineHeight: 22, fontWeight: '700', color: useTheme().colors.muted }}>
        {title}
      </Text>
      {flag && <StatusBadge label={flag} tone="warning" />}
    </View>
    {children}
  </View>
);
