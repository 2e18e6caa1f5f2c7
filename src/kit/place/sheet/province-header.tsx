/*
 * Shows the open province as a filled button that leads back, with the count of its areas at the
 * other end of the row. The button is laid out even while its tile is still on the way: it is
 * transparent then, but reports its place all the same, so the flight can learn where to land.
 * That is why it must not be left out of the tree while awaited.
 */
import { Pressable, View } from 'react-native';
import { ChevronBack } from '@/kit/place/glyphs';
import { areaCountLabel } from '@/kit/place/names/counts';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';
import type { Rect } from './flight';

interface Props {
  name: string;
  /** Of its areas. */
  count: number;
  /** Its tile is still on the way here. */
  isAwaited: boolean;
  /**
   * Blocks the press without changing the button's look.
   */
  disabled: boolean;
  onBack: () => void;
  /** Told where the button stands in its pane. */
  onPlace: (place: Rect) => void;
}

/** Names the open province in the button that leads back from it. */
export function ProvinceHeader({ name, count, isAwaited, disabled, onBack, onPlace }: Props) {
  // `brandFill` may be missing from a theme; the plain brand colour then fills the button.
  const { brand, brandFill = brand, inkSoft, onBrand } = useUITheme();
  return (
    <View
      style={[rtlRow, { justifyContent: 'space-between', gap: 12, minHeight: 48, paddingHorizontal: 16 }]}
    >
      <Pressable
        role="button"
        aria-label={`رجوع إلى المحافظات، ${name}`}
        disabled={disabled}
        onPress={onBack}
        onLayout={({ nativeEvent }) => onPlace(nativeEvent.layout)}
        style={[
          rtlRow,
          {
            flexShrink: 1,
            gap: 6,
            minHeight: 40,
            paddingRight: 8,
            paddingLeft: 16,
            borderRadius: 20,
            backgroundColor: brandFill,
            opacity: isAwaited ? 0 : 1,
          },
        ]}
      >
        <ChevronBack color={onBrand} />
        <T bold size={16} color={onBrand} numberOfLines={1} style={{ flexShrink: 1 }}>
          {name}
        </T>
      </Pressable>
      <T size={13} color={inkSoft}>
        {areaCountLabel(count)}
      </T>
    </View>
  );
}
