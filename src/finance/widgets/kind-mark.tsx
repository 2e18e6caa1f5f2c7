import { View } from 'react-native';
import { ledgerIcon } from '@/domain/account/ledger';
import type { CustodyRow } from '@/domain/records/custody';
import { Icon } from '@/ui/icons/icon';
import { useTheme } from '@/ui/theme/use-theme';
import { kindTint } from './kind-tint';

interface Props {
  kind: CustodyRow['kind'];
  size: number;
  /** A circle unless given. */
  radius?: number;
}

/** Tells the kind of a movement at a glance. */
export function KindMark({ kind, size, radius = size / 2 }: Props) {
  const { ink, fill } = kindTint(useTheme().colors, kind);
  return (
    <View
      style={{
        width: size,
        height: size,
        borderRadius: radius,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: fill,
      }}
    >
      <Icon name={ledgerIcon(kind)} size={Math.round(size / 2)} color={ink} />
    </View>
  );
}
