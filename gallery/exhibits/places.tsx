/*
 * Tries the place picker on provinces and areas derived from one table of names. Picker wraps the
 * component, keeps the chosen province and area, and feeds them back as props. It also writes each
 * callback it receives into a line of text below, so the order of events can be read from the
 * screen. The exhibits vary the wrapper's props to show chosen, failing, empty and very long
 * lists.
 */
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { PlacePicker } from '@/kit/place/place-picker';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';
import type { Exhibit } from '../exhibit';

/**
 * A province name is the key and its areas are one string, parted by an Arabic comma and a space.
 * Another separator would leave several areas joined as one.
 */
const names: Record<string, string> = {
  دمشق: 'المزة، المالكي، أبو رمانة، الميدان، باب توما، باب شرقي، كفرسوسة، المهاجرين، ركن الدين، الصالحية، القصاع، برزة، القابون، جوبر، الشاغور، العدوي، المرجة، البرامكة، التضامن، الزاهرة، دمر، مشروع دمر، القدم، نهر عيشة، ساروجة',
  'ريف دمشق':
    'جرمانا، صحنايا، داريا، دوما، حرستا، التل، قدسيا، المعضمية، الكسوة، يبرود، النبك، الزبداني، قطنا',
  حلب: 'العزيزية، الفرقان، الجميلية، السليمانية، الحمدانية، الموكامبو، سيف الدولة، صلاح الدين',
  حمص: 'الوعر، الإنشاءات، الحمراء، الغوطة، باب السباع، الخالدية، عكرمة',
  حماة: 'الحاضر، السوق، جنوب الملعب، طريق حلب',
  اللاذقية: 'الزراعة، الصليبة، الأميركان، الرمل الشمالي، مشروع الصليبة',
  طرطوس: 'الثورة، الكورنيش، الغدير',
  السويداء: '',
};

const provinces = Object.keys(names).map((name) => ({ id: name, name }));
/**
 * An area id is the province, a space and the area name, as in "دمشق المزة", so equal area names
 * in two provinces stay distinct. The suggestions and the preset area below spell out ids in this
 * form and stop matching if it changes. The filter is needed because splitting an empty string
 * gives one empty name.
 */
const areas = Object.entries(names).flatMap(([province_id, list]) =>
  list
    .split('، ')
    .filter(Boolean)
    .map((name) => ({ id: `${province_id} ${name}`, name, province_id })),
);

/**
 * The last entry names an area that matches no id built above, to show how the picker treats a
 * suggestion whose area is gone.
 */
const suggestions = [
  { area: 'دمشق المزة', tag: 'عنوان الزبونة', tone: 'gold' },
  { area: 'حلب الفرقان', tag: 'آخر طلب' },
  { area: 'حمص الوعر', tag: 'طلب سابق' },
  { area: 'مكان محذوف', tag: 'لا يظهر' },
];

/**
 * Repeats the areas until there are 5000, with a round number that keeps the names distinct: index
 * 0 gives "المزة 1", and the first index after a full round gives "المزة 2". The id is the index
 * alone, so these do not match the suggestions.
 */
const thousands = Array.from({ length: 5000 }, (_, index) => ({
  id: `${index}`,
  name: `${areas[index % areas.length]?.name} ${Math.floor(index / areas.length) + 1}`,
  province_id: areas[index % areas.length]?.province_id,
}));

function Picker(props: Partial<ComponentProps<typeof PlacePicker>>) {
  const { inkSoft } = useUITheme();
  // Starts as the whole props object and shrinks to province and area at the first change. It is
  // spread after props on the picker, so a new choice wins over the preset one. Later changes to
  // the preset props are not picked up.
  const [place, setPlace] = useState<{ province?: string | null; area?: string | null }>(props);
  const [events, setEvents] = useState<string[]>([]);
  // Appends through the updater form, so several callbacks fired in one press are all kept.
  const note = (event: string) => setEvents((before) => [...before, event]);
  return (
    <View style={{ gap: 8 }}>
      <PlacePicker
        provinces={provinces}
        areas={areas}
        suggestions={suggestions}
        bottomInset={16}
        {...props}
        {...place}
        onChange={(province, area) => {
          setPlace({ province, area });
          note(`${province}/${area}`);
        }}
        onPicking={() => note('picking')}
        onHaptic={note}
      />
      <T size={12} color={inkSoft} testID={props.testID && `${props.testID}-events`}>
        {events.join(' ')}
      </T>
    </View>
  );
}

export const exhibits: Exhibit[] = [
  {
    name: 'place-picker',
    draw: () => (
      <View style={{ gap: 20 }}>
        <Picker testID="picker" />
        <Picker testID="chosen" province="دمشق" area="دمشق ركن الدين" />
        <Picker provinceError="اختاري المحافظة أولاً" areaError="المنطقة مطلوبة" />
      </View>
    ),
  },
  {
    name: 'place-picker-lists',
    // Props are spread after the shared lists, so an empty array here replaces the provinces or
    // the areas instead of being ignored.
    draw: () => (
      <View style={{ gap: 20 }}>
        <Picker testID="flat" provinces={[]} labels={{ area: 'بلا محافظات' }} />
        <Picker testID="empty" areas={[]} suggestions={[]} labels={{ area: 'بلا مناطق' }} />
        <Picker testID="thousands" areas={thousands} suggestions={[]} labels={{ area: 'خمسة آلاف منطقة' }} />
      </View>
    ),
  },
];
