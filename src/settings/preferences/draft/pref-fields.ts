/*
 * Describes each preference that the editor can change: its section, its label and how its value
 * reads in the review. Most fields stand for one property of the record and are built by small
 * helpers for choices, switches and the captain's own orders. The lists of orders are different:
 * they share the text in `lenses`, so their fields parse it to read and rebuild it to undo. From
 * these fields come both the review's order and `editedKeys`, by which a draft is compared with
 * the saved record.
 */
import { type Choices, labelOf } from '@/domain/choices';
import type { DraftField } from '@/domain/draft-changes';
import {
  type LensKey,
  lensKeys,
  lensLabels,
  parseLenses,
  serializeLenses,
  sortChoices,
} from '@/domain/lenses/lenses';
import { type Preferences, themeIds } from '@/domain/preferences';
import { parseTabs, tabCatalog } from '@/domain/tab-bar';
import type { PrefSectionKey } from '@/ui/registry/pending-registry';
import { palettes } from '@/ui/theme/palettes';
import { choices } from './choices';

export interface PrefField extends DraftField<Preferences> {
  /**
   * The part of the preferences screen that the field belongs to; `sectionOf` finds it again from
   * the key of a change.
   */
  section: PrefSectionKey;
}

/** A field that is one property of the record. */
interface Property extends PrefField {
  /**
   * Narrower than a plain string, so that `editedKeys` can be gathered from these fields and used
   * to index the record.
   */
  key: keyof Preferences;
}

/**
 * The names of the preferences whose value is a `Value`. It keeps `choice` from being given a
 * boolean preference, and `flag` a text.
 */
type Named<Value> = {
  [Key in keyof Preferences]: Preferences[Key] extends Value ? Key : never;
}[keyof Preferences];

/**
 * A value that has no name in `names` is shown as it is, so the review never has a blank there.
 */
const choice = (
  section: PrefSectionKey,
  key: Named<string>,
  label: string,
  names: Choices<string>,
): Property => ({ section, key, label, show: (prefs) => labelOf(names, prefs[key]) ?? prefs[key] });

/**
 * The words can be replaced as a pair, as `visible` does for things that are shown or hidden.
 */
const flag = (
  section: PrefSectionKey,
  key: Named<boolean>,
  label: string,
  { on, off } = { on: 'مفعّل', off: 'متوقف' },
): Property => ({ section, key, label, show: (prefs) => (prefs[key] ? on : off) });

const visible = { on: 'ظاهر', off: 'مخفي' };

/** An order of the captain's own making: it is too long to be read out. */
const ownOrder = (key: Named<string>, label: string): Property => ({
  section: 'orders',
  key,
  label,
  // An empty text means that the captain has made no order. Two different own orders both read as
  // 'مخصّص'.
  show: (prefs) => (prefs[key] === '' ? 'الافتراضي' : 'مخصّص'),
});

/**
 * The names come from the palettes, so a theme is named in one place only.
 */
const themes: Choices<string> = themeIds.map((id) => [id, palettes[id].name]);

/**
 * Split from `afterLenses` because the lens fields come between the two in the review.
 */
const beforeLenses: readonly Property[] = [
  choice('look', 'theme', 'الثيم', themes),
  choice('look', 'font', 'حجم النص', choices.font),
  choice('look', 'motion', 'الحركة', choices.motion),
  flag('look', 'haptics', 'الاهتزاز عند التفاعل'),
  choice('nav', 'home', 'الشاشة الأولى', choices.home),
  choice('nav', 'navStyle', 'شكل القائمة', choices.navStyle),
  {
    section: 'nav',
    key: 'navTabs',
    label: 'خانات القائمة',
    // Shows the tabs that `parseTabs` settles on, not the raw text; it needs `privateProfit` as
    // well to decide them.
    show: ({ navTabs, privateProfit }) =>
      parseTabs(navTabs, privateProfit)
        .map((id) => tabCatalog[id].label)
        .join('، '),
  },
  flag('nav', 'navPlus', 'زر «+» للبيع الخاص', visible),
  choice('cards', 'cardDensity', 'كثافة البطاقات', choices.cardDensity),
  choice('cards', 'cards', 'منتجات الطلب على البطاقة', choices.cards),
  flag('cards', 'cardAddress', 'العنوان على البطاقة', visible),
  flag('cards', 'cardNote', 'ملاحظة الطلب على البطاقة', visible),
  flag('cards', 'cardContacts', 'أزرار الاتصال على البطاقة', visible),
  flag('cards', 'cardItems', 'أسماء المنتجات على البطاقة', visible),
];

/**
 * Starts with the rest of the 'orders' section, so that its rows follow directly on those of the
 * lenses.
 */
const afterLenses: readonly Property[] = [
  choice('orders', 'reorder', 'طريقة الترتيب اليدوي', choices.reorder),
  flag('orders', 'askPlan', 'السؤال عن ملاحظتي ووقتي عند بدء التوصيل'),
  ownOrder('manualOrders', 'ترتيبي اليدوي للطلبات'),
  ownOrder('areaOrder', 'ترتيب مجموعات المناطق'),
  ownOrder('statusOrder', 'ترتيب الحالات'),
  choice('delivery', 'deliveryHold', 'تأكيد التسليم', choices.deliveryHold),
  choice('delivery', 'basketView', 'شكل السلة', choices.basketView),
  choice('delivery', 'basketCount', 'عدّاد السلة', choices.basketCount),
  choice('delivery', 'basketSide', 'جانب الفقاعة', choices.basketSide),
  flag('money', 'hideBalance', 'إخفاء الرصيد على الشاشة'),
  flag('money', 'hideNotificationAmounts', 'إخفاء المبالغ في الإشعارات'),
  flag('money', 'privateProfit', 'إضافة ربحي على البيع الخاص'),
];

/** The five lists share one property; each counts as a change of its own. */
const lensField = (key: LensKey): PrefField => {
  // Parses the text on each call, since it is asked about the draft and the saved record alike.
  const lensOf = ({ lenses }: Preferences) => parseLenses(lenses)[key];
  return {
    section: 'orders',
    key: `lens:${key}`,
    label: `ترتيب «${lensLabels[key]}»`,
    get: lensOf,
    // A list sorted by planned time reads 'وقتك المخطط', and with grouping on 'وقتك المخطط، حسب
    // المنطقة'. A sort that is not among the choices shows its own key.
    show: (prefs) => {
      const { sort, group } = lensOf(prefs);
      const label = sortChoices[key].find((known) => known.key === sort)?.label ?? sort;
      return group ? `${label}، حسب المنطقة` : label;
    },
    // Starts from the lists of the draft and takes only this one from the saved record, so edits
    // to the others stay.
    undo: (draft, saved) => ({
      ...draft,
      lenses: serializeLenses({ ...parseLenses(draft.lenses), [key]: lensOf(saved) }),
    }),
  };
};

/** Everything that the preferences editor changes, in the order of its review. */
export const prefFields: readonly PrefField[] = [...beforeLenses, ...lensKeys.map(lensField), ...afterLenses];

/** The properties behind `prefFields`. */
export const editedKeys: readonly (keyof Preferences)[] = [
  ...[...beforeLenses, ...afterLenses].map(({ key }) => key),
  'lenses',
];

/**
 * Expects the key of a field: 'lens:done' gives 'orders', while the property name 'lenses' belongs
 * to no field and gives undefined.
 */
export const sectionOf = (key: string): PrefSectionKey | undefined =>
  prefFields.find((field) => field.key === key)?.section;
