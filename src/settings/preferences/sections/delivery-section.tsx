/*
 * Draws the preferences about confirming deliveries and about the basket as two groups of
 * controls. Each control reads one field of the draft and answers a choice by calling `edit` with
 * an object that holds that field alone. The code keeps no state of its own, so a new choice shows
 * once the parent hands down a changed draft.
 */
import { PrefChoice } from '@/kit/preferences/pref-choice';
import { PrefGroup } from '@/kit/preferences/pref-group';
import { choices } from '@/settings/preferences/draft/choices';
import { Icon } from '@/ui/icons/icon';
import { optionsOf } from './options-of';
import type { SectionProps } from './section-props';

/**
 * Within one control the list in `choices`, the `value` and the key given to `edit` must name the
 * same preference, or it would show one and change another.
 */
export const DeliverySection = ({ draft, edit }: SectionProps) => (
  <>
    <PrefGroup order={0} title="تأكيد التسليم">
      <PrefChoice
        icon={<Icon name="checkc" size={18} />}
        title="طريقة التأكيد"
        detail="لتسليم الطلبات ودفع طلبات القبض. الضغط المطوّل والسحب يمنعان التأكيد بالخطأ، و«زر تأكيد» يناسب قارئ الشاشة."
        options={optionsOf(choices.deliveryHold)}
        value={draft.deliveryHold}
        onChange={(deliveryHold) => edit({ deliveryHold })}
      />
    </PrefGroup>
    <PrefGroup
      order={1}
      title="سلة التجهيز"
      caption="فقاعة السلة في الطلبات تُسحب إلى أي مكان، وتبدأ من الجانب الذي تختاره هنا."
    >
      <PrefChoice
        icon={<Icon name="cart" size={18} />}
        title="شكل السلة"
        options={optionsOf(choices.basketView)}
        value={draft.basketView}
        onChange={(basketView) => edit({ basketView })}
      />
      <PrefChoice
        icon={<Icon name="chart" size={18} />}
        title="عدّاد السلة"
        options={optionsOf(choices.basketCount)}
        value={draft.basketCount}
        onChange={(basketCount) => edit({ basketCount })}
      />
      <PrefChoice
        icon={<Icon name="swap" size={18} />}
        title="جانب الفقاعة"
        options={optionsOf(choices.basketSide)}
        value={draft.basketSide}
        onChange={(basketSide) => edit({ basketSide })}
      />
    </PrefGroup>
  </>
);
