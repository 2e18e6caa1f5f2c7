/*
 * Wraps the gallery in the providers, background and portal outlet that its widgets rely on.
 * Preferences come from the address through normalizePreferences, and feed both the context and
 * the background colour. Motion is on unless the address says `motion=off`.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { normalizePreferences } from '@/domain/preferences';
import { useFontsReady } from '@/platform/fonts';
import { Covered } from '@/ui/portal/covered';
import { PortalOutlet } from '@/ui/portal/portal-outlet';
import { KitBridge } from '@/ui/theme/kit-bridge';
import { themeOf } from '@/ui/theme/themes';
import { UiContext } from '@/ui/theme/ui-context';
import { query } from './query';

/**
 * Computed once at load, so another address takes effect only after the page loads again.
 */
const prefs = normalizePreferences(query);

/** What the application puts around its widgets, chosen by the page's address. */
export function Frame({ children }: { children: ReactNode }) {
  // Nothing is drawn until the fonts are ready.
  if (!useFontsReady()) return null;
  return (
    <SafeAreaProvider>
      <UiContext value={{ prefs, motion: query.motion !== 'off' }}>
        <KitBridge>
          <View style={{ flex: 1, backgroundColor: themeOf(prefs.theme).colors.bg }}>
            <Covered>{children}</Covered>
            <PortalOutlet />
          </View>
        </KitBridge>
      </UiContext>
    </SafeAreaProvider>
  );
}
