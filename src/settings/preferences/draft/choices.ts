/*
 * Lists the values of each preference that is picked from a fixed set, each with the name the
 * captain reads. The values are what the record holds, so even the seconds of `deliveryHold` are
 * strings.
 */
import type { Choices } from '@/domain/choices';
import type { Preferences } from '@/domain/preferences';

type Chosen = {
  /**
   * A preference that is not a string gets `never`, so listing one here does not compile. Every
   * key is optional: `theme`, for one, has its names elsewhere.
   */
  [Key in keyof Preferences]?: Preferences[Key] extends string ? Choices<Preferences[Key]> : never;
};

/** What the captain chooses between, in the order in which it is offered. */
export const choices = {
  font: [
    ['normal', 'عادي'],
    ['large', 'كبير'],
  ],
  motion: [
    ['full', 'كاملة'],
    ['reduced', 'مخففة'],
  ],
  home: [
    ['home', 'اليوم'],
    ['orders', 'الطلبات'],
    ['account', 'حسابي'],
  ],
  navStyle: [
    ['classic', 'الشريط الحالي'],
    ['orb', 'المؤشر الدائري'],
    ['compact', 'المدمج'],
  ],
  cardDensity: [
    ['comfortable', 'مريحة'],
    ['compact', 'متوسطة'],
    ['dense', 'مكثّفة'],
  ],
  cards: [
    ['compact', 'مطوية'],
    ['detailed', 'مفتوحة'],
  ],
  reorder: [
    ['drag', 'السحب والإفلات'],
    ['arrows', 'الأسهم'],
  ],
  deliveryHold: [
    ['2', 'ثانيتان'],
    ['3', '3 ثوانٍ'],
    ['5', '5 ثوانٍ'],
    ['swipe', 'اسحب للتأكيد'],
    ['tap', 'زر تأكيد'],
  ],
  basketView: [
    ['list', 'قائمة'],
    ['tiles', 'بطاقات'],
    ['progress', 'حسب الجاهزية'],
  ],
  basketCount: [
    ['kinds', 'الأصناف المتبقية'],
    ['units', 'القطع المتبقية'],
  ],
  basketSide: [
    ['left', 'يسار'],
    ['right', 'يمين'],
  ],
} as const satisfies Chosen;
