/*
 * Shows what the captain still has to hand over, the three sections of the statement, transfers
 * between captains, the week's deliveries and the latest payments. Everything is drawn from one
 * snapshot, and a missing balance record reads as zeros instead of failing. Pressing a section
 * passes its key to onLedger; hiding the balance is left to the caller through onToggleBalance.
 * The footer is placed last within the same scroll.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import type { RefreshBinding } from '@/core/refresh-binding';
import { cashPaid } from '@/domain/account/payments';
import { date } from '@/domain/date-text';
import type { IconName } from '@/domain/looks';
import { maskedAmount, money } from '@/domain/money';
import { numberOr } from '@/domain/received-values';
import type { CaptainPayment } from '@/domain/records/captain';
import type { CaptainSnapshot } from '@/domain/records/snapshot';
import type { Numeric } from '@/domain/records/vocabulary';
import { Card } from '@/ui/controls/card';
import { Empty } from '@/ui/controls/empty';
import { Hero } from '@/ui/controls/hero';
import { Icon } from '@/ui/icons/icon';
import { Pull } from '@/ui/lists/pull';
import { Text } from '@/ui/text/text';
import { fitFont } from '@/ui/theme/fit-font';
import { useTheme } from '@/ui/theme/use-theme';
import type { StatementSection } from './statement-sections';
import { WeekBars } from './week-bars';

const LAST_PAYMENTS = 5;

/**
 * The screen holds no state of its own: hideBalance must come back changed after onToggleBalance
 * for the amounts and the icon to switch.
 */
interface AccountScreenProps {
  data: CaptainSnapshot;
  now: number;
  hideBalance?: boolean;
  onToggleBalance: () => void;
  refresh: RefreshBinding;
  onLedger: (section: StatementSection) => void;
  /** What leads on from here. */
  footer: ReactNode;
}

/** The captain's account where the server has no ledger of the custody. */
export function AccountScreen({
  data,
  now,
  hideBalance = false,
  onToggleBalance,
  refresh,
  onLedger,
  footer,
}: AccountScreenProps) {
  const { s } = useTheme();
  const { balance, payments, orders } = data;
  // The settings may lack a currency; the formatters then get an empty text.
  const currency = data.settings.currency ?? '';
  // This format is for the hero and PeerNet, which follow hideBalance. Sections and Payments take
  // the currency instead and format with money.
  const masked = maskedAmount(hideBalance, currency);
  return (
    <Pull refresh={refresh}>
      <ScrollView contentContainerStyle={s.content}>
        <View style={s.row}>
          <Text role="heading" style={[s.pageTitle, { flex: 1 }]}>
            حسابي
          </Text>
          <Pressable
            role="button"
            aria-label={hideBalance ? 'إظهار الرصيد' : 'إخفاء الرصيد'}
            onPress={onToggleBalance}
            style={s.iconButton}
          >
            <Icon name={hideBalance ? 'eye' : 'lock'} size={20} />
          </Pressable>
        </View>
        <Hero
          label="المتبقي عليّ تسليمه للإدارة"
          value={masked(numberOr(balance?.balance, 0))}
          detail={`${balance?.delivered_count ?? 0} طلب مُسلَّم`}
        />
        <Text role="heading" style={s.heading}>
          الكشوف المالية
        </Text>
        <Sections data={data} currency={currency} onLedger={onLedger} />
        <PeerNet net={numberOr(balance?.peer_net, 0)} amount={masked} isHidden={hideBalance} />
        <WeekBars orders={orders} now={now} />
        <Payments payments={payments} currency={currency} />
        {footer}
      </ScrollView>
    </Pull>
  );
}

type SectionsProps = Pick<AccountScreenProps, 'data' | 'onLedger'> & { currency: string };

function Sections({ data: { balance, payments }, currency, onLedger }: SectionsProps) {
  const { colors } = useTheme();
  // Each entry holds the section key, label, value, icon and colour, in the order shown. The paid
  // sum comes from cashPaid, which gets both the balance and the payments, while the other two are
  // read straight from the balance.
  const entries: [StatementSection, string, Numeric | undefined, IconName, string][] = [
    ['orders', 'مجموع الطلبات المسلّمة', balance?.delivered_total, 'box', colors.primary],
    ['pay', 'مجموع الدفعات المسددة', cashPaid(balance, payments), 'cash', colors.green],
    ['fees', 'مجموع أجور التوصيل', balance?.fees_total, 'truck', colors.warning],
  ];
  // An undefined value is shown as 0, so the three rows remain in place without a balance record.
  // The key is handed back on press, which ties a row to the section it opens.
  return (
    <Card style={{ paddingVertical: 4 }}>
      {entries.map(([section, label, value, icon, color], index) => (
        <SectionRow
          key={section}
          label={label}
          value={money(value ?? 0, currency)}
          icon={icon}
          color={color}
          isFirst={index === 0}
          onPress={() => onLedger(section)}
        />
      ))}
    </Card>
  );
}

interface SectionRowProps {
  label: string;
  value: string;
  icon: IconName;
  color: string;
  isFirst: boolean;
  onPress: () => void;
}

/**
 * The line between rows belongs to the lower row, so the first has none and the card no doubled
 * edge. A long amount starts at the size from fitFont and may shrink further, down to 0.6 of it,
 * to stay on one line.
 */
function SectionRow({ label, value, icon, color, isFirst, onPress }: SectionRowProps) {
  const { colors, s } = useTheme();
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [
        s.row,
        { minHeight: 72, gap: 12, opacity: pressed ? 0.7 : 1 },
        !isFirst && { borderTopWidth: 1, borderTopColor: colors.border },
      ]}
    >
      <View
        style={{
          width: 44,
          height: 44,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: 12,
          backgroundColor: colors.soft,
        }}
      >
        <Icon name={icon} size={22} color={color} />
      </View>
      <View style={{ flex: 1 }}>
        <Text style={s.muted}>{label}</Text>
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.6}
          style={{ fontSize: fitFont(value, 20), fontWeight: '700', fontVariant: ['tabular-nums'] }}
        >
          {value}
        </Text>
      </View>
      <View style={{ transform: [{ rotate: '90deg' }] }}>
        <Icon name="chev" size={18} color={colors.muted} />
      </View>
    </Pressable>
  );
}

/**
 * The amount format comes from the caller and may already mask; isHidden is passed as well because
 * the sign is added outside that format.
 */
interface PeerNetProps {
  net: number;
  amount: (value: number) => string;
  isHidden: boolean;
}

function PeerNet({ net, amount, isHidden }: PeerNetProps) {
  const { s } = useTheme();
  // Without a net transfer the whole card is left out, including its note about the balance above.
  if (net === 0) return null;
  // A hidden amount has no sign either, as the sign alone would tell whether more came in or went
  // out. Shown, a net of -250 becomes '−' followed by the format of 250.
  const sign = isHidden ? '' : net > 0 ? '+' : '−';
  return (
    <Card style={{ gap: 4 }}>
      <View style={s.row}>
        <Icon name="swap" size={20} />
        <Text style={{ flex: 1 }}>صافي تحويلات العهدة بين الكباتن</Text>
        <Text style={{ flexShrink: 0, fontWeight: '700' }}>{sign + amount(Math.abs(net))}</Text>
      </View>
      <Text style={s.muted}>داخل في «المتبقي عليّ تسليمه للإدارة» أعلاه.</Text>
    </Card>
  );
}

function Payments({ payments, currency }: { payments: readonly CaptainPayment[]; currency: string }) {
  const { colors, s } = useTheme();
  // Returns before the card is built, so its heading never stands over an empty list.
  if (payments.length === 0) return <Empty title="لا توجد دفعات بعد" />;
  // Takes the first five in the order the snapshot gives them; nothing is sorted here, so which
  // payments are shown depends on that order. A payment without a note gets no second line.
  return (
    <Card style={{ gap: 10 }}>
      <Text style={{ fontWeight: '700' }}>الدفعات المسددة</Text>
      {payments.slice(0, LAST_PAYMENTS).map(({ id, created_at, note, amount }) => (
        <View key={id} style={s.row}>
          <Icon name="checkc" size={20} color={colors.green} />
          <View style={{ flex: 1 }}>
            <Text style={{ fontWeight: '700' }}>{date(created_at)}</Text>
            {note ? <Text style={s.muted}>{note}</Text> : null}
          </View>
          <Text style={{ flexShrink: 0, fontWeight: '700' }}>{money(amount, currency)}</Text>
        </View>
      ))}
    </Card>
  );
}
