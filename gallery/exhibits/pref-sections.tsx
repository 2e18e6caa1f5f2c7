/*
 * Shows a strip of sections together with the body that changes when one is picked. Sections holds
 * the open key and the direction of travel, and both go to the body so that it can move the right
 * way. A second, shorter strip has nothing selected.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PrefAction } from '@/kit/preferences/pref-action';
import { PrefGroup } from '@/kit/preferences/pref-group';
import { PrefSectionBody } from '@/kit/preferences/pref-section-body';
import { PrefSections } from '@/kit/preferences/pref-sections';
import { Icon } from '@/ui/icons/icon';
import type { Exhibit } from '../exhibit';

/**
 * The icon is a function of colour, so whoever draws the strip decides the tint. The order of this
 * array also decides which way the body moves. Some items carry a dot, and one has a short title
 * beside the full one.
 */
const sections = [
  { key: 'look', title: 'المظهر', icon: (color: string) => <Icon name="palette" size={20} color={color} /> },
  {
    key: 'orders',
    title: 'الطلبات',
    icon: (color: string) => <Icon name="sort" size={20} color={color} />,
    dot: true,
  },
  {
    key: 'bar',
    title: 'شريط التنقل',
    short: 'الشريط',
    icon: (color: string) => <Icon name="sliders" size={20} color={color} />,
  },
  {
    key: 'shipping',
    title: 'الشحن',
    icon: (color: string) => <Icon name="truck" size={20} color={color} />,
    dot: true,
  },
  { key: 'money', title: 'المالية', icon: (color: string) => <Icon name="wallet" size={20} color={color} /> },
];

function Sections() {
  const [section, setSection] = useState('orders');
  const places = sections.map((item) => item.key);
  const [direction, setDirection] = useState<'forward' | 'back'>('forward');
  function open(key: string) {
    // Compares positions in the strip, against the section still open: from orders at 1 to
    // shipping at 3 is forward, to look at 0 is back. Both updates land in the same render, so the
    // body never gets the new key with the old direction.
    setDirection(places.indexOf(key) > places.indexOf(section) ? 'forward' : 'back');
    setSection(key);
  }
  // The second strip gets the first three items and a value that is none of their keys, so no item
  // matches it.
  return (
    <View style={{ gap: 20 }}>
      <PrefSections items={sections} value={section} onChange={open} testID="sections" />
      <PrefSections items={sections.slice(0, 3)} value="none" onChange={() => undefined} />
      <PrefSectionBody sectionKey={section} direction={direction}>
        <PrefGroup title={sections.find((item) => item.key === section)?.title ?? ''}>
          <PrefAction title="ما يظهر في هذا القسم" onPress={() => undefined} />
        </PrefGroup>
      </PrefSectionBody>
    </View>
  );
}

export const exhibits: Exhibit[] = [{ name: 'pref-sections', draw: () => <Sections /> }];
