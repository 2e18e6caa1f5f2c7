/*
 * Assembles the finance kit into one page: custody split, quick actions, sync chips, a day header,
 * flow bars and a balance waterfall. Amounts are sample data, with numeric values in thousands
 * driving the drawing and separate ready-made text for reading. Nothing ties the two together
 * except the money helper where it is used, so a changed number usually needs its text changed
 * too. Only the flow section holds state, a counter that switches between periods.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { Press } from '@/kit/drafts/press';
import { DayHeader } from '@/kit/finance/day-header';
import { FlowBars } from '@/kit/finance/flow-bars';
import { QuickActions } from '@/kit/finance/quick-actions';
import { SplitBar } from '@/kit/finance/split-bar';
import { SyncChip, type SyncState } from '@/kit/finance/sync-chip';
import { Waterfall } from '@/kit/finance/waterfall';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';
import { Icon } from '@/ui/icons/icon';
import type { Exhibit } from '../exhibit';

const nothing = () => undefined;
/**
 * Takes thousands and prints the full amount: 840.5 becomes 840,500 followed by the currency. The
 * no-break space keeps the number and its currency on the same line.
 */
const money = (value: number) => `${(value * 1000).toLocaleString('en')}\u00a0ل.س`;
const card = { padding: 16, borderRadius: 24, gap: 16 };

/**
 * Reads the theme inside the style expression. That is still a hook call, made once per render, so
 * it must not become conditional.
 */
const Card = ({ children }: { children: ReactNode }) => (
  <View style={[card, { backgroundColor: useUITheme().surface }]}>{children}</View>
);

/**
 * Typed by SyncState, so a state added to that type will not compile until it has a label here.
 */
const chips: Record<SyncState, string> = {
  fresh: 'محدّثة الآن',
  refreshing: 'جارٍ التحديث',
  stale: 'آخر تحديث 9:40',
};

/**
 * Covers the variations an action can carry: accent, caption with a small badge, a three-digit
 * badge, and disabled. Icons are functions of a colour, which leaves the tint to the action row
 * instead of fixing it here.
 */
const Actions = () => (
  <QuickActions
    items={[
      {
        key: 'deposit',
        label: 'إيداع',
        accent: true,
        icon: (color) => <Icon name="walletin" color={color} />,
        onPress: nothing,
      },
      {
        key: 'withdraw',
        label: 'طلب سحب',
        caption: 'مفتوح',
        badge: 3,
        icon: (color) => <Icon name="cash" color={color} />,
        onPress: nothing,
      },
      {
        key: 'peers',
        label: 'تحويل لزميل',
        badge: 128,
        icon: (color) => <Icon name="swap" color={color} />,
        onPress: nothing,
      },
      {
        key: 'statement',
        label: 'كشف الحساب',
        disabled: true,
        icon: (color) => <Icon name="receipt" color={color} />,
        onPress: nothing,
      },
    ]}
  />
);

/**
 * Uses a fixed dark green background whatever the theme, which is why the chips here are given
 * onDark. The first bar has three positive parts; the second has a zero and a negative, so it
 * shows what happens when no part has a positive share to draw.
 */
const Custody = () => (
  <View style={[card, { backgroundColor: '#0f4a2b' }]}>
    <View style={{ flexDirection: 'row-reverse', gap: 8 }}>
      <SyncChip label={chips.fresh} state="fresh" onDark />
      <SyncChip label={chips.refreshing} state="refreshing" onDark />
      <SyncChip label={chips.stale} state="stale" onDark />
    </View>
    <SplitBar
      parts={[
        { key: 'cash', label: 'نقد معك', text: '412,500\u00a0ل.س', value: 412.5, tone: 'accent' },
        { key: 'goods', label: 'بضاعة بعهدتك', text: '230,000\u00a0ل.س', value: 230 },
        { key: 'wallet', label: 'محفظة', text: '58,250\u00a0ل.س', value: 58.25 },
      ]}
    />
    <SplitBar
      parts={[
        { key: 'cash', label: 'نقد معك', text: '0\u00a0ل.س', value: 0, tone: 'accent' },
        { key: 'goods', label: 'بضاعة بعهدتك', text: '\u200e−4,000\u00a0ل.س', value: -4 },
      ]}
    />
  </View>
);

/**
 * Pairs of income and spending in thousands, both stored as positive numbers. In the first pair
 * income is larger, in the second spending is.
 */
const flows = [
  [1250, 840.5],
  [310, 620],
] as const;

function Flow() {
  const [period, setPeriod] = useState(0);
  // The remainder wraps the ever-growing counter: periods 0, 1, 2 pick pairs 0, 1, 0. The index
  // therefore stays in range, and the fallback only matters to the type checker.
  const [income, spent] = flows[period % flows.length] ?? flows[0];
  return (
    <Card>
      <FlowBars
        rows={[
          { key: 'in', label: 'دخل العهدة', text: `\u200e+${money(income)}`, value: income },
          { key: 'out', label: 'خرج منها', text: `\u200e−${money(spent)}`, value: -spent },
        ]}
        footer={
          <Press label="فترة أخرى" onPress={() => setPeriod(period + 1)}>
            <T size={13}>فترة أخرى</T>
          </Press>
        }
      />
    </Card>
  );
}

/**
 * The steps add up by hand: 320 + 540 - 210 + 0 = 650. The closing value is written out and not
 * computed, so a change to any step must be carried into the total and its text. The zero fee
 * shows a step with no height.
 */
const Balance = () => (
  <Card>
    <Waterfall
      steps={[
        { key: 'opening', label: 'رصيد البداية', text: '320,000\u00a0ل.س', value: 320, kind: 'start' },
        { key: 'orders', label: 'تحصيل الطلبات', text: '\u200e+540,000\u00a0ل.س', value: 540, kind: 'plus' },
        {
          key: 'pickups',
          label: 'سحوبات سلّمتها',
          text: '\u200e−210,000\u00a0ل.س',
          value: -210,
          kind: 'minus',
        },
        { key: 'fees', label: 'رسوم', text: '0\u00a0ل.س', value: 0, kind: 'minus' },
        { key: 'closing', label: 'المطلوب منك الآن', text: '650,000\u00a0ل.س', value: 650, kind: 'total' },
      ]}
    />
  </Card>
);

/**
 * Repeats two of the chips without onDark, so they can be compared on the ordinary background.
 */
const Finance = () => (
  <View style={{ gap: 20 }}>
    <Custody />
    <Actions />
    <View style={{ flexDirection: 'row-reverse', gap: 8 }}>
      <SyncChip label={chips.fresh} state="fresh" />
      <SyncChip label={chips.stale} state="stale" />
    </View>
    <DayHeader title="الثلاثاء 12 آب" trailing={`\u200e+${money(184.5)}`} />
    <Flow />
    <Balance />
  </View>
);

export const exhibits: Exhibit[] = [{ name: 'finance', draw: () => <Finance /> }];
