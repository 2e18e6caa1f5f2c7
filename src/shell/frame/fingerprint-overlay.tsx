import { StyleSheet, View } from 'react-native';
import type { Id } from '@/domain/records/vocabulary';
import { BiometricGate } from '@/shell/fingerprint/biometric-gate';
import type { FrameHost } from '@/shell/host/use-host';
import { useCard } from './use-card';

interface Props {
  host: FrameHost;
  owner: Id;
  name: string;
}

/** Covers everything until the captain's finger opens it. */
export function FingerprintOverlay({ host, owner, name }: Props) {
  useCard();
  return (
    <View style={[StyleSheet.absoluteFill, { zIndex: 100, elevation: 100 }]}>
      <BiometricGate
        owner={owner}
        name={name}
        onOpen={() => host.set({ biometricLocked: false })}
        onPassword={() => void host.signOut()}
      />
    </View>
  );
}
