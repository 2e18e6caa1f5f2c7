/*
 * Draws how orders are sorted: a lens for each list, the way of manual ordering, the question
 * about the captain's plan, and an action that resets the order. The reset is an ordinary edit of
 * the draft, so the lens controls above it show the defaults as soon as the new draft arrives.
 */
import { defaultLenses, serializeLenses } from '@/domain/lenses/lenses';
import { PrefAction } from '@/kit/preferences/pref-action';
import { PrefChoice } from '@/kit/preferences/pref-choice';
import { PrefGroup } from '@/kit/preferences/pref-group';
import { choices } from '@/settings/preferences/draft/choices';
import { Icon } from '@/ui/icons/icon';
import { LensPreferences } from './lens-preferences';
import { optionsOf } from './options-of';
import type { SectionProps } from './section-props';
import { SwitchRow } from './switch-row';

/**
 * Built once when the module loads, as it depends on nothing in the draft. These four fields are
 * replaced in a single edit. `reorder` and `askPlan` are not among them, so a reset leaves both as
 * the captain set them.
 */
const defaultOrder = {
  lenses: serializeLenses(defaultLenses),
  manualOrders: '',
  areaOrder: '',
  statusOrder: '',
};

export const OrdersSection = ({ draft, edit }: SectionProps) => (
  <>
    <PrefGroup
      order={0}
      title="ترتيب كل حالة"
      caption="لكل حالة ترتيبها الذي تفتح عليه، ويمكن تغييره من زر الترتيب في الطلبات أيضاً."
    >
      <LensPreferences value={draft} onChange={edit} />
    </PrefGroup>
    <PrefGroup order={1} title="الترتيب اليدوي وخطتك">
      <PrefChoice
        icon={<Icon name="swap" size={18} />}
        title="طريقة الترتيب اليدوي"
        detail="يبدأ بالضغط المطوّل ثانيتين على زر الترتيب في الطلبات."
        options={optionsOf(choices.reorder)}
        value={draft.reorder}
        onChange={(reorder) => edit({ reorder })}
      />
      <SwitchRow
        icon="hourglass"
        title="اسألني عن ملاحظتي ووقتي عند بدء التوصيل"
        detail="تظهر على البطاقة مثل «المزة · ٤:١٥ م»، ويمكن ترتيب «قيد التوصيل» بها."
        value={draft.askPlan}
        onChange={(askPlan) => edit({ askPlan })}
      />
      <PrefAction
        icon={<Icon name="undo" size={18} />}
        title="إرجاع ترتيب الطلبات للوضع الافتراضي"
        detail="الترتيب والتجميع واليدوي في كل الحالات"
        onPress={() => edit(defaultOrder)}
      />
    </PrefGroup>
  </>
);
