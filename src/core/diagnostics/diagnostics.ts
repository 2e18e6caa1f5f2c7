import { readConfig } from '@/core/read-config';
import { isRecord } from '@/domain/received-values';
import { application } from '@/platform/application';
import { failures } from '@/platform/failures';
import { foreground } from '@/platform/foreground';
import { keyValue } from '@/platform/key-value';
import { nativeDiagnostics } from '@/platform/native-diagnostics';
import { network } from '@/platform/network';
import { phone } from '@/platform/phone';
import { random } from '@/platform/random';
import { createReporter } from './create-reporter';
import type { DiagnosticEvent } from './diagnostic-event';
import { safeToken } from './safe-token';

const SEND_LIMIT = 4_000;

type CurrentSession = () => Promise<{ access_token: string; user: { id: string } } | null>;

let currentSession: CurrentSession = async () => null;

/** Lets a captain's own records go out under their session. */
export function followSessions(current: CurrentSession): void {
  currentSession = current;
}

const { version, versionCode, extra } = application.manifest;
const delivery = isRecord(extra.delivery) ? extra.delivery : {};

/** A build without a backend still queues why it could not start. */
function backend() {
  try {
    return readConfig(delivery);
  } catch {
    return null;
  }
}

function deviceInfo() {
  try {
    return nativeDiagnostics?.deviceInfo() ?? null;
  } catch {
    return null;
  }
}

async function send(event: DiagnosticEvent, actor: string | null): Promise<boolean> {
  const server = backend();
  if (!server) return false;
  const session = await currentSession().catch(() => null);
  const isOwn = actor !== null && actor === session?.user.id;
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), SEND_LIMIT);
  try {
    const { ok, status } = await fetch(`${server.backendUrl}/functions/v1/app-diagnostics`, {
      method: 'POST',
      signal: abort.signal,
      headers: {
        'content-type': 'application/json',
        apikey: server.backendKey,
        ...(isOwn && { Authorization: `Bearer ${session.access_token}` }),
      },
      body: JSON.stringify(event),
    });
    // The server will never take a record that it calls wrong or too large.
    return ok || status === 400 || status === 413;
  } finally {
    clearTimeout(timer);
  }
}

const device = deviceInfo();

/** The application's one reporter. */
export const diagnostics = createReporter({
  storage: keyValue,
  uuid: random.uuid,
  info: {
    app: 'captain',
    platform: 'android',
    version: version ?? '0.0.0',
    build: versionCode ?? 0,
    environment: delivery.preview === true ? 'preview' : 'production',
    commit:
      delivery.quickPreview !== true && typeof extra.sourceCommit === 'string' ? extra.sourceCommit : null,
    os: device?.os ?? `android-${phone.apiLevel}`,
    device: device?.model ?? 'unknown',
  },
  onOnline: (listener) =>
    network.onChange(({ isConnected }) => {
      if (isConnected !== false) listener();
    }),
  persist(event) {
    if (event.severity !== 'fatal') return;
    try {
      nativeDiagnostics?.persist(JSON.stringify(event));
    } catch {
      // The queue holds it too.
    }
  },
  send,
});

failures.onUncaught((error, isFatal) => {
  diagnostics.capture(error ?? { name: 'ResourceError' }, {
    category: 'js_unhandled',
    severity: isFatal ? 'fatal' : 'error',
  });
});
failures.onRejection((reason) => {
  diagnostics.capture(reason, { category: 'js_unhandled' });
});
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
