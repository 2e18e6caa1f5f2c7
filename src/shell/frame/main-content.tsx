import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/domain/records/vocabulary';
import { type FrameHost, hasCard, isSignedIn } from '@/shell/host/use-host';
import { SignInScreen } from '@/shell/sign-in/sign-in-screen';
import { behindCard } from '@/ui/portal/behind-card';
import { SignedInShell } from './signed-in-shell';
import { CheckingScreen } from './start/checking-screen';
import { LockCard } from './start/lock-card';
import { useCard } from './use-card';

function Cover({ host }: { host: FrameHost }) {
  const { gate } = host;
  useCard();
  return (
    <View style={StyleSheet.absoluteFill}>
      {gate && gate !== 'checking' ? <LockCard host={host} gate={gate} /> : <CheckingScreen />}
    </View>
  );
}

/** The captain whose screens stand: they are first drawn when they may be seen, and outlast every card after that. */
function useStanding(owner: Id | null, isHidden: boolean): Id | null {
  const [last, setLast] = useState<Id | null>(null);
  const standing = isHidden && owner !== last ? null : owner;
  if (standing !== last) setLast(standing);
  return standing;
}

/** What the captain may see now. Behind a card everything goes on as they left it: uploads, forms, scroll positions. */
export function MainContent({ host }: { host: FrameHost }) {
  const isHidden = hasCard(host);
  const owner = useStanding(host.snapshot?.owner ?? null, isHidden);
  return (
    <>
      {isSignedIn(host) && owner && (
        // Static: what floats over the screens is placed by the window, as if this view were not there.
        <View
          key={owner}
          collapsable={false}
          aria-hidden={isHidden}
          style={[{ flex: 1, position: 'static' }, isHidden && behindCard]}
        >
          <SignedInShell host={host} />
        </View>
      )}
      {!isHidden && !host.snapshot && (
        <SignInScreen
          busy={host.busy}
          error={host.error}
          onLogin={(login, password) => void host.login(login, password)}
        />
      )}
      {isHidden && <Cover host={host} />}
    </>
  );
}
