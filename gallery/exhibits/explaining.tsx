/*
 * Shows four explanatory kit pieces as separate exhibits: tooltips, steppers, offer tags and state
 * panels. The tooltip and stepper exhibits keep local state so that presses have a visible effect,
 * while the tags and panels are static. Colours come from the current UI theme, so the samples
 * follow whichever theme surrounds them.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { OfferTag } from '@/kit/badge/offer-tag';
import { StatePanel } from '@/kit/content/state-panel';
import { Stepper } from '@/kit/content/stepper';
import { Press } from '@/kit/drafts/press';
import { Tooltip } from '@/kit/feedback/tooltip';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';
import { Icon } from '@/ui/icons/icon';
import type { Exhibit } from '../exhibit';

function Tooltips() {
  const { brandSoft, brand, ink } = useUITheme();
  // Counts presses that reach the controls themselves. The total is printed under testID
  // "pressed", which shows whether a wrapped control still gets its own press besides opening the
  // tooltip.
  const [pressed, setPressed] = useState(0);
  // Builds a fresh trigger for a tooltip. It is a plain function rather than a component, so the
  // three triggers close over the same counter and add to one total.
  const control = (text: string) => (
    <Pressable
      role="button"
      onPress={() => setPressed(pressed + 1)}
      style={{ padding: 12, borderRadius: 12, backgroundColor: brandSoft }}
    >
      <T bold color={brand}>
        {text}
      </T>
    </Pressable>
  );
  return (
    <View style={{ gap: 40 }}>
      <View style={{ flexDirection: 'row-reverse', justifyContent: 'space-between' }}>
        <Tooltip trigger="press" label="يُحسب من أول الشهر">
          {control('لمسة')}
        </Tooltip>
        <Tooltip label="يظهر بعد لمسة طويلة، ويختفي وحده بعد لحظات أو بلمسة في أي مكان من الشاشة">
          {control('لمسة طويلة')}
        </Tooltip>
      </View>
      <View style={{ alignItems: 'center' }}>
        <Tooltip trigger="press" label="فوق الزر حيث المكان يتسع">
          {control('في الوسط')}
        </Tooltip>
      </View>
      <T testID="pressed" color={ink}>
        لُمس {pressed} مرة
      </T>
    </View>
  );
}

/**
 * Four labels of uneven length, so the stepper has to lay out a two-word step beside single words.
 * Valid indexes run from 0 to 3.
 */
const steps = ['البيانات', 'المنتجات المطلوبة', 'الدفع', 'المراجعة'];

function Steppers() {
  // Starts on the third step. The button raises the index by one but stops at steps.length, one
  // past the last index: 2 becomes 3, then 4, and stays at 4, the state in which no step is
  // current any more. The stepper gets the setter itself, so the index it reports becomes current
  // directly.
  const [current, setCurrent] = useState(2);
  return (
    <View style={{ gap: 28 }}>
      <Stepper steps={steps} current={current} onStep={setCurrent} />
      <Press label="التالي" onPress={() => setCurrent(Math.min(current + 1, steps.length))}>
        <T center bold>
          التالي
        </T>
      </Press>
      <Stepper steps={steps.slice(0, 2)} current={0} />
      <Stepper steps={['خطوة واحدة']} current={0} />
    </View>
  );
}

function Tags() {
  // The last tag has a label longer than the row, to show that it is cut at the end and stays
  // inside the padded card.
  const { goldInk, surface } = useUITheme();
  return (
    <View style={{ gap: 10, padding: 16, borderRadius: 24, backgroundColor: surface }}>
      <OfferTag tone="gold" label="عرض اليوم" icon={<Icon name="sparkle" size={13} color={goldInk} />} />
      <OfferTag tone="brand" label="جديد" />
      <OfferTag tone="attention" label="ينتهي غداً" />
      <OfferTag
        tone="gold"
        label="عرض اسمه أطول من السطر كله فيُقطع عند آخره ولا يخرج من البطاقة مهما امتد الكلام"
      />
    </View>
  );
}

function Panels() {
  // brandFill may be absent from a theme, in which case the plain brand colour fills the retry
  // button. The default works only because brand is destructured before it in the same pattern.
  const { brand, danger, goldInk, onBrand, brandFill = brand } = useUITheme();
  return (
    <View style={{ gap: 12 }}>
      <StatePanel
        icon={<Icon name="box" size={28} color={brand} />}
        title="لا طلبات اليوم"
        body="تظهر الطلبات هنا فور إسنادها إليك."
      />
      <StatePanel
        tone="problem"
        icon={<Icon name="info" size={28} color={danger} />}
        title="تعذّر التحميل"
        body="تحققي من الاتصال ثم أعيدي المحاولة."
        action={
          <Press
            label="إعادة المحاولة"
            onPress={() => undefined}
            style={{
              paddingVertical: 12,
              paddingHorizontal: 24,
              borderRadius: 16,
              backgroundColor: brandFill,
            }}
          >
            <T bold color={onBrand}>
              إعادة المحاولة
            </T>
          </Press>
        }
      />
      <StatePanel
        tone="gold"
        icon={<Icon name="sparkle" size={28} color={goldInk} />}
        title="اكتملت مكافأتك"
      />
    </View>
  );
}

/**
 * The names identify the exhibits, and draw returns a new element, so state such as the press
 * count lives in the mounted component and not in this list.
 */
export const exhibits: Exhibit[] = [
  { name: 'tooltip', draw: () => <Tooltips /> },
  { name: 'stepper', draw: () => <Steppers /> },
  { name: 'offer-tag', draw: () => <Tags /> },
  { name: 'state-panel', draw: () => <Panels /> },
];
