/*
 * Draws the title of the orders page and the buttons that shape the list below it: one opens the
 * lens, one starts arranging by hand, one leads to the preferences. It keeps no state: all it
 * shows is read from the host, and every press goes back to the host.
 */
import { Pressable, View } from 'react-native';
import type { Host } from '@/contract/host';
import { isDefaultLens, lensLabels } from '@/domain/lenses/lenses';
import { HoldToArrange } from '@/orders/arranging/hold-to-arrange';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { sortLabel } from './sort-label';

/**
 * The icon is the same for every sort, so a dot marks a lens that is not the default one, and the
 * label puts the list, the grouping and the sort into words.
 */
function LensButton({ host: { lensKey, lens, set } }: { host: Host }) {
  const { colors, s } = useTheme();
  // Brings its own comma and space, so the label has no stray mark when the lens doesn't group.
  const grouping = lens.group ? 'حسب المنطقة، ' : '';
  return (
    <Pressable
      testID="lens-open"
      role="button"
      aria-label={`ترتيب «${lensLabels[lensKey]}»: ${grouping}${sortLabel(lensKey, lens)}`}
      onPress={() => set({ lensOpen: true })}
      style={s.iconButton}
    >
      <Icon name="sort" size={20} />
      {!isDefaultLens(lensKey, lens) && (
        <View
          testID="lens-dot"
          style={{
            position: 'absolute',
            top: 9,
            right: 9,
            width: 9,
            height: 9,
            borderRadius: 5,
            borderWidth: 1.5,
            borderColor: colors.card,
            backgroundColor: colors.accent,
          }}
        />
      )}
    </Pressable>
  );
}

/** A search and the finished orders have no order of the captain's own. */
const canArrange = ({ search, listTab, lensKey }: Host) =>
  !search.trim() && listTab !== 'postponed' && lensKey !== 'done';

export function TitleRow({ host }: { host: Host }) {
  const { s } = useTheme();
  // The lens decides what arranging starts with. A grouped list with any sort but `manual` starts
  // with its areas; an ungrouped list, or a grouped one that is already sorted by hand, starts
  // with the orders.
  const { lens, set, startArrange, navigate } = host;
  return (
    <View style={s.row}>
      <Text role="heading" numberOfLines={1} style={[s.pageTitle, { flex: 1 }]}>
        الطلبات
      </Text>
      <LensButton host={host} />
      {canArrange(host) && (
        <HoldToArrange
          testID="arrange-hold"
          onHint={(kind, at = 0) => set({ arrangeHint: { kind, at } })}
          onStart={() => startArrange(lens.group && lens.sort !== 'manual' ? 'areas' : 'orders')}
        />
      )}
      <Pressable
        role="button"
        aria-label="تخصيص عرض الطلبات"
        onPress={() => navigate('preferences')}
        style={s.iconButton}
      >
        <Icon name="sliders" size={20} />
      </Pressable>
    </View>
  );
}
