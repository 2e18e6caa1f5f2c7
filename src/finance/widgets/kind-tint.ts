/*
 * Maps the kind of a movement to a pair of theme colours, one for what is drawn and one for the
 * ground behind it; kinds that are not listed share the primary pair.
 */
import type { CustodyRow } from '@/domain/records/custody';
import type { Palette } from '@/ui/theme/palettes';

export interface Tint {
  ink: string;
  fill: string;
}

/** The colours of a kind of movement. */
export function kindTint(colors: Palette, kind: CustodyRow['kind']): Tint {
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
