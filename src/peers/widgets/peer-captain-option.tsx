/*
 * Draws one captain as a card with two separate controls side by side: a radio that takes up most
 * of the row and a star. They are siblings, not nested, so pressing the star doesn't also choose
 * the captain. The card holds no state: selection, star and saving all come in as props, and
 * presses go out through `onSelect` and `onFavorite`.
 */
import { Pressable, View } from 'react-native';
import type { PeerCaptain } from '@/domain/records/peer';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { PeerRecipientMark } from './peer-recipient-mark';

interface PeerCaptainOptionProps {
  captain: PeerCaptain;
  selected: boolean;
  disabled: boolean;
  /** The favourite mark is on its way. */
  saving: boolean;
  onSelect: () => void;
  onFavorite: () => void;
}

/** One captain of a single choice, and a star that brings them to mind. */
export function PeerCaptainOption(props: PeerCaptainOptionProps) {
  // The props stay whole because `Star` takes the same set.
  const { captain, selected, disabled, onSelect } = props;
  const { colors, s } = useTheme();
  // The warehouse may be missing. The spoken label filters out empty parts, so a name alone is
  // read without a trailing comma.
  const { name, warehouse_name: warehouse } = captain;
  return (
    <View
      style={[
        s.card,
        s.row,
        { padding: 10 },
        selected && { borderColor: colors.primary, backgroundColor: colors.soft },
      ]}
    >
      <Pressable
        role="radio"
        aria-label={[name, warehouse].filter(Boolean).join('، ')}
        aria-checked={selected}
        aria-disabled={disabled}
        disabled={disabled}
        onPress={onSelect}
        style={({ pressed }) => [
          s.row,
          { flex: 1, minHeight: 64, gap: 14, opacity: disabled ? 0.55 : pressed ? 0.75 : 1 },
        ]}
      >
        <PeerRecipientMark name={name} selected={selected} />
        <View style={{ flex: 1 }}>
          <Text style={{ fontSize: 17, fontWeight: '700' }}>{name}</Text>
          {warehouse && <Text style={s.muted}>{warehouse}</Text>}
        </View>
        {selected && <Icon name="checkc" size={22} color={colors.primary} />}
      </Pressable>
      <Star {...props} />
    </View>
  );
}

/**
 * The label names the action that a press would take, while `aria-pressed` gives the present
 * state; both follow `favorite` and change together.
 */
function Star({ captain: { name, favorite }, disabled, saving, onFavorite }: PeerCaptainOptionProps) {
  const { colors, s } = useTheme();
  // Saving blocks the star but not the radio, so a captain can still be chosen while the mark is
  // on its way.
  const isOff = disabled || saving;
  return (
    <Pressable
      role="button"
      aria-label={favorite ? `إزالة ${name} من المفضلة` : `إضافة ${name} إلى المفضلة`}
      aria-pressed={favorite}
      aria-selected={favorite}
      aria-busy={saving}
      aria-disabled={isOff}
      disabled={isOff}
      onPress={onFavorite}
      style={({ pressed }) => [
        s.iconButton,
        favorite && { borderColor: colors.warningFill, backgroundColor: colors.warningFill },
        { opacity: isOff ? 0.45 : pressed ? 0.7 : 1 },
      ]}
    >
      <Icon name="star" size={22} color={favorite ? colors.warning : colors.muted} />
    </Pressable>
  );
}
