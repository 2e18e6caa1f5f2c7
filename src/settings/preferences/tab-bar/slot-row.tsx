/*
 * Draws one place of the bar as a card with its number, name and hint, and buttons to move or
 * replace the tab. Presses are handed to the parent, which owns both the layout and the open
 * state. Whatever the parent passes as children, here the picker, appears inside the same card
 * below the buttons.
 */
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import type { IconName } from '@/domain/looks';
import { SLOTS, type TabDestination, tabCatalog } from '@/domain/tab-bar';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/** Beside less, the buttons move below the name. */
const NAME = 150;

interface SlotRowProps {
  id: TabDestination;
  /**
   * Counted from zero; the card shows one more, so slot 0 reads as 1.
   */
  slot: number;
  /** The captain is choosing what stands here. */
  isOpen: boolean;
  /**
   * Minus one moves the tab towards the start and one towards the end. The first slot disables the
   * former and slot `SLOTS - 1` the latter, so no row asks for a step off the bar.
   */
  onMove: (step: -1 | 1) => void;
  onToggle: () => void;
  children: ReactNode;
}

/** One place of the bar. The account can change its place but never leaves the bar. */
export function SlotRow({ id, slot, isOpen, onMove, onToggle, children }: SlotRowProps) {
  const { colors, s } = useTheme();
  const { label, icon, hint } = tabCatalog[id];
  // The account keeps its move buttons but gets no swap button, and a fixed text takes the place
  // of its catalog hint.
  const isFixed = id === 'account';
  return (
    <View
      style={{
        gap: 10,
        padding: 10,
        borderRadius: 16,
        borderWidth: 1,
        borderColor: isOpen ? colors.primary : colors.border,
        backgroundColor: colors.card,
      }}
    >
      <View style={[s.row, { flexWrap: 'wrap', justifyContent: 'flex-end' }]}>
        <View style={[s.row, { flexGrow: 1, flexShrink: 1, flexBasis: NAME }]}>
          <Text style={{ fontSize: 13, fontVariant: ['tabular-nums'], color: colors.muted }}>{slot + 1}</Text>
          <View
            style={{
              width: 34,
              height: 34,
              alignItems: 'center',
              justifyContent: 'center',
              borderRadius: 10,
              backgroundColor: colors.soft,
            }}
          >
            <Icon name={icon} size={18} />
          </View>
          <View style={{ flex: 1 }}>
            <Text style={{ fontSize: 15, fontWeight: '700' }}>{label}</Text>
            <Text style={[s.muted, { fontSize: 12 }]}>{isFixed ? 'ثابت: فيه الإعدادات والخروج' : hint}</Text>
          </View>
        </View>
        <View style={{ flexDirection: 'row-reverse' }}>
          <RowButton
            icon="chev"
            turned
            label={`تقديم ${label}`}
            disabled={slot === 0}
            onPress={() => onMove(-1)}
          />
          <RowButton
            icon="chev"
            label={`تأخير ${label}`}
            disabled={slot === SLOTS - 1}
            onPress={() => onMove(1)}
          />
          {!isFixed && (
            <RowButton icon="swap" label={`تغيير ${label}`} isExpanded={isOpen} onPress={onToggle} />
          )}
        </View>
      </View>
      {children}
    </View>
  );
}

interface RowButtonProps {
  icon: IconName;
  label: string;
  onPress: () => void;
  /**
   * Turns the icon half round, which lets the same chevron point both ways.
   */
  turned?: boolean;
  disabled?: boolean;
  /**
   * Left undefined by the move buttons, which open nothing. The swap button passes true or false,
   * so a screen reader can tell whether its picker is open.
   */
  isExpanded?: boolean;
}

/**
 * The button is 44 points square around an icon of 18, which leaves room for a finger. `disabled`
 * stops the press and `aria-disabled` announces it. When fading, disabled is tested before
 * pressed, so such a button stays at 0.35.
 */
function RowButton({ icon, label, onPress, turned = false, disabled = false, isExpanded }: RowButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-disabled={disabled}
      aria-expanded={isExpanded}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => ({
        width: 44,
        height: 44,
        alignItems: 'center',
        justifyContent: 'center',
        opacity: disabled ? 0.35 : pressed ? 0.6 : 1,
      })}
    >
      <View style={turned && { transform: [{ rotate: '180deg' }] }}>
        <Icon name={icon} size={18} />
      </View>
    </Pressable>
  );
}
