import { cutText } from './cut-text';
import { defaultLenses, parseLenses, serializeLenses } from './lenses/lenses';
import { parseIdList, parseManual, serializeManual, validIds } from './lenses/manual-order';
import { isRecord } from './received-values';
import { normalizeReminded } from './shipping/pickup-reminders';
import { defaultTabs, parseTabs, serializeTabs } from './tab-bar';

export const themeIds = ['cedar', 'coast', 'night'] as const;
export const basketViews = ['list', 'tiles', 'progress'] as const;
/** How a delivery is confirmed: by holding so many seconds, by a tap or by a swipe. */
export const deliveryHolds = ['2', '3', '5', 'tap', 'swipe'] as const;

export type DeliveryHold = (typeof deliveryHolds)[number];

const options = {
  theme: themeIds,
  basketView: basketViews,
  deliveryHold: deliveryHolds,
  basketCount: ['kinds', 'units'],
  cards: ['compact', 'detailed'],
  // Older than the lenses, which the lists follow now.
  sort: ['newest', 'oldest', 'area'],
  motion: ['full', 'reduced'],
  font: ['normal', 'large'],
  home: ['home', 'orders', 'account'],
  basketSide: ['left', 'right'],
  navStyle: ['classic', 'orb', 'compact'],
  cardDensity: ['comfortable', 'compact', 'dense'],
  reorder: ['drag', 'arrows'],
  ordersMode: ['delivery', 'shipping'],
} as const;

type Choices = { -readonly [Key in keyof typeof options]: (typeof options)[Key][number] };

const choices: { readonly [Key in keyof Choices]: readonly Choices[Key][] } = options;

/** What a captain set on this device. */
export interface Preferences extends Choices {
  haptics: boolean;
  hideBalance: boolean;
  hideNotificationAmounts: boolean;
  autoDownload: boolean;
  /** Private sales carry the captain's own profit. */
  privateProfit: boolean;
  /** The bottom bar's layout, as `serializeTabs` writes it. */
  navTabs: string;
  /** The private-sale button stands on the bottom bar. */
  navPlus: boolean;
  cardAddress: boolean;
  cardNote: boolean;
  cardContacts: boolean;
  cardItems: boolean;
  /** Older than the lenses, which the lists follow now. */
  groupArea: boolean;
  /** Area ids joined by commas, "none" for orders without an area. */
  collapsedAreas: string;
  /** As `serializeLenses` writes them. */
  lenses: string;
  /** As `serializeManual` writes them. */
  manualOrders: string;
  areaOrder: string;
  statusOrder: string;
  /** Starting a delivery asks for a note and a planned time. */
  askPlan: boolean;
  /** The height of the basket bubble: 0 is the highest place, 1 the lowest. */
  basketY: number;
  basketHintSeen: boolean;
  /** The captain's own text; empty means the default one. */
  pickupReminderTemplate: string;
  /** The customers reminded today, as `markReminded` writes them. */
  pickupReminded: string;
}

export const defaults: Readonly<Preferences> = {
  theme: 'cedar',
  basketView: 'list',
  deliveryHold: '3',
  basketCount: 'kinds',
  cards: 'compact',
  sort: 'newest',
  motion: 'full',
  font: 'normal',
  haptics: true,
  home: 'home',
  hideBalance: false,
  hideNotificationAmounts: true,
  basketSide: 'left',
  navStyle: 'classic',
  autoDownload: true,
  privateProfit: false,
  navTabs: serializeTabs(defaultTabs),
  navPlus: true,
  cardDensity: 'compact',
  cardAddress: true,
  cardNote: true,
  cardContacts: true,
  cardItems: false,
  groupArea: false,
  collapsedAreas: '',
  reorder: 'drag',
  lenses: serializeLenses(defaultLenses),
  manualOrders: '',
  areaOrder: '',
  statusOrder: '',
  askPlan: true,
  basketY: 1,
  basketHintSeen: false,
  ordersMode: 'delivery',
  pickupReminderTemplate: '',
  pickupReminded: '',
};

/** Of the reminder to customers, as it is stored. */
export const LONGEST_TEMPLATE = 600;
const MOST_AREAS = 200;
const MOST_STATUSES = 20;

type Flag = {
  [Key in keyof Preferences]: Preferences[Key] extends boolean ? Key : never;
}[keyof Preferences];

const shareOr = (value: unknown, fallback: number): number =>
  typeof value === 'number' && Number.isFinite(value) ? Math.min(Math.max(value, 0), 1) : fallback;

/** A complete record from whatever was stored or edited; what is invalid gets its default. */
export function normalizePreferences(value: unknown): Preferences {
  const input = isRecord(value) ? value : {};
  const choice = <Key extends keyof Choices>(key: Key): Choices[Key] =>
    choices[key].find((option) => option === input[key]) ?? defaults[key];
  const flag = (key: Flag): boolean => {
    const given = input[key];
    return typeof given === 'boolean' ? given : defaults[key];
  };
  const text = (key: keyof Preferences): string => {
    const given = input[key];
    return typeof given === 'string' ? given : '';
  };
  const privateProfit = flag('privateProfit');
  return {
    theme: choice('theme'),
    basketView: choice('basketView'),
    deliveryHold: choice('deliveryHold'),
    basketCount: choice('basketCount'),
    cards: choice('cards'),
    sort: choice('sort'),
    motion: choice('motion'),
    font: choice('font'),
    haptics: flag('haptics'),
    home: choice('home'),
    hideBalance: flag('hideBalance'),
    hideNotificationAmounts: flag('hideNotificationAmounts'),
    basketSide: choice('basketSide'),
    navStyle: choice('navStyle'),
    autoDownload: flag('autoDownload'),
    privateProfit,
    navTabs: serializeTabs(parseTabs(input.navTabs, privateProfit)),
    navPlus: flag('navPlus'),
    cardDensity: choice('cardDensity'),
    cardAddress: flag('cardAddress'),
    cardNote: flag('cardNote'),
    cardContacts: flag('cardContacts'),
    cardItems: flag('cardItems'),
    groupArea: flag('groupArea'),
    collapsedAreas: validIds(text('collapsedAreas')).slice(0, MOST_AREAS).join(','),
    reorder: choice('reorder'),
    lenses: serializeLenses(parseLenses(input.lenses)),
    manualOrders: serializeManual(parseManual(input.manualOrders)),
    areaOrder: parseIdList(input.areaOrder, MOST_AREAS).join(','),
    statusOrder: parseIdList(input.statusOrder, MOST_STATUSES).join(','),
    askPlan: flag('askPlan'),
    basketY: shareOr(input.basketY, defaults.basketY),
    basketHintSeen: flag('basketHintSeen'),
    ordersMode: choice('ordersMode'),
    pickupReminderTemplate: cutText(text('pickupReminderTemplate').trim(), LONGEST_TEMPLATE),
    pickupReminded: normalizeReminded(input.pickupReminded),
  };
}
