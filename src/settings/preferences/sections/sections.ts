import type { IconName } from '@/domain/looks';
import type { PrefSectionKey } from '@/ui/registry/pending-registry';

interface Section {
  key: PrefSectionKey;
  title: string;
  icon: IconName;
}

/** In the order of the switcher, which also decides from which side a section comes in. */
export const sections: readonly Section[] = [
  { key: 'look', title: 'المظهر', icon: 'palette' },
  { key: 'nav', title: 'التنقل', icon: 'home' },
  { key: 'cards', title: 'البطاقات', icon: 'receipt' },
  { key: 'orders', title: 'الطلبات', icon: 'box' },
  { key: 'delivery', title: 'التسليم', icon: 'truck' },
  { key: 'money', title: 'المال', icon: 'wallet' },
  { key: 'shipping', title: 'الشحن', icon: 'pin' },
];

export const placeOf = (section: PrefSectionKey) => sections.findIndex(({ key }) => key === section);
