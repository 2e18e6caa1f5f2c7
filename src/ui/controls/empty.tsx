/*
 * Draws a card for a place that has nothing to show: an icon in a circle, a title, and under them
 * an optional detail and whatever the caller adds as children. Without any props it still makes
 * sense, with a general title and the box icon.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { IconName } from '@/domain/looks';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { Card } from './card';

interface EmptyProps {
  title?: string;
  detail?: string;
  icon?: IconName;
  testID?: string;
  children?: ReactNode;
}

/**
 * The defaults stand in only for props that are left out; an empty title stays empty.
 */
export function Empty({ title = 'لا توجد بيانات بعد', detail, icon = 'box', testID, children }: EmptyProps) {
  const { colors } = useTheme();
  return (
    <Card testID={testID} style={{ alignItems: 'center', gap: 8, paddingVertical: 28 }}>
      <View
        style={{
          width: 80,
          height: 80,
          borderRadius: 40,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: colors.soft,
        }}
      >
        <Icon name={icon} size={40} color={colors.muted} />
      </View>
      <Text style={{ fontWeight: '700', textAlign: 'center' }}>{title}</Text>
      {detail && <Text style={{ fontSize: 14, textAlign: 'center', color: colors.muted }}>{detail}</Text>}
      {children}
    </Card>
  );
}
