/*
 * Draws the notification filters as a sideways strip of tabs and reports the key of the one
 * pressed. The parent holds the choice and passes it back as the value.
 */
import { Pressable, View } from 'react-native';
import { RtlStrip } from '@/ui/controls/rtl-strip';
import { useKeptInView } from '@/ui/controls/use-kept-in-view';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { NotificationFilter, offeredFilters } from './notice-filters';

interface FilterStripProps {
  /**
   * Typed by what offeredFilters returns, so the strip follows any change there.
   */
  filters: ReturnType<typeof offeredFilters>;
  /**
   * If no offered filter has this key, no tab is marked.
   */
  value: NotificationFilter;
  onChange: (filter: NotificationFilter) => void;
}

export function FilterStrip({ filters, value, onChange }: FilterStripProps) {
  const { colors, s } = useTheme();
  return (
    <RtlStrip fade={colors.card}>
      <View role="tablist" style={[s.row, { gap: 6 }]}>
        {filters.map(({ key, label }) => (
          <FilterChip key={key} label={label} on={key === value} onPress={() => onChange(key)} />
        ))}
      </View>
    </RtlStrip>
  );
}

/**
 * A component of its own because each chip needs its own ref from a hook, and hooks can't be
 * called inside the loop over the filters.
 */
function FilterChip({ label, on, onPress }: { label: string; on: boolean; onPress: () => void }) {
  const { colors, s } = useTheme();
  return (
    <Pressable
      ref={useKeptInView(on)}
      role="tab"
      aria-selected={on}
      onPress={onPress}
      style={({ pressed }) => [
        s.chip,
        { borderWidth: 0, backgroundColor: on ? colors.action : colors.soft },
        pressed && { opacity: 0.75 },
      ]}
    >
      <Text style={{ fontSize: 14, fontWeight: on ? '700' : '400', color: on ? '#fff' : colors.text }}>
        {label}
      </Text>
    </Pressable>
  );
}
