/*
 * Draws a filled shape with an icon in its middle, both chosen by the kind of a movement.
 * `KindMark` takes the ink and fill from `kindTint` and the icon from `ledgerIcon`, and derives
 * the other measures from `size`.
 */
import { View } from 'react-native';
import { ledgerIcon } from '@/domain/account/ledger';
import type { CustodyRow } from '@/domain/records/custody';
import { Icon } from '@/ui/icons/icon';
import type { Palette } from '@/ui/theme/palettes';
import { useTheme } from '@/ui/theme/use-theme';

/** The colours of a kind of movement. */
function kindTint(colors: Palette, kind: CustodyRow['kind']) {
  // Kinds not listed here fall to the primary colours, so a new kind still gets a mark without a
  // change in this switch.
  switch (kind) {
    case 'collection':
    case 'invest_deposit':
      return { ink: colors.info, fill: colors.infoFill };
    case 'admin_payment':
      return { ink: colors.green, fill: colors.successFill };
    case 'adjustment':
    case 'invest_deposit_reversal':
      return { ink: colors.warning, fill: colors.warningFill };
    default:
      return { ink: colors.primary, fill: colors.soft };
  }
}

interface Props {
  kind: CustodyRow['kind'];
  size: number;
  /** A circle unless given. */
  radius?: number;
}

/** Tells the kind of a movement at a glance. */
export function KindMark({ kind, size, radius }: Props) {
  // Only a missing `radius` makes a circle: 0 is kept and gives square corners. The icon takes
  // half the size, rounded: 20 for a mark of 40, 17 for one of 33.
  const { ink, fill } = kindTint(useTheme().colors, kind);
  return (
    <View
      style={{
        width: size,
        height: size,
        borderRadius: radius ?? size / 2,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: fill,
      }}
    >
      <Icon name={ledgerIcon(kind)} size={Math.round(size / 2)} color={ink} />
    </View>
  );
}
