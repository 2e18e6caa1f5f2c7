/*
 * Draws a labelled amount as a translucent tile, which is a button if there is somewhere to go and
 * a plain group if not. Both forms share the same content, so they differ only in the chevron, the
 * response to a press and what a screen reader is told.
 */
import { Pressable, View } from 'react-native';
import type { IconName } from '@/domain/looks';
import { figures } from '@/kit/finance/figures';
import { Chevron } from '@/kit/text/chevron';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface Props {
  label: string;
  icon: IconName;
  amount: string;
  /**
   * Affects the spoken text alone; the amount is drawn as given, so the caller must have masked
   * it.
   */
  hidden: boolean;
  /** Makes it the way to the carriers' accounts. */
  onPress?: () => void;
}

/**
 * Lets the ground behind show through, which has to be dark enough for the white amount to be
 * legible.
 */
const tile = {
  flex: 1,
  minHeight: 64,
  gap: 2,
  padding: 12,
  borderRadius: 16,
  backgroundColor: 'rgba(255,255,255,0.10)',
} as const;

/** One part of the custody. */
export function ScopeTile({ label, icon, amount, hidden, onPress }: Props) {
  const { headerText } = useTheme().colors;
  const spoken = `${label} ${hidden ? 'مخفي' : amount}`;
  const content = (
    <>
      <View style={{ flexDirection: 'row-reverse', alignItems: 'center', gap: 6 }}>
        <Icon name={icon} size={16} color={headerText} />
        <Text style={{ flex: 1, fontSize: 13, color: headerText }}>{label}</Text>
        {onPress && <Chevron size={16} color={headerText} />}
      </View>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        style={{ fontSize: 17, fontWeight: '700', color: '#fff', ...figures }}
      >
        {amount}
      </Text>
    </>
  );
  // accessible joins label and amount into one stop for a screen reader, without announcing a
  // button that does nothing.
  if (!onPress)
    return (
      <View accessible role="group" aria-label={spoken} style={tile}>
        {content}
      </View>
    );
  return (
    <Pressable
      role="button"
      aria-label={spoken}
      accessibilityHint="يفتح الشحن والتسوية"
      onPress={onPress}
      style={({ pressed }) => [tile, pressed && { backgroundColor: 'rgba(255,255,255,0.18)' }]}
    >
      {content}
    </Pressable>
  );
}
