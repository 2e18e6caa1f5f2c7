/*
 * Draws the row of buttons under a deposit's card: a wide one that opens its sheet and, where
 * contact is allowed and a phone number is known, square ones for a call and a chat. Whether the
 * deposit still waits decides the wording and colours of the wide button, and the card density
 * decides the height and whether the chat button has room.
 */
import { Pressable, View } from 'react-native';
import { depositWaiting } from '@/domain/deposits/deposit';
import { depositReference } from '@/domain/deposits/deposit-reference';
import type { IconName } from '@/domain/looks';
import type { Preferences } from '@/domain/preferences';
import type { InvestDeposit } from '@/domain/records/wallet';
import { rtlRow } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { dial, openChat } from '@/wallet/contact';

interface CardActionsProps {
  task: InvestDeposit;
  density: Preferences['cardDensity'];
  contacts: boolean;
  onOpen: () => void;
}

/** The ways on from a deposit's card: its sheet, a call, a chat. */
export function CardActions({ task, density, contacts, onOpen }: CardActionsProps) {
  const { colors, s } = useTheme();
  // Minimum height of the wide button, and both width and height of the square ones, so the row
  // stays even.
  const height = density === 'comfortable' ? 48 : 44;
  const isWaiting = depositWaiting(task);
  // White is readable only on the filled button, so ink and fill must hang on the same condition.
  const ink = isWaiting ? '#fff' : colors.primary;
  // As a constant, phone keeps its checked type inside the press handlers below, where task.phone
  // would lose it.
  const { name, phone } = task;
  return (
    <View style={[rtlRow, { gap: 8 }]}>
      <Pressable
        role="button"
        aria-label={`${isWaiting ? 'استلام الإيداع' : 'تفاصيل الإيداع'} ${depositReference(task)}`}
        onPress={onOpen}
        style={({ pressed }) => [
          s.chip,
          { flex: 1, minHeight: height },
          isWaiting && { borderColor: colors.action, backgroundColor: colors.action },
          pressed && { opacity: 0.65 },
        ]}
      >
        <Icon name={isWaiting ? 'walletin' : 'eye'} size={18} color={ink} />
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.75}
          style={{ fontSize: 15, fontWeight: '700', textAlign: 'center', color: ink }}
        >
          {isWaiting ? 'استلام الإيداع' : 'تفاصيل الطلب'}
        </Text>
      </Pressable>
      {contacts && phone && (
        <SquareButton icon="phone" label={`اتصال بـ${name}`} size={height} onPress={() => dial(phone)} />
      )}
      {contacts && phone && density !== 'dense' && (
        <SquareButton icon="wa" label={`واتساب ${name}`} size={height} onPress={() => openChat(phone)} />
      )}
    </View>
  );
}

interface SquareButtonProps {
  icon: IconName;
  label: string;
  size: number;
  onPress: () => void;
}

export function SquareButton({ icon, label, size, onPress }: SquareButtonProps) {
  const { colors, s } = useTheme();
  // The touch area makes up what the size lacks of 48: a button of 44 gets 2 more on each side,
  // one of 48 or larger gets none.
  return (
    <Pressable
      role="button"
      aria-label={label}
      hitSlop={Math.max(0, (48 - size) / 2)}
      onPress={onPress}
      style={({ pressed }) => [s.iconButton, { width: size, height: size }, pressed && { opacity: 0.65 }]}
    >
      <Icon name={icon} size={20} color={colors.primary} />
    </Pressable>
  );
}
