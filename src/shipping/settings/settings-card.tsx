/*
 * Draws one card of settings: a row with the icon and the title, a muted line of explanation, then
 * whatever children the caller passes. It keeps no state and takes colours and text styles from
 * the theme, so loading, saving and showing errors stay with the caller.
 */
import type { ReactNode } from 'react';
import type { IconName } from '@/domain/looks';
import { Row } from '@/shipping/widgets/row';
import { Card } from '@/ui/controls/card';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface SettingsCardProps {
  icon: IconName;
  title: string;
  /** What these settings do. */
  about: string;
  children: ReactNode;
  testID?: string;
}

export function SettingsCard({ icon, title, about, children, testID }: SettingsCardProps) {
  const { colors, s } = useTheme();
  return (
    <Card testID={testID} style={{ gap: 12 }}>
      <Row>
        <Icon name={icon} size={22} color={colors.primary} />
        <Text role="heading" style={{ flex: 1, fontSize: 17, fontWeight: '700' }}>
          {title}
        </Text>
      </Row>
      <Text style={s.muted}>{about}</Text>
      {children}
    </Card>
  );
}
