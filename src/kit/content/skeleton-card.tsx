/*
 * Imitates a list card while its content loads: a square, two short bars and optionally an amount,
 * then further lines. The whole card is one element with a spoken loading text, because the blocks
 * in it are hidden from screen readers.
 */
import { View } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { useUITheme } from '@/kit/theme/ui-context';
import { SkeletonBlock } from './skeleton-block';

interface Props {
  lines?: number;
  amount?: boolean;
}

/** Stands in for a card of a list. */
export function SkeletonCard({ lines = 2, amount = true }: Props) {
  const theme = useUITheme();
  // The top row counts as the first line: 3 lines give [0, 1], drawn at 88% and 70% width, while
  // 1, 0 or less give no further ones.
  const furtherLines = Array.from({ length: Math.max(0, lines - 1) }, (_, index) => index);
  return (
    <View
      accessible
      aria-label="جارٍ التحميل"
      style={{
        gap: 10,
        padding: theme.density === 'compact' ? 12 : 16,
        alignItems: 'flex-end',
        borderWidth: 1,
        borderColor: theme.line,
        borderRadius: theme.radius.md,
        backgroundColor: theme.surface,
      }}
    >
      <View style={[rtlRow, { gap: 12, alignSelf: 'stretch' }]}>
        <SkeletonBlock width={40} height={40} radius={theme.radius.sm} />
        <View style={{ flex: 1, gap: 8, alignItems: 'flex-end' }}>
          <SkeletonBlock width="62%" />
          <SkeletonBlock width="38%" height={12} />
        </View>
        {amount && <SkeletonBlock width={72} height={18} />}
      </View>
      {furtherLines.map((line) => (
        <SkeletonBlock key={line} width={line % 2 === 0 ? '88%' : '70%'} height={12} />
      ))}
    </View>
  );
}
