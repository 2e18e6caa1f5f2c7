/*
 * Draws the frame around the whole application from one host object. Three facts worked out from
 * the host steer it: whether the ground is plain, whether a card hides the screens, and whether
 * the fingerprint lock is up. A card hides the portal layers and the hint, while MainContent,
 * which asks the same hasCard, decides what is drawn in their place. The lock is drawn outside the
 * padded view, so the insets do not narrow it.
 */
import { StatusBar } from 'expo-status-bar';
import { View } from 'react-native';
import { type FrameHost, hasCard, isSignedIn } from '@/shell/host/use-host';
import { PreviewTools } from '@/shell/preview/preview-tools';
import { UpdateSheet } from '@/shell/sheets/update-sheet';
import { Covered } from '@/ui/portal/covered';
import { PortalOutlet } from '@/ui/portal/portal-outlet';
import { useTheme } from '@/ui/theme/use-theme';
import { FingerprintOverlay } from './fingerprint-overlay';
import { Layers } from './layers';
import { MainContent } from './main-content';
import { Toast } from './toast';

/**
 * Everything in its order, from below: what the captain works with, sheets and menus, notices, and the fingerprint
 * lock over all of it. Positions are measured from the left everywhere: rows reverse themselves.
 */
export function RootView({ host }: { host: FrameHost }) {
  const { colors } = useTheme();
  const { insets, prefs, snapshot, gate, sheet, confirmation } = host;
  const { root } = host.refs;
  // Any gate counts, 'checking' too. With neither snapshot nor gate the ground is navy, and the
  // status bar is then light in every theme.
  const isPlain = snapshot !== null || Boolean(gate);
  const isHidden = hasCard(host);
  // The overlay reads the owner and the name from the snapshot, so without one there is no lock to
  // draw.
  const isLocked = host.biometricLocked && snapshot !== null;

  return (
    <View
      ref={root}
      testID={`captain-theme-${prefs.theme}`}
      style={{ flex: 1, direction: 'ltr', backgroundColor: isPlain ? colors.bg : colors.navy }}
    >
      <StatusBar style={isPlain && !colors.dark ? 'dark' : 'light'} />
      <View
        collapsable={false}
        aria-hidden={isLocked}
        style={{
          flex: 1,
          paddingTop: insets.top,
          paddingRight: insets.right,
          paddingBottom: insets.bottom,
          paddingLeft: insets.left,
        }}
      >
        <Covered areLayersHidden={isHidden}>
          {/* Also over a card. */}
          <View style={{ zIndex: 1 }}>
            <PreviewTools locked={host.busy || host.confirmBusy || sheet !== null || confirmation !== null} />
          </View>
          <MainContent host={host} />
          <UpdateSheet host={host} />
        </Covered>
        <PortalOutlet isHidden={isHidden} />
        {isSignedIn(host) && !isHidden && <Layers host={host} names={['hint']} />}
        <Toast host={host} />
      </View>
      {isLocked && <FingerprintOverlay host={host} owner={snapshot.owner} name={snapshot.captain.name} />}
    </View>
  );
}
