/*
 * Draws the main card of the finance centre: the balance to hand over, how fresh it is, its split
 * between delivery and shipping, the part reserved for transfers, and the button that leads to how
 * it was formed. What appears depends on overview, isLoading and hasFailed taken together, and an
 * overview that is already there stays on screen through a refresh or a failure. The card does no
 * accounting of its own: the figures come from the overview and from balanceSplit.
 */
import { Pressable, View } from 'react-native';
import { balanceSplit } from '@/domain/carriers/carrier-settlement';
import { clock } from '@/domain/damascus';
import type { AmountFormat } from '@/domain/money';
import { numberOr } from '@/domain/received-values';
import type { AccountOverview } from '@/domain/records/custody';
import { SplitBar } from '@/kit/finance/split-bar';
import { SyncChip, type SyncState } from '@/kit/finance/sync-chip';
import { AnimatedLogo } from '@/kit/logo/animated-logo';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { CustodyAmount } from './custody-amount';
import { ScopeTile } from './scope-tile';

interface Props {
  overview?: AccountOverview;
  isLoading: boolean;
  hasFailed: boolean;
  hidden: boolean;
  currency: string;
  /**
   * Writes the amounts of the tiles and the bar. The large figure takes hidden and currency
   * instead, since it does its own formatting.
   */
  m: AmountFormat;
  /**
   * Needs an overview: the button that calls it is disabled without one.
   */
  onFormed: () => void;
  /**
   * Makes the shipping tile pressable when given. It has no say in whether the tile is shown, as
   * the split alone decides that.
   */
  onShippingAccounts?: () => void;
}

/**
 * Loading is tested before failure, so a new attempt after a failed refresh reads as refreshing
 * and not as stale. The time comes from the overview's own as_of, so after a failure it is still
 * that of the values on display.
 */
function freshness({ overview, isLoading, hasFailed }: Props): { state: SyncState; label: string } {
  if (!overview) return { state: isLoading ? 'refreshing' : 'fresh', label: 'جارٍ التحميل' };
  if (isLoading) return { state: 'refreshing', label: 'جارٍ التحديث' };
  const time = clock(overview.as_of);
  return hasFailed
    ? { state: 'stale', label: `آخر قيم محفوظة · ${time}` }
    : { state: 'fresh', label: `محدّث ${time}` };
}

/** The cash that the captain holds for the administration. */
export function CustodyCard(props: Props) {
  const { overview, isLoading, hasFailed, hidden, currency, m, onFormed, onShippingAccounts } = props;
  const { colors } = useTheme();
  // When this is null, both tiles are left out and the card shows the total alone.
  const split = balanceSplit(overview);
  // With 0 here the bar is left out; it appears once some cash is held for a pending transfer, say
  // 30 reserved beside 90 available.
  const reserved = numberOr(overview?.peer_reserved, 0);
  // True when a load failed, no other is running and no earlier overview can stand in. The card
  // then shows a dash and drops the chip, because CustodyAmount would draw its waiting logo for a
  // missing balance. As soon as isLoading is true again, the logo and the chip return.
  const isMissing = !overview && hasFailed && !isLoading;
  return (
    <View
      testID="custody-card"
      style={{ padding: 20, gap: 14, borderRadius: 24, overflow: 'hidden', backgroundColor: colors.navy }}
    >
      {overview && (
        <View aria-hidden style={{ position: 'absolute', left: -40, bottom: -40, opacity: 0.1 }}>
          <AnimatedLogo size={150} active={false} label="" />
        </View>
      )}
      <View
        style={{ flexDirection: 'row-reverse', flexWrap: 'wrap', justifyContent: 'space-between', gap: 8 }}
      >
        <View style={{ flexDirection: 'row-reverse', alignItems: 'center', gap: 6 }}>
          <Icon name="wallet" size={18} color={colors.accent} />
          <Text style={{ fontSize: 13, fontWeight: '700', color: colors.headerText }}>
            عهدة نقدية للإدارة
          </Text>
        </View>
        {!isMissing && <SyncChip onDark {...freshness(props)} />}
      </View>
      <View>
        <Text style={{ fontSize: 14, color: colors.headerText }}>المتبقي لتسليمه للإدارة</Text>
        {isMissing ? (
          <Text style={{ fontSize: 30, fontWeight: '700', color: '#fff' }}>—</Text>
        ) : (
          <CustodyAmount balance={overview?.balance} hidden={hidden} currency={currency} />
        )}
      </View>
      {split && (
        <View style={{ flexDirection: 'row-reverse', gap: 10 }}>
          <ScopeTile label="رصيد التوصيل" icon="home" amount={m(split.delivery)} hidden={hidden} />
          <ScopeTile
            label="رصيد الشحن"
            icon="truck"
            amount={m(split.shipping)}
            hidden={hidden}
            onPress={onShippingAccounts}
          />
        </View>
      )}
      {overview && reserved > 0 && (
        <SplitBar
          parts={[
            {
              key: 'available',
              label: 'متاح للتحويل والتسديد',
              text: m(overview.peer_available),
              value: numberOr(overview.peer_available, 0),
              tone: 'light',
            },
            {
              key: 'reserved',
              label: 'محجوز لتحويل معلّق',
              text: m(reserved),
              value: reserved,
              tone: 'accent',
            },
          ]}
        />
      )}
      <View style={{ flexDirection: 'row-reverse', alignItems: 'center', gap: 12 }}>
        <Pressable
          role="button"
          aria-label="كيف تكوّن هذا المبلغ؟"
          aria-disabled={!overview}
          disabled={!overview}
          onPress={onFormed}
          style={({ pressed }) => ({
            flexDirection: 'row-reverse',
            alignItems: 'center',
            gap: 6,
            minHeight: 44,
            paddingHorizontal: 14,
            borderRadius: 22,
            opacity: overview ? 1 : 0.5,
            backgroundColor: pressed ? 'rgba(255,255,255,0.26)' : 'rgba(255,255,255,0.16)',
          })}
        >
          <Icon name="chart" size={18} color="#fff" />
          <Text style={{ fontSize: 14, fontWeight: '700', color: '#fff' }}>كيف تكوّن؟</Text>
        </Pressable>
        <Text style={{ flex: 1, fontSize: 12, color: colors.headerText }}>
          نقد الشركة بعهدتك، وليس أرباحك
        </Text>
      </View>
    </View>
  );
}
