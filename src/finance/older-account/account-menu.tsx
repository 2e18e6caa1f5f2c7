/*
 * Lists the ways on from the account as cards, followed by the captain's name and contact and the
 * version. Which cards appear depends on the host's preferences and deposit entry, and each press
 * goes through the host's navigate. Counts of open requests are put into the labels by counted.
 */
import { View } from 'react-native';
import type { Host } from '@/contract/host';
import { BrandImage } from '@/core/brand/brand-image';
import { versionText } from '@/core/version-text';
import { Card } from '@/ui/controls/card';
import { MenuCard } from '@/ui/controls/menu-card';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * A count of zero leaves the label bare: 3 gives 'label (3)', 0 gives 'label'.
 */
const counted = (label: string, count: number) => (count > 0 ? `${label} (${count})` : label);

/** Where the account leads on to; without a ledger on the server it is the only way to the settings. */
export function AccountMenu({ host }: { host: Host }) {
  const { s } = useTheme();
  const { snapshot, prefs, depositEntry, business, navigate } = host;
  const { name, phone, email } = snapshot.captain;
  // A snapshot without withdrawals counts as none open. The sale card appears only when navPlus is
  // off, the profits card only when privateProfit is on. An empty phone gives way to the email.
  return (
    <>
      <MenuCard
        label={counted('طلبات القبض', snapshot.withdrawals?.open.length ?? 0)}
        icon="cash"
        onPress={() => navigate('withdrawals')}
      />
      {depositEntry.visible && (
        <MenuCard
          testID="account-invest-deposits"
          label={counted('إيداعات المحفظة', depositEntry.open)}
          icon="walletin"
          onPress={() => navigate('invest-deposits')}
        />
      )}
      {!prefs.navPlus && (
        <MenuCard label="بيع خاص: إضافة طلب لصالحك" icon="plus" onPress={() => navigate('sale')} />
      )}
      {prefs.privateProfit && (
        <MenuCard label="أرباحي الخاصة" icon="chart" onPress={() => navigate('profits')} />
      )}
      <MenuCard label="تفضيلات الكابتن" icon="sparkle" onPress={() => navigate('preferences')} />
      <MenuCard label="الإعدادات" icon="lock" onPress={() => navigate('settings')} />
      <Card style={[s.row, { gap: 12 }]}>
        <BrandImage style={{ width: 48, height: 48, borderRadius: 14 }} />
        <View style={{ flex: 1 }}>
          <Text style={{ fontWeight: '700' }}>{name}</Text>
          <Text style={s.muted}>{`${business} · ${phone || email}`}</Text>
        </View>
      </Card>
      <Text style={[s.muted, { textAlign: 'center' }]}>{`Olvessa · ${versionText}`}</Text>
    </>
  );
}
