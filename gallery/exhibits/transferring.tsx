/*
 * Draws live demonstrations of four kit widgets: a transfer route, a stage track, an event
 * timeline and a code to copy. Their data is fixed, either at module level or inline. Two of the
 * demonstrations keep state of their own: a choice in their Segmented control is stored with
 * useState and comes back as props of the widgets below it. The list exported at the end pairs
 * each demonstration with the name that the gallery compares with `show`.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Segmented } from '@/kit/choice/segmented';
import { EventTimeline } from '@/kit/content/progress/event-timeline';
import { StageTrack } from '@/kit/content/progress/stage-track';
import { TransferRoute } from '@/kit/finance/transfer/transfer-route';
import { CopyCode } from '@/kit/text/code/copy-code';
import { useUITheme } from '@/kit/theme/ui-context';
import { Icon } from '@/ui/icons/icon';
import type { Exhibit } from '../exhibit';

const accounts = [
  {
    title: 'المحفظة',
    caption: 'الرصيد المتاح',
    value: '1,250,000\u00a0ل.س',
    // A function and not a ready element, so the colour is settled by whatever draws the account.
    icon: (color: string) => <Icon name="wallet" size={19} color={color} />,
  },
  {
    title: 'المصرف العربي',
    caption: 'حساب جارٍ ينتهي بالرقم 4471',
    value: '98,500\u00a0ل.س',
    icon: (color: string) => <Icon name="store" size={19} color={color} />,
  },
] as const;

/**
 * Route compares these keys literally: 'busy' and 'done' each switch on one flag, and 'open'
 * leaves both off. Renaming a key here without changing Route would leave its flag false.
 */
const states = [
  { key: 'open', label: 'مفتوح' },
  { key: 'busy', label: 'جارٍ' },
  { key: 'done', label: 'تمّ' },
];

/**
 * The first route is driven by state; the second is fixed in the reversed order and gets no
 * onSwap, busy or done, which shows the widget with its optional inputs left out.
 */
function Route() {
  const [reversed, setReversed] = useState(false);
  const [state, setState] = useState('open');
  return (
    <View style={{ gap: 20 }}>
      <Segmented label="الحالة" options={states} value={state} onChange={setState} />
      <TransferRoute
        accounts={accounts}
        reversed={reversed}
        onSwap={() => setReversed(!reversed)}
        busy={state === 'busy'}
        done={state === 'done'}
        testID="route"
      />
      <TransferRoute accounts={accounts} reversed />
    </View>
  );
}

/**
 * Counts by position, in the order of `stages`: in the morning 12 are new, 3 on the way, 4 late
 * and 0 done. Morning, noon and evening each add up to 19, so the same requests only move between
 * stages. Reordering `stages` means reordering every row here.
 */
const days = {
  morning: [12, 3, 4, 0],
  noon: [5, 4, 6, 4],
  evening: [0, 1, 2, 16],
  free: [0, 0, 0, -2],
};
type Day = keyof typeof days;

const hours: { key: Day; label: string }[] = [
  { key: 'morning', label: 'صباحاً' },
  { key: 'noon', label: 'ظهراً' },
  { key: 'evening', label: 'مساءً' },
  { key: 'free', label: 'عطلة' },
];

const stages = [
  { key: 'new', label: 'جديدة', tone: 'idle' },
  { key: 'way', label: 'في الطريق إلى الزبون', tone: 'info' },
  { key: 'late', label: 'مؤجلة', tone: 'gold', hint: 'بطلب من الزبون' },
  { key: 'done', label: 'مسلّمة', tone: 'done' },
] as const;

function Stages() {
  // Holds the previous choice beside the present one, because StageTrack needs both. Choosing
  // evening while noon is shown gives ['noon', 'evening']: `from` becomes [5, 4, 6, 4] and the
  // counts become 0, 1, 2, 16.
  const [[before, now], setHour] = useState<[Day, Day]>(['morning', 'noon']);
  // Joins each stage to its count by index. The fallback covers only an absent place in a row; the
  // -2 of 'free' passes through as it is.
  const parts = stages.map((stage, index) => ({ ...stage, count: days[now][index] ?? 0 }));
  return (
    <View style={{ gap: 20 }}>
      <Segmented
        label="الوقت"
        options={hours}
        value={now}
        onChange={(next) => setHour([now, next])}
        maxInTrack={4}
      />
      <StageTrack parts={parts} from={days[before]} unit="طلبات" current="way" />
      <StageTrack parts={parts} from={days[before]} compact />
    </View>
  );
}

const Events = () => {
  const { surface } = useUITheme();
  return (
    <View style={{ gap: 20, padding: 16, borderRadius: 24, backgroundColor: surface }}>
      <EventTimeline
        items={[
          {
            key: '4',
            title: 'استُلم المبلغ',
            meta: 'اليوم، 14:20',
            note: 'رقم الإيصال 55081',
            meaning: 'done',
          },
          {
            key: '3',
            title: 'تأخّر التحويل',
            meta: 'اليوم، 11:05',
            note: 'المصرف مغلق حتى الظهر، ويُعاد الإرسال من تلقاء نفسه بعد أن يفتح أبوابه',
            meaning: 'attention',
          },
          { key: '2', title: 'أُرسل الطلب', meta: 'أمس، 18:40' },
          { key: '1', title: 'رُفض الطلب الأول', meaning: 'problem' },
        ]}
      />
      <EventTimeline items={[{ key: '1', title: 'حدث واحد' }]} />
    </View>
  );
};

/**
 * These handlers touch no clipboard; they only report an outcome. Two return true at once, while
 * the middle one returns a rejected promise, so a failed copy can be seen without causing a real
 * one.
 */
const Codes = () => (
  <View style={{ gap: 16 }}>
    <CopyCode
      label="رمز الاستلام"
      code="K7PX42QM9A"
      onCopy={() => true}
      hint="يطلبه الزبون عند التسليم"
      testID="code"
    />
    <CopyCode label="رقم الإيصال" code="QD-2025-0098114" onCopy={() => Promise.reject()} testID="broken" />
    <CopyCode
      label="مرجع الحوالة"
      code="00981142557730911842"
      mode="share"
      onCopy={() => true}
      testID="share"
    />
  </View>
);

/**
 * Each draw returns an element instead of calling the component as a function, so the hooks in
 * Route, Stages and Events belong to their own mounted component and not to the gallery.
 */
export const exhibits: Exhibit[] = [
  { name: 'transfer-route', draw: () => <Route /> },
  { name: 'stage-track', draw: () => <Stages /> },
  { name: 'event-timeline', draw: () => <Events /> },
  { name: 'copy-code', draw: () => <Codes /> },
];
