import type { IconName } from '@/domain/looks';
import { rtlRow } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { OlvessaLogoLoader } from '@/ui/loading/olvessa-logo-loader';
import { Text } from '@/ui/text/text';
import type { Palette } from '@/ui/theme/palettes';
import { useTheme } from '@/ui/theme/use-theme';
import { Touchable } from './touchable';

type Kind = 'primary' | 'danger' | 'outline';

interface PillButtonProps {
  label: string;
  /** What a screen reader says instead. */
  spoken?: string;
  onPress: () => void;
  icon?: IconName;
  kind?: Kind;
  disabled?: boolean;
  busy?: boolean;
  /** Takes the free width of its row. */
  grow?: boolean;
  testID?: string;
}

function faceOf({ action, card, red, border, primary }: Palette, kind: Kind) {
  switch (kind) {
    case 'primary':
      return { ink: '#fff', frame: { backgroundColor: action } };
    case 'danger':
      return { ink: red, frame: { backgroundColor: card, borderWidth: 1, borderColor: red } };
    case 'outline':
      return { ink: primary, frame: { backgroundColor: card, borderWidth: 1, borderColor: border } };
  }
}

/** The action button of the shipping forms. */
export function PillButton({
  label,
  spoken = label,
  onPress,
  icon,
  kind = 'primary',
  disabled = false,
  busy = false,
  grow = false,
  testID,
}: PillButtonProps) {
  const { ink, frame } = faceOf(useTheme().colors, kind);
  return (
    <Touchable
      aria-label={spoken}
      testID={testID}
      disabled={disabled}
      busy={busy}
      onPress={onPress}
      place={{ flexShrink: 1, flexGrow: grow ? 1 : 0 }}
      style={{
        ...rtlRow,
        justifyContent: 'center',
        gap: 8,
        minHeight: 48,
        paddingHorizontal: 14,
        paddingVertical: 6,
        borderRadius: 24,
        ...frame,
      }}
    >
      {busy && <OlvessaLogoLoader variant="fetch" size={22} label={spoken} />}
      {!busy && icon && <Icon name={icon} size={20} color={ink} />}
      <Text numberOfLines={2} style={{ fontSize: 15, fontWeight: '700', textAlign: 'center', color: ink }}>
        {label}
      </Text>
    </Touchable>
  );
}
