import type { SupabaseClient } from '@supabase/supabase-js';
import type { AuthSession } from '@/core/session/auth-session';
import { foreground } from '@/platform/foreground';
import { keyValue } from '@/platform/key-value';
import { nativeDiagnostics } from '@/platform/native-diagnostics';
import { readAppInfo } from './app-info';
import { createReporter } from './create-reporter';
import type { DiagnosticEvent } from './diagnostic-event';
import { observeGlobals } from './observe-globals';
import { onOnline } from './on-online';
import { safeToken } from './safe-token';
import { sendDiagnostic } from './send-diagnostic';

let client: Pick<SupabaseClient, 'auth'> | null = null;

async function sessionOf(actor: string | null): Promise<AuthSession | null> {
  if (!client || actor === null) return null;
  const { session } = (await client.auth.getSession()).data;
  return session?.user.id === actor ? session : null;
}

/** What ends the application may end it before the queue is written. */
function persist(event: DiagnosticEvent) {
  if (event.severity !== 'fatal') return;
  try {
    nativeDiagnostics?.persist(JSON.stringify(event));
  } catch {
    // The queue holds it too.
  }
}

/** The application's one reporter. */
export const diagnostics = createReporter({
  storage: keyValue,
  info: readAppInfo(),
  events: { onOnline },
  persist,
  send: async (event, actor) => sendDiagnostic(event, await sessionOf(actor)),
});

observeGlobals(diagnostics);
foreground.onChange((state) => {
  if (state === 'active') void diagnostics.flush();
});

let last = { route: 'startup', operation: 'startup' };

/** Tells later records where the captain is and what runs; a missing value stays as it was. */
export function diagnosticContext(route?: string, operation?: string): void {
  last = { route: safeToken(route, last.route), operation: safeToken(operation, last.operation) };
  diagnostics.context(last);
  try {
    nativeDiagnostics?.context(last.route, last.operation);
  } catch {
    // Only the native side's own records lack it.
  }
}

/** Binds the records to whoever is signed in. */
export function attachDiagnosticClient(attached: Pick<SupabaseClient, 'auth'>): void {
  client = attached;
  const identify = (session: AuthSession | null) => diagnostics.identify(session?.user.id ?? null);
  attached.auth.getSession().then(
    ({ data, error }) => {
      if (!error) identify(data.session);
    },
    () => undefined,
  );
  attached.auth.onAuthStateChange((_event, session) => identify(session));
}
