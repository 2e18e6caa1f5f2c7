/*
 * Lays out the section for order cards: a live preview on top, then the size and product choices,
 * then switches for what a card shows. Every control reads its value from the draft and reports a
 * change as an object with just that one property, which `edit` puts into the draft. The new draft
 * comes back as a prop and redraws preview and controls together.
 */
import type { Preferences } from '@/domain/preferences';
import { PrefChoice } from '@/kit/preferences/pref-choice';
import { PrefGroup } from '@/kit/preferences/pref-group';
import { choices } from '@/settings/preferences/draft/choices';
import { Icon } from '@/ui/icons/icon';
import { CardPreview } from './card-preview';
import { optionsOf } from './options-of';
import type { SectionProps } from './section-props';
import { SwitchRow } from './switch-row';

/** How many orders an ordinary phone shows at once. */
const ordersInSight: Record<Preferences['cardDensity'], string> = {
  comfortable: 'طلبان',
  compact: '3 طلبات',
  dense: '4 طلبات',
};

/**
 * The preview's key joins density and product display, so changing either mounts a fresh card,
 * while the switches only pass new props to the one that stands. Each density label gets its
 * number of orders in brackets, so compact ends in the text for 3. The hint about contact buttons
 * shows for the dense card alone.
 */
export const CardsSection = ({ draft, edit }: SectionProps) => (
  <>
    <PrefGroup order={0} title="المعاينة" caption="بطاقة حقيقية ببيانات تجريبية، بخياراتك الحالية.">
      {/* A new card opens or folds its products as the draft says. */}
      <CardPreview key={`${draft.cardDensity} ${draft.cards}`} prefs={draft} />
    </PrefGroup>
    <PrefGroup order={1} title="الحجم والمنتجات">
      <PrefChoice
        icon={<Icon name="receipt" size={18} />}
        title="الكثافة"
        detail="عدد الطلبات الظاهرة في الشاشة على هاتف عادي."
        options={optionsOf(choices.cardDensity, (key, label) => ({
          label: `${label} (${ordersInSight[key]})`,
        }))}
        value={draft.cardDensity}
        onChange={(cardDensity) => edit({ cardDensity })}
      />
      <PrefChoice
        icon={<Icon name="box" size={18} />}
        title="منتجات الطلب على البطاقة"
        options={optionsOf(choices.cards)}
        value={draft.cards}
        onChange={(cards) => edit({ cards })}
      />
    </PrefGroup>
    <PrefGroup order={2} title="ما تعرضه البطاقة">
      <SwitchRow
        icon="pin"
        title="العنوان"
        value={draft.cardAddress}
        onChange={(cardAddress) => edit({ cardAddress })}
      />
      <SwitchRow
        icon="note"
        title="ملاحظة الطلب"
        value={draft.cardNote}
        onChange={(cardNote) => edit({ cardNote })}
      />
      <SwitchRow
        icon="phone"
        title="أزرار الاتصال وواتساب والخريطة"
        detail={draft.cardDensity === 'dense' ? 'في المكثّفة يظهر الاتصال، والبقية في «⋯».' : undefined}
        value={draft.cardContacts}
        onChange={(cardContacts) => edit({ cardContacts })}
      />
      <SwitchRow
        icon="tag"
        title="أسماء المنتجات وكمياتها"
        value={draft.cardItems}
        onChange={(cardItems) => edit({ cardItems })}
      />
    </PrefGroup>
  </>
);
