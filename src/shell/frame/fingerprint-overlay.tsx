import { StyleSheet, View } from 'react-native';
import type { Id } from '@/domain/records/vocabulary';
import { Window } from '@/kit/content/window';
import { leaveApplication } from '@/platform/back-button';
import { BiometricGate } from '@/shell/fingerprint/biometric-gate';
import type { FrameHost } from '@/shell/host/use-host';
import { useTheme } from '@/ui/theme/use-theme';
import { useCard } from './use-card';

interface Props {
  host: FrameHost;
  owner: Id;
  name: string;
}

/** Covers everything until the captain's finger opens it. */
export function FingerprintOverlay({ host, owner, name }: Props) {
  const { navy } = useTheme().colors;
  useCard();
  return (
    <View style={[StyleSheet.absoluteFill, { zIndex: 100, elevation: 100, backgroundColor: navy }]}>
      {/* In a window of its own: a keyboard would reach what is only covered. */}
      <Window onBack={leaveApplication}>
        <BiometricGate
          owner={owner}
          name={name}
          onOpen={() => host.set({ biometricLocked: false })}
          onPassword={() => void host.signOut()}
        />
      </Window>
    </View>
  );
}
