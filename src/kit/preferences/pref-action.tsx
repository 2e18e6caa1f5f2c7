/*
 * Builds a pressable row from an icon, a title with its detail, and then a value, a count and a
 * chevron where they apply. A screen reader gets one label put together from these parts, with the
 * detail as a hint. The danger tone colours the title and the icon's square, and drops the
 * chevron.
 */
import type { ReactNode } from 'react';
import { Pressable } from 'react-native';
import { CountBadge } from '@/kit/badge/count-badge';
import { Chevron } from '@/kit/text/chevron';
import { digits } from '@/kit/text/digits';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';
import { IconChip, type RowTone } from './icon-chip';
import { RowText } from './row-text';
import { useRowInset } from './use-row-inset';

interface Props {
  icon?: ReactNode;
  /**
   * Opens the spoken label, to which count and value are joined by Arabic commas. Empty parts are
   * filtered out: with a badge of 0 and no value, the title stands alone.
   */
  title: string;
  detail?: string;
  onPress: () => void;
  /**
   * Blocks the press and fades the whole row to 0.45.
   */
  disabled?: boolean;
  tone?: RowTone;
  /** A count of what waits behind the row. */
  badge?: number;
  /** The current setting, in a word. */
  value?: string;
  testID?: string;
}

/** A row that leads somewhere. */
export function PrefAction({
  icon,
  title,
  detail,
  onPress,
  disabled = false,
  tone = 'brand',
  badge = 0,
  value,
  testID,
}: Props) {
  const theme = useUITheme();
  // Read here and not in the style callback below, because a hook may not be called in there.
  const inset = useRowInset();
  return (
    <Pressable
      role="button"
      aria-label={[title, badge ? digits(badge) : '', value].filter(Boolean).join('، ')}
      accessibilityHint={detail}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      testID={testID}
      style={({ pressed }) => [
        rtlRow,
        { gap: 12 },
        inset,
        pressed && { backgroundColor: theme.surfaceAlt },
        disabled && { opacity: 0.45 },
      ]}
    >
      <IconChip icon={icon} tone={tone} />
      <RowText title={title} detail={detail} color={tone === 'danger' ? theme.danger : theme.ink} />
      {value ? (
        <T size={12} bold color={theme.inkSoft} style={{ fontVariant: ['tabular-nums'] }}>
          {value}
        </T>
      ) : null}
      {badge > 0 && <CountBadge count={badge} />}
      {tone !== 'danger' && <Chevron color={theme.inkSoft} />}
    </Pressable>
  );
}
