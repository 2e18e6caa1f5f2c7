/*
 * Draws one card per kind of transfer and reports the pressed kind through onStart. Which card
 * looks selected follows the kind prop, so the parent has to pass the new kind back for the
 * highlight to move. Whether a press really begins a transfer is decided by whoever supplies
 * onStart.
 */
import { Pressable, View } from 'react-native';
import type { IconName } from '@/domain/looks';
import type { PeerTransferKind } from '@/domain/records/peer';
import { peerKindName } from '@/peers/rules/vocabulary';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface NewTransferProps {
  /** The kind that the screen is about now. */
  kind: PeerTransferKind;
  /**
   * Dims both cards to 0.45 and stops presses; the dimming wins over the pressed look of 0.75.
   */
  disabled: boolean;
  onStart: (kind: PeerTransferKind) => void;
}

/**
 * The order here is the order in which the cards are laid out. Each kind doubles as the React key,
 * so it may appear once.
 */
const choices: { kind: PeerTransferKind; icon: IconName; hint: string }[] = [
  { kind: 'cash', icon: 'wallet', hint: 'نقل عهدة، دون أجرة' },
  { kind: 'stock', icon: 'box', hint: 'من المتاح في مستودعك' },
];

/** The two ways to begin a transfer. */
export function NewTransfer({ kind, disabled, onStart }: NewTransferProps) {
  const { colors, s } = useTheme();
  return (
    <View style={{ flexDirection: 'row-reverse', gap: 12 }}>
      {choices.map((choice) => {
        // A selected card can still be pressed, which starts a transfer of the same kind.
        const isSelected = choice.kind === kind;
        return (
          <Pressable
            key={choice.kind}
            role="button"
            aria-label={peerKindName(choice.kind)}
            aria-selected={isSelected}
            aria-disabled={disabled}
            disabled={disabled}
            onPress={() => onStart(choice.kind)}
            style={({ pressed }) => [
              s.card,
              { flex: 1, gap: 2, padding: 14 },
              isSelected && { borderColor: colors.primary, backgroundColor: colors.soft },
              { opacity: disabled ? 0.45 : pressed ? 0.75 : 1 },
            ]}
          >
            <View style={[s.row, { justifyContent: 'space-between', marginBottom: 4 }]}>
              <Icon name={choice.icon} size={26} color={colors.primary} />
              <Icon name="plus" size={18} color={colors.primary} />
            </View>
            <Text style={{ fontWeight: '700' }}>{peerKindName(choice.kind)}</Text>
            <Text style={[s.muted, { fontSize: 12 }]}>{choice.hint}</Text>
          </Pressable>
        );
      })}
    </View>
  );
}
