/*
 * Draws the captain's store page: a card with the brand and captain, then groups of rows that lead
 * to other screens. The page keeps no state; the host supplies the preferences, the snapshot and
 * the navigation, and a change there decides which rows appear. The first group is worked out from
 * the captain's own tab bar, so a destination moves between bar and page as the preferences
 * change. Rows in the team group depend on flags in the host instead.
 */
import { View } from 'react-native';
import type { Host } from '@/contract/host';
import { useBrandSource } from '@/core/brand/use-brand-source';
import { versionText } from '@/core/version-text';
import { hiddenDestinations, parseTabs, type TabDestination, tabCatalog } from '@/domain/tab-bar';
import { AnimatedLogo } from '@/kit/logo/animated-logo';
import { PrefAction } from '@/kit/preferences/pref-action';
import { PrefGroup } from '@/kit/preferences/pref-group';
import { Card } from '@/ui/controls/card';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { RowIcon } from './row-icon';
import { ScreenPage } from './screen-page';

/**
 * An empty phone falls through to the email, because the choice is made with || and not with ??,
 * which would keep the empty text. The brand hook is called inside the JSX, but on every render,
 * so the order of hooks stays the same.
 */
function StoreCard({ business, captain }: { business: string; captain: Host['snapshot']['captain'] }) {
  const { colors, s } = useTheme();
  return (
    <Card testID="store-card" style={[s.row, { gap: 14 }]}>
      <View style={{ padding: 8, borderRadius: 20, backgroundColor: colors.soft }}>
        <AnimatedLogo size={64} image={useBrandSource()} label={`شعار ${business}`} />
      </View>
      <View style={{ flex: 1, gap: 2 }}>
        <Text numberOfLines={1} style={{ fontSize: 18, fontWeight: '700' }}>
          {business}
        </Text>
        <Text style={s.muted}>{`${captain.name} · ${captain.phone || captain.email}`}</Text>
        <View
          style={{
            alignSelf: 'flex-end',
            paddingHorizontal: 10,
            borderRadius: 12,
            backgroundColor: colors.soft,
          }}
        >
          <Text style={{ fontSize: 12, color: colors.muted }}>{versionText}</Text>
        </View>
      </View>
    </Card>
  );
}

/** The destinations that the bottom bar has no room for. */
function HiddenDestinations({ host }: { host: Host }) {
  const { prefs, snapshot, navigate } = host;
  // privateProfit goes into both calls, so the tabs are parsed and their complement is taken under
  // the same setting. Passing it to only one of them could let the bar and this list disagree
  // about a destination.
  const hidden = hiddenDestinations(parseTabs(prefs.navTabs, prefs.privateProfit), prefs.privateProfit);
  // Both conditions are needed, because the group also carries the private sale row when navPlus
  // is off. With no hidden destination and navPlus off, the group is still drawn with that one
  // row; with navPlus on it would be an empty frame.
  if (hidden.length === 0 && prefs.navPlus) return null;

  // The snapshot may come without withdrawals, which then counts as none open.
  const withdrawals = snapshot.withdrawals?.open.length ?? 0;
  // Gives the parts of a row that withdrawals need differently: their own title instead of the
  // catalog label, and the number of open requests as badge. With three open, that row gets 3 and
  // every other destination gets 0. The result is spread last onto PrefAction, so it would win
  // over a title or badge set before it.
  const row = (id: TabDestination) => ({
    title: id === 'withdrawals' ? 'طلبات القبض' : tabCatalog[id].label,
    badge: id === 'withdrawals' ? withdrawals : 0,
  });
  return (
    <PrefGroup
      order={0}
      title="وجهات ليست في شريطك"
      caption="يمكنك وضع أي منها في القائمة السفلية من التفضيلات."
    >
      {hidden.map((id) => (
        <PrefAction
          key={id}
          testID={`hub-${id}`}
          icon={<RowIcon name={tabCatalog[id].icon} />}
          detail={tabCatalog[id].hint}
          onPress={() => navigate(id)}
          {...row(id)}
        />
      ))}
      {!prefs.navPlus && (
        <PrefAction
          icon={<RowIcon name="plus" />}
          title="بيع خاص"
          detail="طلب لصالحك من مخزونك"
          onPress={() => navigate('sale')}
        />
      )}
    </PrefGroup>
  );
}

/**
 * The rewards row has no condition, so this group is never empty and needs no early return like
 * the one for hidden destinations. Deposits, shipping and transfers between captains each appear
 * only with their own flag. openPeer is wrapped in an arrow so that it is called without the press
 * event as an argument.
 */
const Team = ({ host: { depositEntry, shippingOn, snapshot, navigate, openPeer } }: { host: Host }) => (
  <PrefGroup order={1} title="مع الفريق">
    <PrefAction
      testID="hub-club-rewards"
      icon={<RowIcon name="gift" />}
      title="جوائز Olvessa Plus"
      detail="هدايا المسوّقات المسندة إليك وتسليمها"
      onPress={() => navigate('club-rewards')}
    />
    {depositEntry.visible && (
      <PrefAction
        testID="hub-invest-deposits"
        icon={<RowIcon name="walletin" />}
        title="إيداعات المحفظة"
        detail="نقد تستلمه لمحفظة صاحبة الطلب ويزيد عهدتك"
        badge={depositEntry.open}
        onPress={() => navigate('invest-deposits')}
      />
    )}
    {shippingOn && (
      <PrefAction
        testID="hub-shipping-accounts"
        icon={<RowIcon name="truck" />}
        title="الشحن والتسوية"
        detail="حساباتك مع شركات الشحن: المقبوض وغير المقبوض والدفعات"
        onPress={() => navigate('shipping-accounts')}
      />
    )}
    {snapshot.peerAvailable && (
      <PrefAction
        icon={<RowIcon name="swap" />}
        title="عمليات بين الكباتن"
        detail="تحويل عهدة أو مخزون إلى كابتن آخر، وما يصلك"
        onPress={() => openPeer()}
      />
    )}
  </PrefGroup>
);

/** The captain's store: everything that is not one tap away on the bottom bar. */
export function HubScreen({ host }: { host: Host }) {
  // updates.release is only tested for presence: the settings badge is 1 when there is a newer
  // release and 0 otherwise, not a count of updates.
  const { business, snapshot, updates, navigate } = host;
  const { s } = useTheme();
  return (
    <ScreenPage
      testID="hub-screen"
      title="متجرك"
      backLabel="رجوع إلى حسابي"
      onBack={() => navigate('account')}
    >
      <StoreCard business={business} captain={snapshot.captain} />
      <HiddenDestinations host={host} />
      <Team host={host} />
      <PrefGroup order={2} title="الحساب والتطبيق">
        <PrefAction
          testID="hub-preferences"
          icon={<RowIcon name="sliders" />}
          title="تفضيلات الكابتن"
          detail="المظهر والتنقل والبطاقات والطلبات والتسليم"
          onPress={() => navigate('preferences')}
        />
        <PrefAction
          testID="hub-settings"
          icon={<RowIcon name="lock" />}
          title="الإعدادات والأمان والتحديثات"
          detail="الإشعارات والبصمة والتحديث والخروج"
          badge={updates.release ? 1 : 0}
          onPress={() => navigate('settings')}
        />
      </PrefGroup>
      <View style={[s.row, { justifyContent: 'center' }]}>
        <AnimatedLogo size={22} active={false} label="" />
        <Text style={[s.muted, { fontSize: 12 }]}>{`Olvessa · ${versionText}`}</Text>
      </View>
    </ScreenPage>
  );
}
