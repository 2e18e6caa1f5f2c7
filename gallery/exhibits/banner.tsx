/*
 * Puts the update banner, a tab bar and a flashing frame on one page. The banner appears in its
 * active and inactive forms with fixed props, while the tab bar and the frame are small components
 * with their own state, so using one does not touch the other.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import type { IconName } from '@/domain/looks';
import { FlashFrame } from '@/ui/banner/flash-frame';
import { TabIcon } from '@/ui/banner/tab-icon';
import { UpdateBanner } from '@/ui/banner/update-banner';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { Icon } from '@/ui/icons/icon';
import { TabLabel } from '@/ui/text/tab-label';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { Exhibit } from '../exhibit';

/**
 * The icon name doubles as the tab's identity: it is the React key and the value compared with the
 * lit tab. Two tabs with the same icon would clash as keys and light up together.
 */
const tabs: [IconName, string][] = [
  ['home', 'الرئيسية'],
  ['box', 'الطلبات'],
  ['truck', 'شحن المحافظات'],
  ['wallet', 'محفظتي'],
  ['store', 'المخزون'],
];

/**
 * The row runs in reverse, so in a left-to-right layout the first entry, home, sits at the right
 * edge. Equal flex gives the five tabs the same width however long their labels are.
 */
function Tabs() {
  const { colors } = useTheme();
  // Starts on the second tab, so a lit tab and unlit ones are visible before anything is pressed.
  const [lit, setLit] = useState<IconName>('box');
  return (
    <View style={{ flexDirection: 'row-reverse', backgroundColor: colors.card, paddingVertical: 8 }}>
      {tabs.map(([icon, label]) => {
        // Icon and label take this same colour, and TabIcon gets the same comparison as its on
        // prop, so the three change in one render.
        const color = icon === lit ? colors.primary : colors.muted;
        return (
          <Pressable
            key={icon}
            role="tab"
            aria-label={label}
            onPress={() => setLit(icon)}
            style={{ flex: 1, alignItems: 'center', paddingHorizontal: 4 }}
          >
            <TabIcon on={icon === lit}>
              <Icon name={icon} color={color} />
            </TabIcon>
            <TabLabel color={color}>{label}</TabLabel>
          </Pressable>
        );
      })}
    </View>
  );
}

function Flash() {
  // The button's text names what the next press will do: while the frame is on it offers to turn
  // it off, and the other way round.
  const [isOn, setOn] = useState(true);
  return (
    <View style={{ gap: 16 }}>
      <FlashFrame on={isOn}>
        <Card>
          <Text>طلب وصل الآن</Text>
        </Card>
      </FlashFrame>
      <Button label={isOn ? 'إطفاء الإطار' : 'إضاءة الإطار'} outline onPress={() => setOn(!isOn)} />
    </View>
  );
}

export const exhibits: Exhibit[] = [
  {
    name: 'banner',
    draw: () => (
      <View style={{ gap: 24 }}>
        <UpdateBanner label="يتوفر تحديث جديد" version="2.4.0" active onPress={() => undefined} />
        <UpdateBanner label="التحديث جاهز للتثبيت" version="2.4.0" active={false} onPress={() => undefined} />
        <Tabs />
        <Flash />
      </View>
    ),
  },
];
