/*
 * Collects the basic controls on one page: buttons, badges, tabs, switches, a scrolling strip,
 * accordions and an empty state. The parts with choices keep state in their own small components,
 * so a press redraws that part and not the whole page. The rest is drawn from fixed props.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Accordion } from '@/ui/controls/accordion';
import { BackBar } from '@/ui/controls/back-bar';
import { Button } from '@/ui/controls/button';
import { CopyButton } from '@/ui/controls/copy-button';
import { Empty } from '@/ui/controls/empty';
import { FlexSwitch } from '@/ui/controls/flex-switch';
import { Hero } from '@/ui/controls/hero';
import { RollingNumber } from '@/ui/controls/rolling-number';
import { RtlStrip } from '@/ui/controls/rtl-strip';
import { SegmentTabs } from '@/ui/controls/segment-tabs';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { Exhibit } from '../exhibit';

/**
 * Shared by the badges and the switches. The reversed direction starts from the right in a
 * left-to-right layout, and the const assertion keeps the values as the literal types that styles
 * require. Switches widens the gap from 8 to 16 by placing its own entry later in the array.
 */
const row = { flexDirection: 'row-reverse', flexWrap: 'wrap', alignItems: 'center', gap: 8 } as const;

/**
 * The variants differ in fill: default, outlined, accent, a theme colour passed directly, and
 * disabled. The last label is far too long for a button on purpose, to show how it is fitted.
 */
function Buttons() {
  const { colors } = useTheme();
  return (
    <View style={{ gap: 10 }}>
      <Button label="تم التسليم" icon="check" />
      <Button label="اتصال" icon="phone" outline />
      <Button label="بيع خاص" icon="plus" accent />
      <Button label="إلغاء الطلب" icon="x" color={colors.dangerAction} />
      <Button label="غير متاح الآن" disabled />
      <Button label="نص طويل جدًا لا يتسع له الزر مهما صغر حجم الخط المستخدم فيه" icon="truck" />
    </View>
  );
}

/**
 * A badge takes its look either from a named tone or from a direct colour, as in the last one. The
 * icon is optional, as the neutral badge shows.
 */
const Badges = () => (
  <View style={row}>
    <StatusBadge label="قيد التوصيل" tone="info" icon="truck" />
    <StatusBadge label="مُسلَّم" tone="success" icon="checkc" />
    <StatusBadge label="لم يتم الرد" tone="warning" icon="phoneoff" />
    <StatusBadge label="ملغى" tone="danger" icon="xc" />
    <StatusBadge label="مسودة" tone="neutral" />
    <StatusBadge label="لون خاص" color="#7A3E9D" />
  </View>
);

function Tabs() {
  // Must match a key in the first set of items, and the same holds for narrow in the second. The
  // two sets do not influence each other.
  const [tab, setTab] = useState('open');
  // The second set squeezes six tabs into the same width. Spreading the string 'abcdef' gives one
  // key per letter, each with a badge of 2, and the set opens on its second tab.
  const [narrow, setNarrow] = useState('b');
  return (
    <View style={{ gap: 10 }}>
      <SegmentTabs
        value={tab}
        onChange={setTab}
        items={[
          { key: 'open', label: 'بانتظارك', badge: 3 },
          { key: 'done', label: 'المنتهية' },
          { key: 'all', label: 'الكل', badge: 41 },
        ]}
      />
      <SegmentTabs
        value={narrow}
        onChange={setNarrow}
        items={[...'abcdef'].map((key) => ({ key, label: `قسم ${key}`, badge: 2 }))}
      />
    </View>
  );
}

/**
 * Two switches show one flag, the second inverted. Its handler therefore negates the value again:
 * while isOn is true the second shows off, turning it on reports true, and setOn(false) turns the
 * first off. Without the second negation, the flag would stay as it was.
 */
function Switches() {
  const [isOn, setOn] = useState(true);
  // Goes up by 750 per press, so 1,250 rolls to 2,000 and then 2,750. The first step changes all
  // four digits at once.
  const [total, setTotal] = useState(1250);
  return (
    <View style={[row, { gap: 16 }]}>
      <FlexSwitch value={isOn} onChange={setOn} label="التنبيهات" testID="switch" />
      <FlexSwitch value={!isOn} onChange={(value) => setOn(!value)} label="الاهتزاز" />
      <CopyButton value="09" label="رقم الشحنة" />
      <RollingNumber value={total} format={(value) => value.toLocaleString('en-US')} testID="rolling" />
      <Button label="+ 750" outline onPress={() => setTotal(total + 750)} />
    </View>
  );
}

/**
 * The fade is given the theme's background colour, so the strip's edges can blend into the page
 * behind. The labels are also the React keys and must stay distinct.
 */
function Strip() {
  const { colors, s } = useTheme();
  return (
    <RtlStrip fade={colors.bg}>
      <View style={{ flexDirection: 'row-reverse', gap: 8 }}>
        {['جديد', 'قيد التوصيل', 'للمتابعة', 'المؤجلة', 'مُسلَّم', 'ملغى'].map((label) => (
          <View key={label} style={s.chip}>
            <Text>{label}</Text>
          </View>
        ))}
      </View>
    </RtlStrip>
  );
}

export const exhibits: Exhibit[] = [
  {
    name: 'controls',
    // One accordion starts open and the other closed, so both states are visible without a press.
    draw: () => (
      <View style={{ gap: 18 }}>
        <BackBar label="رجوع" title="حركات العهدة" onPress={() => undefined} />
        <Hero label="العهدة الحالية" value="1,245,500 ل.س" detail="تشمل طلبات اليوم" />
        <Buttons />
        <Badges />
        <Tabs />
        <Switches />
        <Strip />
        <Accordion title="تفاصيل المنتجات" initiallyOpen>
          <Text>ثلاث قطع من الشاي الأخضر</Text>
        </Accordion>
        <Accordion title="سجل الحالات">
          <Text>لا يظهر</Text>
        </Accordion>
        <Empty title="لا توجد طلبات" detail="ستظهر طلبات هذه الحالة هنا عند توفرها." />
      </View>
    ),
  },
];
