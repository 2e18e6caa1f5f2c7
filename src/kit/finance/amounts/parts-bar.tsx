/*
 * Draws an amount as a bar split by weight, with a list of its parts below. Parts without weight
 * are left out of the bar but stay in the list, dimmed, and in the spoken label. Bar and list take
 * their colours from the same map, so a segment and its entry match.
 */
import { View } from 'react-native';
import { figures } from '@/kit/finance/figures';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';

export interface BarPart {
  /**
   * Must differ between the parts, as it identifies both segment and entry.
   */
  key: string;
  label: string;
  /** Its weight in the bar. */
  value: number;
  /** The amount as it is shown. */
  text: string;
  /**
   * Sets the shape of the mark in the list besides the colour: nearly square for held, a full
   * circle for paid, an empty ring for returned.
   */
  tone: 'held' | 'paid' | 'returned';
}

interface Props {
  /** From the right. */
  parts: readonly BarPart[];
  /** Names the bar. */
  label: string;
  testID?: string;
}

/** What became of an amount. */
export function PartsBar({ parts, label, testID }: Props) {
  const { line } = useUITheme();
  const colors = useColors();
  // Without this, the minimum width would give an empty part a visible sliver.
  const segments = parts.filter(({ value }) => value > 0);
  // Above 0 whenever there is a segment to divide for; without segments the plain track remains.
  // Growth is scaled to a sum of 100, since factors that add up to less than 1 do not fill the
  // row: 0.2 and 0.3 become 40 and 60.
  const total = segments.reduce((sum, { value }) => sum + value, 0);
  return (
    <View testID={testID} style={{ gap: 10 }}>
      <View
        accessible
        role="img"
        aria-label={`${label}: ${parts.map((part) => `${part.label} ${part.text}`).join('، ')}`}
        style={{
          flexDirection: 'row-reverse',
          gap: 2,
          height: 10,
          borderRadius: 5,
          overflow: 'hidden',
          backgroundColor: line,
        }}
      >
        {segments.map(({ key, tone, value }) => (
          <View
            key={key}
            style={{
              flexGrow: (100 * value) / total,
              flexBasis: 0,
              minWidth: 4,
              backgroundColor: colors[tone],
            }}
          />
        ))}
      </View>
      <View style={{ gap: 4 }}>
        {parts.map((part) => (
          <Entry key={part.key} part={part} color={colors[part.tone]} />
        ))}
      </View>
    </View>
  );
}

function useColors(): Record<BarPart['tone'], string> {
  // A theme without a `brandFill` uses `brand` in its place.
  const { brand, brandFill = brand, gold, inkSoft } = useUITheme();
  return { held: gold, paid: brandFill, returned: inkSoft };
}

function Entry({ part: { label, text, tone, value }, color }: { part: BarPart; color: string }) {
  const { inkSoft } = useUITheme();
  return (
    <View style={[rtlRow, { flexWrap: 'wrap', columnGap: 8, opacity: value > 0 ? 1 : 0.62 }]}>
      <View
        aria-hidden
        style={{
          width: 10,
          height: 10,
          borderWidth: tone === 'returned' ? 2 : 0,
          borderColor: color,
          borderRadius: tone === 'held' ? 2 : 5,
          backgroundColor: tone === 'returned' ? 'transparent' : color,
        }}
      />
      <T size={13} color={inkSoft} style={{ flexGrow: 1, flexShrink: 1 }}>
        {label}
      </T>
      <T bold size={14} style={[figures, { textAlign: 'left' }]}>
        {text}
      </T>
    </View>
  );
}
