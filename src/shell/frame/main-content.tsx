import { Activity } from 'react';
import { type FrameHost, isCovered, isSignedIn } from '@/shell/host/use-host';
import { SignInScreen } from '@/shell/sign-in/sign-in-screen';
import { SignedInShell } from './signed-in-shell';
import { CheckingScreen } from './start/checking-screen';
import { LockCard } from './start/lock-card';

function Cover({ host }: { host: FrameHost }) {
  const { gate } = host;
  return gate && gate !== 'checking' ? <LockCard host={host} gate={gate} /> : <CheckingScreen />;
}

/** What the captain may see now. Behind a card everything stays as they left it, and rests. */
export function MainContent({ host }: { host: FrameHost }) {
  const isHidden = isCovered(host);
  return (
    <>
      {isSignedIn(host) && host.lockKnown && (
        <Activity key={host.snapshot.owner} mode={isHidden ? 'hidden' : 'visible'}>
          <SignedInShell host={host} />
        </Activity>
      )}
      {isHidden && <Cover host={host} />}
      {!isHidden && !host.snapshot && (
        <SignInScreen
          busy={host.busy}
          error={host.error}
          onLogin={(login, password) => void host.login(login, password)}
        />
      )}
    </>
  );
}
