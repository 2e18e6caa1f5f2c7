/*
 * Draws the bottom bar from the host's list of tabs and turns each press into a navigation. The
 * row's width is measured on layout and kept as state; the indicator and the badges are placed
 * from it, so they find their place in the render after the first layout. The captain's bar style
 * picks the measures. The sale entry becomes the plus button, with the pieces in the cart as its
 * count, and the others become plain tab items.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { Host } from '@/contract/host';
import type { FrameHost } from '@/shell/host/use-host';
import { useTheme } from '@/ui/theme/use-theme';
import { INLINE_PLUS, PlusTab } from '@/wallet/sale/plus-tab';
import { barLooks } from './bar-look';
import { Indicator } from './indicator';
import { TabItem } from './tab-item';

const MARGIN = 8;
/**
 * Limits the row and the measured width alike. If the two differed, the indicator would drift away
 * from the tabs. A bar 400 wide measures 400 - 16 = 384, one 600 wide is held to 520.
 */
const WIDEST = 520;

/** The captain's own destinations, the first one at the right. */
export function TabBar({ host }: { host: FrameHost & Host }) {
  const { colors } = useTheme();
  const [width, setWidth] = useState(0);
  const { bar, activeTabId, barIndex, prefs, screen, cart, insets, navigate, motion } = host;
  const look = barLooks[prefs.navStyle];
  // Badges are placed from the middle of a slot: 384 over 5 tabs gives 76.8, and 38.4 - 29 puts
  // the badge 9.4 from the right. Slots of 60 or less, and the unmeasured 0, end at 1.
  const slot = width / bar.length;
  // Beside the round button icons and labels stay in line with its own.
  const iconRoom = prefs.navStyle === 'compact' && prefs.navPlus ? INLINE_PLUS : look.icon;
  // Tabs without an entry, and withdrawals that the snapshot lacks, count as 0 below.
  const badges: Partial<Record<(typeof bar)[number][0], number>> = {
    orders: host.openCount,
    withdrawals: host.snapshot.withdrawals?.open.length,
  };

  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(Math.min(WIDEST, nativeEvent.layout.width - 2 * MARGIN))}
      style={{ alignItems: 'center', paddingHorizontal: MARGIN }}
    >
      <View
        style={{
          position: 'absolute',
          top: 0,
          left: 0,
          right: 0,
          // The bar's colour runs on under the system's own bar.
          bottom: -insets.bottom,
          borderTopWidth: 1,
          borderColor: colors.border,
          backgroundColor: colors.card,
        }}
      />
      <View role="tablist" style={{ width: '100%', maxWidth: WIDEST, flexDirection: 'row-reverse' }}>
        <Indicator
          variant={prefs.navStyle}
          icon={bar.find(([id]) => id === activeTabId)?.[2] ?? 'home'}
          isHidden={activeTabId === 'sale'}
          place={{ width, slots: bar.length, slot: barIndex, motion }}
        />
        {bar.map(([id, label, icon]) =>
          id === 'sale' ? (
            <PlusTab
              key={id}
              inline={look.isPlusInline}
              on={screen === 'sale'}
              label={label}
              labelSize={look.label}
              count={cart.reduce((pieces, { qty }) => pieces + qty, 0)}
              onPress={() => navigate('sale')}
            />
          ) : (
            <TabItem
              key={id}
              id={id}
              label={label}
              icon={icon}
              look={look}
              iconRoom={iconRoom}
              isLit={id === activeTabId}
              isIconCarried={id === activeTabId && prefs.navStyle === 'orb'}
              count={badges[id] ?? 0}
              badgeRight={Math.max(1, slot / 2 - 29)}
              onPress={() => navigate(id)}
            />
          ),
        )}
      </View>
    </View>
  );
}
