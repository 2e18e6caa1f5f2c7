/*
 * Shows one notification as a card that opens on a press to its full text and its links. Whether
 * it is open or unread is decided by the parent, which is told of each press and passes the new
 * state back. The level sets the colours of the icon, while the kind chooses the icon itself.
 */
import { Pressable, View } from 'react-native';
import { date } from '@/domain/date-text';
import type { Notification } from '@/domain/records/captain';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import type { Palette } from '@/ui/theme/palettes';
import { useTheme } from '@/ui/theme/use-theme';
import { noticeIcon } from './notice-filters';
import type { NoticeLink } from './notice-links';

interface NoticeCardProps {
  notice: Notification;
  /**
   * Shown by the background and a dot, and told to screen readers by the hint, since neither of
   * those can be heard.
   */
  isUnread: boolean;
  isOpen: boolean;
  onPress: () => void;
  /** What it is about; shown while it is open. */
  links: readonly NoticeLink[];
}

/**
 * The ink colours the icon and the fill the square behind it. Both spellings of a warning look the
 * same, and any level not named here gets the ordinary colours.
 */
function levelColors(colors: Palette, level: Notification['level']) {
  switch (level) {
    case 'danger':
      return { ink: colors.red, fill: colors.dangerFill };
    case 'warning':
    case 'warn':
      return { ink: colors.warning, fill: colors.warningFill };
    case 'success':
      return { ink: colors.green, fill: colors.successFill };
    default:
      return { ink: colors.primary, fill: colors.soft };
  }
}

export function NoticeCard({ notice, isUnread, isOpen, onPress, links }: NoticeCardProps) {
  const { colors, s } = useTheme();
  const { ink, fill } = levelColors(colors, notice.level);
  // Undefined lifts the limit, so an open card shows title and body in full; a closed one cuts
  // each after two lines.
  const lines = isOpen ? undefined : 2;
  // The links stand outside the pressable part, so pressing one doesn't also press the card. Their
  // labels serve as keys and must differ within one notice.
  return (
    <Card style={{ gap: 10, padding: 12, backgroundColor: isUnread ? colors.soft : colors.card }}>
      <Pressable
        role="button"
        aria-label={notice.title}
        aria-expanded={isOpen}
        accessibilityHint={isUnread ? 'غير مقروء' : undefined}
        onPress={onPress}
        style={({ pressed }) => ({ gap: 6, opacity: pressed ? 0.7 : 1 })}
      >
        <View style={[s.row, { gap: 10 }]}>
          <View
            style={{
              width: 38,
              height: 38,
              alignItems: 'center',
              justifyContent: 'center',
              borderRadius: 12,
              backgroundColor: fill,
            }}
          >
            <Icon name={noticeIcon(notice.kind)} size={20} color={ink} />
          </View>
          <View style={{ flex: 1 }}>
            <Text numberOfLines={lines} style={{ fontSize: 15, fontWeight: '700' }}>
              {notice.title}
            </Text>
            <Text style={[s.muted, { fontSize: 12 }]}>{date(notice.created_at)}</Text>
          </View>
          {isUnread && (
            <View style={{ width: 9, height: 9, borderRadius: 4.5, backgroundColor: colors.accent }} />
          )}
        </View>
        {notice.body !== '' && (
          <Text numberOfLines={lines} style={{ fontSize: 14, color: colors.muted }}>
            {notice.body}
          </Text>
        )}
      </Pressable>
      {isOpen &&
        links.map(({ label, icon, open }) => (
          <Button key={label} outline label={label} icon={icon} onPress={open} />
        ))}
    </Card>
  );
}
