import { useLocalSearchParams } from 'expo-router';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { defaults, type Preferences } from '@/domain/preferences';
import { useFontsReady } from '@/platform/fonts';
import { Covered } from '@/ui/portal/covered';
import { PortalOutlet } from '@/ui/portal/portal-outlet';
import { KitBridge } from '@/ui/theme/kit-bridge';
import { themeOf } from '@/ui/theme/themes';
import { UiContext } from '@/ui/theme/ui-context';

type Query = { theme?: Preferences['theme']; font?: Preferences['font']; motion?: 'on' | 'off' };

/** What the application puts around its widgets, chosen by the page's address. */
export function Frame({ children }: { children: ReactNode }) {
  const { theme = 'cedar', font = 'normal', motion } = useLocalSearchParams<Query>();
  if (!useFontsReady()) return null;
  return (
    <UiContext value={{ prefs: { ...defaults, theme, font }, motion: motion !== 'off' }}>
      <KitBridge>
        <View style={{ flex: 1, backgroundColor: themeOf(theme).colors.bg }}>
          <Covered>{children}</Covered>
          <PortalOutlet />
        </View>
      </KitBridge>
    </UiContext>
  );
}
