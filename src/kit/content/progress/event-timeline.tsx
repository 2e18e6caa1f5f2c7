/*
 * Draws events below one another in the order given, each with a dot and its share of the line
 * that joins them. The list tells each row whether it is first or last, and from this the row
 * decides on its dot, its weight and where the line begins and ends.
 */
import { View } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { type Meaning, meaningColors } from '@/kit/theme/meaning';
import { useUITheme } from '@/kit/theme/ui-context';

export interface TimelineEvent {
  /**
   * Serves as the React key, so it must differ between the items of a list.
   */
  key: string;
  title: string;
  meta?: string;
  note?: string;
  meaning?: Meaning;
}

interface Props {
  /** The first one stands out. */
  items: readonly TimelineEvent[];
  testID?: string;
}

/** What has happened, joined by a line. */
export const EventTimeline = ({ items, testID }: Props) => (
  <View role="list" testID={testID}>
    {items.map((item, index) => (
      <Event key={item.key} item={item} isFirst={index === 0} isLast={index === items.length - 1} />
    ))}
  </View>
);

interface EventProps {
  item: TimelineEvent;
  isFirst: boolean;
  isLast: boolean;
}

function Event({ item, isFirst, isLast }: EventProps) {
  const theme = useUITheme();
  const { title, meta, note, meaning = 'info' } = item;
  const { ink, fill } = meaningColors(theme, meaning);
  // The first dot is larger and filled, the others are hollow rings; both are centred in the same
  // column 18 wide, so the line meets them in the middle.
  const dot = isFirst
    ? { width: 14, height: 14, borderWidth: 3, borderColor: fill, backgroundColor: ink }
    : { width: 10, height: 10, borderWidth: 2, borderColor: ink, backgroundColor: theme.surface };
  // The row is read as one sentence, and an absent meta or note leaves no stray comma. Above the
  // first dot the line is transparent instead of missing, which keeps the dot level with its
  // title. The space between rows is padding inside the row, so the line runs through it without a
  // gap.
  return (
    <View
      accessible
      role="listitem"
      aria-label={[title, meta, note].filter(Boolean).join('، ')}
      style={[rtlRow, { alignItems: 'stretch', gap: 12, minHeight: 48 }]}
    >
      <View style={{ width: 18, alignItems: 'center' }}>
        <View style={{ width: 2, height: 6, backgroundColor: isFirst ? 'transparent' : theme.line }} />
        <View style={[{ borderRadius: 10 }, dot]} />
        {!isLast && <View style={{ flex: 1, width: 2, backgroundColor: theme.line }} />}
      </View>
      <View style={{ flex: 1, paddingBottom: isLast ? 0 : 14 }}>
        <T size={14} bold={isFirst}>
          {title}
        </T>
        {meta ? (
          <T size={12} color={theme.inkSoft}>
            {meta}
          </T>
        ) : null}
        {note ? (
          <T selectable size={13} color={theme.inkSoft}>
            {note}
          </T>
        ) : null}
      </View>
    </View>
  );
}
