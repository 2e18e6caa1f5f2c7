import { readConfig } from '@/core/read-config';
import type { AuthSession } from '@/core/session/auth-session';
import { application } from '@/platform/application';
import type { DiagnosticEvent } from './diagnostic-event';

const PATIENCE_MS = 4_000;

/** Says that the server will never take this record: it is wrong, or too large. */
const isRefusal = (status: number) => status === 400 || status === 413;

/** Delivers one record, under its owner's session when there is one. True: it is done with. */
export async function sendDiagnostic(event: DiagnosticEvent, session: AuthSession | null): Promise<boolean> {
  // Read here, so that a build without a backend still starts far enough to record why it cannot run.
  const { backendUrl, backendKey } = readConfig(application.manifest.extra.delivery);
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), PATIENCE_MS);
  try {
    const { ok, status } = await fetch(`${backendUrl}/functions/v1/app-diagnostics`, {
      method: 'POST',
      headers: {
        'content-type': 'application/json',
        apikey: backendKey,
        ...(session && { Authorization: `Bearer ${session.access_token}` }),
      },
      body: JSON.stringify(event),
      signal: abort.signal,
    });
    if (!ok && !isRefusal(status)) throw new Error('DIAGNOSTICS_DELIVERY');
    return true;
  } finally {
    clearTimeout(timer);
  }
}
