/*
 * Puts together what a signed-in captain sees, all of it fed from one host. Header, banners,
 * screen and tab bar stand inside the blur target, and the ref to that target goes to ScreenBlur,
 * which is its sibling and not its child. What follows is in stacking order: the cart, flight and
 * basket layers come before the open sheet, the lens after it, and the confirmation last.
 */
import { BlurTargetView } from 'expo-blur';
import { View } from 'react-native';
import type { Host } from '@/contract/host';
import type { FrameHost } from '@/shell/host/use-host';
import { ConfirmationSheet } from '@/shell/sheets/confirmation-sheet';
import { OpenSheet } from '@/shell/sheets/open-sheet';
import { Motion } from '@/ui/controls/motion';
import { UiContext } from '@/ui/theme/ui-context';
import { ReleaseBanner } from './banners/release-banner';
import { StatusBanner } from './banners/status-banner';
import { Header } from './header/header';
import { Layers } from './layers';
import { CurrentScreen } from './screen/current-screen';
import { ScreenBlur } from './screen/screen-blur';
import { TabBar } from './tab-bar/tab-bar';

/**
 * Header and screen share this column, so their edges agree: full width up to 760, centred beyond
 * that. Banners and tab bar stand outside it.
 */
const column = { width: '100%', maxWidth: 760, alignSelf: 'center' } as const;

/** Header, banners, screen and tab bar, and what lies over them. */
export function SignedInShell({ host }: { host: FrameHost & Host }) {
  // Without motion ScreenBlur is not mounted, so no timer runs for it either.
  const { screen, transition, motion, prefs } = host;
  const { content } = host.refs;
  return (
    <>
      <BlurTargetView ref={content} style={{ flex: 1 }}>
        <View style={column}>
          <Header host={host} />
        </View>
        <StatusBanner host={host} />
        <ReleaseBanner host={host} />
        <View style={[column, { flex: 1 }]}>
          {/* A sheet that a screen opens lies inside the content, which it therefore cannot blur. */}
          <UiContext value={{ prefs, motion }}>
            <Motion identity={screen} kind={transition.kind}>
              <CurrentScreen host={host} />
            </Motion>
          </UiContext>
        </View>
        {screen !== 'preferences' && <TabBar host={host} />}
      </BlurTargetView>
      {motion && <ScreenBlur screen={screen} target={content} insets={host.insets} />}
      <Layers host={host} names={['cart', 'flight', 'basket']} />
      <OpenSheet host={host} />
      <Layers host={host} names={['lens']} />
      <ConfirmationSheet host={host} />
    </>
  );
}
