/*
 * Builds three demos of money and number components and hands them over as a list of named draw
 * functions. In the first, a segmented picker writes one share string that feeds two balance lines
 * and a share bar, so they move together. The second keeps a nullable count plus a tally of haptic
 * callbacks, while the third has no state and shows a wallet entry with full, bare and zero-figure
 * props.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { CountStepper } from '@/kit/choice/number/count-stepper';
import { Segmented } from '@/kit/choice/segmented';
import { BalanceShift } from '@/kit/finance/amounts/balance-shift';
import { ShareBar } from '@/kit/finance/amounts/share-bar';
import { WalletEntry } from '@/kit/finance/amounts/wallet-entry';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';
import { Icon } from '@/ui/icons/icon';
import type { Exhibit } from '../exhibit';

/**
 * Keys are numeric strings because the picker stores the key and Amounts turns it back with
 * Number(). A key that does not parse would put NaN into both the balance and the share bar.
 */
const shares = [
  { key: '0', label: 'لا شيء' },
  { key: '0.4', label: '40%' },
  { key: '0.85', label: '85%' },
  { key: '1', label: 'الكل' },
];

function Amounts() {
  const { surface } = useUITheme();
  const [share, setShare] = useState('0.4');
  // The share is taken out of 400,000, not out of the whole balance: '0.4' removes 160,000 and
  // gives 1,090,000, '1' gives 850,000, and '0' leaves the figure equal to the one before. The
  // no-break space keeps number and currency on one line.
  const after = `${(1_250_000 - 400_000 * Number(share)).toLocaleString('en')}\u00a0ل.س`;
  return (
    <View style={{ gap: 16 }}>
      <Segmented label="الحصة" options={shares} value={share} onChange={setShare} maxInTrack={4} />
      <View style={{ gap: 20, padding: 16, borderRadius: 24, backgroundColor: surface }}>
        <BalanceShift label="رصيد المحفظة" before={'1,250,000\u00a0ل.س'} after={after} />
        <BalanceShift
          label="ما يبقى لك بعد اقتطاع الحصة المتفق عليها"
          before={'1,250,000\u00a0ل.س'}
          after={after}
          tone="up"
          stacked
        />
        <ShareBar
          share={Number(share)}
          mineShare={0.25}
          leading="جمع الفريق 120 نقطة"
          trailing="منها 30 لك"
          label="حصة الفريق من الهدف"
          animated
          testID="share"
        />
      </View>
    </View>
  );
}

function Counts() {
  const { inkSoft } = useUITheme();
  // Null stands for no number, which is why the range test checks for it first: null is not marked
  // invalid, 1 and 40 pass, 0 and 41 are flagged. The two lower steppers have fixed values but
  // share this setter, so a change reported by the empty one appears in the first.
  const [count, setCount] = useState<number | null>(3);
  // Raised through an updater function, so several haptic callbacks arriving before the next
  // render are still counted one by one.
  const [felt, setFelt] = useState(0);
  return (
    <View style={{ gap: 24 }}>
      <CountStepper
        value={count}
        min={1}
        max={40}
        onChange={setCount}
        onHaptic={() => setFelt((before) => before + 1)}
        invalid={count !== null && (count < 1 || count > 40)}
        label="عدد القطع"
        unit="قطعة"
        testID="count"
      />
      <T center size={13} color={inkSoft} testID="felt">
        {felt} نقرات
      </T>
      <CountStepper value={null} min={5} max={10} onChange={setCount} label="عدد فارغ" />
      <CountStepper value={12} min={1} max={40} onChange={setCount} label="عدد ثابت" disabled />
    </View>
  );
}

const Wallets = () => (
  <View style={{ gap: 12 }}>
    <WalletEntry
      title="محفظة المكافآت"
      caption="ما كسبته من الطلبات المسلّمة في موعدها"
      figureLabel="الرصيد"
      figure={'312,500\u00a0ل.س'}
      note="تنتهي صلاحية 20,000 ل.س آخر الشهر"
      icon={(color) => <Icon name="gift" color={color} />}
      onPress={() => undefined}
    />
    <WalletEntry title="محفظة بلا تفاصيل" />
    <WalletEntry title="محفظة" figure={'0\u00a0ل.س'} />
  </View>
);

export const exhibits: Exhibit[] = [
  { name: 'balance-and-share', draw: () => <Amounts /> },
  { name: 'count-stepper', draw: () => <Counts /> },
  { name: 'wallet-entry', draw: () => <Wallets /> },
];
