/*
 * Shows bars, avatars, a timeline and sliders that report progress or shares of a sum. Goals,
 * People and Sliders hold state, so that a press or a drag changes what is drawn; Steps and Parts
 * are fixed. Several exhibits also print a counter or value beside the component, which makes its
 * callbacks visible.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { RangeSlider } from '@/kit/choice/number/range-slider';
import { Segmented } from '@/kit/choice/segmented';
import { GoalBar } from '@/kit/content/progress/goal-bar';
import { HatchSwatch } from '@/kit/content/progress/hatch';
import { PeopleRow } from '@/kit/content/progress/people-row';
import { Timeline } from '@/kit/content/progress/timeline';
import { Press } from '@/kit/drafts/press';
import { PartsBar } from '@/kit/finance/amounts/parts-bar';
import { rtlRow } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';
import type { Exhibit } from '../exhibit';

/**
 * The segmented control works with string keys, so each share is written as text that Number can
 * read back: "0.3" becomes 0.3. The value held in Goals must be one of these keys.
 */
const goals = [
  { key: '0.1', label: '10%' },
  { key: '0.3', label: '30%' },
  { key: '0.8', label: '80%' },
  { key: '1', label: 'الهدف' },
];

function Goals() {
  const { inkSoft } = useUITheme();
  const [reached, setReached] = useState('0.3');
  const confirmed = Number(reached);
  // With 0.25 expected on top, 0.3 confirmed comes to 0.55, while 0.8 comes to 1.05 and passes the
  // goal, so the choices cover both sides of it. The last bar has no expected share and an empty
  // list of marks.
  return (
    <View style={{ gap: 20 }}>
      <Segmented label="المؤكد" options={goals} value={reached} onChange={setReached} maxInTrack={4} />
      <GoalBar confirmed={confirmed} expected={0.25} label="هدف الشهر" testID="goal" />
      <View style={[rtlRow, { gap: 8 }]}>
        <HatchSwatch />
        <T size={12} color={inkSoft}>
          متوقع بعد تسليم الطلبات المفتوحة
        </T>
      </View>
      <GoalBar confirmed={confirmed} expected={0.25} label="هدف متوقف" resting height={6} />
      <GoalBar confirmed={confirmed} label="بلا محطات" marks={[]} />
    </View>
  );
}

/**
 * The initials double as React keys and as the entering key, so they must stay unique.
 */
const names = ['س ح', 'ر ع', 'ل ق', 'م ش', 'ن ح', 'ه د', 'ف أ', 'ج م'];

function People() {
  const { brand, inkSoft } = useUITheme();
  // Starts at 3, where nobody is entering. The next press makes it 4 and names the fourth person,
  // at index 3, as entering. It stops at the length of names, and further presses then change
  // nothing.
  const [count, setCount] = useState(3);
  // Counts calls to onEntered, not presses, so it shows whether the row reported an arrival.
  const [entered, setEntered] = useState(0);
  // The third person is marked as me, and is present from the start because the count begins at 3.
  const people = names
    .slice(0, count)
    .map((initials, index) => ({ key: initials, initials, me: index === 2 }));
  // The small row cuts the initials to their first character but keeps the full ones as keys, so
  // people who share a first letter would not collide. Its max of 2 is below the starting three,
  // so there are always more people than it allows.
  return (
    <View style={{ gap: 20 }}>
      <PeopleRow
        people={people}
        label={`${count} أعضاء`}
        entering={count > 3 ? names[count - 1] : undefined}
        onEntered={() => setEntered((before) => before + 1)}
        testID="people"
      />
      <Press label="عضو جديد" onPress={() => setCount(Math.min(count + 1, names.length))}>
        <T bold color={brand}>
          عضو جديد
        </T>
      </Press>
      <T size={13} color={inkSoft} testID="entered">
        انضم {entered}
      </T>
      <PeopleRow
        people={people.map((person) => ({ ...person, initials: person.initials.charAt(0) }))}
        label="صغار"
        size={28}
        max={2}
      />
    </View>
  );
}

const Steps = () => {
  const { surface } = useUITheme();
  // One step for each state: done, current and next. The done step also carries a tag, whose text
  // says that it is not shown.
  return (
    <View style={{ padding: 16, borderRadius: 24, backgroundColor: surface }}>
      <Timeline
        label="مراحل الدفعة"
        steps={[
          { key: 'ask', label: 'طلب القبض', value: '250,000\u00a0ل.س', state: 'done', tag: 'لا يظهر' },
          {
            key: 'check',
            label: 'مراجعة الإدارة',
            value: 'قيد المراجعة',
            detail: 'تستغرق المراجعة يوم عمل واحداً على الأكثر، وتصلك رسالة عند انتهائها',
            state: 'current',
            tag: 'حتى الغد',
          },
          { key: 'pay', label: 'التحويل إلى محفظتك', value: 'الأحد القادم', state: 'next' },
        ]}
      />
    </View>
  );
};

const Parts = () => {
  const { surface } = useUITheme();
  // The tone is also the key, so a tone can appear once in a bar. The 'en' locale fixes commas
  // whatever the device language, and the non-breaking space keeps the currency with its number:
  // 120000 reads 120,000 and then the currency.
  const part = (tone: 'held' | 'paid' | 'returned', label: string, value: number) => ({
    ...{ key: tone, tone, label, value },
    text: `${value.toLocaleString('en')}\u00a0ل.س`,
  });
  // After an ordinary split come two extremes: 1 beside 1000 and a 0, where a true share would be
  // almost invisible, and a single part of 0, where the total to divide by is 0.
  return (
    <View style={{ gap: 24, padding: 16, borderRadius: 24, backgroundColor: surface }}>
      <PartsBar
        label="العربون"
        parts={[
          part('held', 'محتجز حتى التسليم', 120_000),
          part('paid', 'مدفوع', 300_000),
          part('returned', 'مُعاد', 45_000),
        ]}
      />
      <PartsBar
        label="العربون"
        parts={[part('held', 'محتجز', 1), part('paid', 'مدفوع', 1000), part('returned', 'مُعاد', 0)]}
      />
      <PartsBar label="العربون" parts={[part('held', 'محتجز', 0)]} />
    </View>
  );
};

function Sliders() {
  const { inkSoft } = useUITheme();
  const [value, setValue] = useState(30);
  // Counts haptic calls, not value changes, and is printed after the value so the two can be
  // compared.
  const [changes, setChanges] = useState(0);
  // With a step of 3 from 0 the stops are 3, 6 and 9, so the upper end of 10 does not fall on a
  // step.
  const [third, setThird] = useState(3);
  return (
    <View style={{ gap: 24 }}>
      <RangeSlider
        value={value}
        min={0}
        max={100}
        onChange={setValue}
        onHaptic={() => setChanges((before) => before + 1)}
        label="النسبة"
        format={(percent) => `${percent}%`}
        testID="slider"
      />
      <T size={13} color={inkSoft} testID="value">
        {value} بعد {changes}
      </T>
      <RangeSlider value={third} min={0} max={10} step={3} onChange={setThird} label="العدد" testID="third" />
      <RangeSlider value={60} min={0} max={100} onChange={setValue} label="ثابت" disabled testID="disabled" />
    </View>
  );
}

export const exhibits: Exhibit[] = [
  { name: 'goal-bar', draw: () => <Goals /> },
  { name: 'people-row', draw: () => <People /> },
  { name: 'timeline', draw: () => <Steps /> },
  { name: 'parts-bar', draw: () => <Parts /> },
  { name: 'range-slider', draw: () => <Sliders /> },
];
