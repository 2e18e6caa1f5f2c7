import { type FrameHost, isSignedIn } from '@/shell/host/use-host';
import { SignInScreen } from '@/shell/sign-in/sign-in-screen';
import { SignedInShell } from './signed-in-shell';
import { CheckingScreen } from './start/checking-screen';
import { LockCard } from './start/lock-card';

/** What the captain may see now. */
export function MainContent({ host }: { host: FrameHost }) {
  const { snapshot, loading, gate, lockKnown } = host;
  if (gate === 'checking' || (loading && !snapshot)) return <CheckingScreen />;
  if (gate) return <LockCard host={host} gate={gate} />;
  if (!lockKnown) return <CheckingScreen />;
  if (isSignedIn(host)) return <SignedInShell host={host} />;
  return (
    <SignInScreen
      busy={host.busy}
      error={host.error}
      onLogin={(login, password) => void host.login(login, password)}
    />
  );
}
