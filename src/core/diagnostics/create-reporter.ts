import { isRecord } from '@/domain/received-values';
import { BREADCRUMBS, type Breadcrumb, type DiagnosticEvent, normalizeDiagnostic } from './diagnostic-event';
import { safeToken } from './safe-token';

const KEY = 'olvessa-diagnostics-v1';
const QUEUE = 40;
const LIFE_MS = 7 * 24 * 60 * 60_000;

export interface DiagnosticAppInfo {
  app: string;
  platform: string;
  version: string;
  build: number;
  environment: string;
  commit: string | null;
  os: string;
  device: string;
}

export interface QueuedDiagnostic {
  /** Who was signed in when it happened. */
  actor: string | null;
  event: DiagnosticEvent;
}

export interface ReporterOptions {
  storage: {
    get: (key: string) => Promise<string | null>;
    set: (key: string, text: string) => Promise<unknown>;
  };
  info: DiagnosticAppInfo;
  uuid: () => string;
  /** Told when the phone is online again. */
  onOnline?: (listener: () => void) => () => void;
  /** Called with every new record before it is queued. */
  persist?: (event: DiagnosticEvent) => void;
  /** False or a failure: the record stays and is sent again later. */
  send: (event: DiagnosticEvent, actor: string | null) => Promise<boolean>;
}

export type DiagnosticExtra = Partial<Record<keyof DiagnosticEvent, unknown>>;

const isRecent = (event: unknown) =>
  isRecord(event) && Date.now() - Date.parse(String(event.occurred_at)) < LIFE_MS;

/** What an earlier run left behind, cleaned once more. */
function readStored(text: string | null): { installation?: string; queue: QueuedDiagnostic[] } {
  const stored: unknown = text ? JSON.parse(text) : null;
  if (!isRecord(stored)) return { queue: [] };
  const entries = Array.isArray(stored.queue) ? stored.queue.slice(-QUEUE) : [];
  const queue = entries
    .filter((entry) => isRecord(entry) && isRecent(entry.event))
    .map(({ actor, event }) => ({
      actor: typeof actor === 'string' ? actor : null,
      event: normalizeDiagnostic(event),
    }))
    .filter(({ event }) => event.event_id !== null);
  const { installation } = stored;
  const isId = typeof installation === 'string' && /^[0-9a-f-]{36}$/i.test(installation);
  return { installation: isId ? installation : undefined, queue };
}

const detailsOf = (failure: unknown) => {
  const given = failure instanceof Error || isRecord(failure) ? Object(failure) : {};
  return {
    error_type: given.name ?? given.error_type,
    error_code: given.code ?? given.error_code,
    stack: given.stack ?? '',
  };
};

/** Queues failures on the device and delivers them, oldest first. It never disturbs the application. */
export function createReporter({ storage, info, uuid, onOnline, persist, send }: ReporterOptions) {
  let installation = uuid();
  let actor: string | null = null;
  let context: Breadcrumb = { operation: 'startup', route: 'startup' };
  let breadcrumbs: Breadcrumb[] = [];
  let queue: QueuedDiagnostic[] = [];
  let dropped = 0;
  let isLoaded = false;
  let isStopped = false;
  let failures = 0;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let delivery: Promise<void> | null = null;
  let writes: Promise<unknown> = Promise.resolve();

  function write() {
    writes = writes
      .then(() => storage.set(KEY, JSON.stringify({ installation, queue, dropped })))
      .catch(() => undefined);
    return writes;
  }

  async function load() {
    try {
      const stored = readStored(await storage.get(KEY));
      queue = stored.queue;
      installation = stored.installation ?? installation;
    } catch {
      queue = [];
    }
    isLoaded = true;
    await write();
  }
  const ready = load();

  const tryToSend = async ({ event, actor: owner }: QueuedDiagnostic) => {
    try {
      return await send(event, owner === actor ? owner : null);
    } catch {
      return false;
    }
  };

  async function deliver() {
    await ready;
    await writes;
    clearTimeout(retry);
    for (let next = queue[0]; next && !isStopped; next = queue[0]) {
      const { event_id } = next.event;
      if (!(await tryToSend(next))) {
        failures += 1;
        const wait = Math.min(60_000, 1_000 * 2 ** Math.min(failures, 6)) + Math.floor(Math.random() * 500);
        if (!isStopped) retry = setTimeout(flush, wait);
        return;
      }
      queue = queue.filter(({ event }) => event.event_id !== event_id);
      failures = 0;
      await write();
    }
  }

  function flush(): Promise<void> {
    if (isStopped) return Promise.resolve();
    delivery ??= deliver()
      .catch(() => undefined)
      .finally(() => {
        delivery = null;
      });
    return delivery;
  }

  async function enqueue(entry: QueuedDiagnostic) {
    await ready;
    queue.push({ ...entry, event: { ...entry.event, installation } });
    if (queue.length > QUEUE) {
      queue.shift();
      dropped += 1;
    }
    await write();
    await flush();
  }

  const stopListening = onOnline?.(flush);
  void ready.then(flush);

  return {
    ready,
    flush,

    /** Gives the new record's id; null when none could be made. */
    capture(failure: unknown, extra: DiagnosticExtra = {}): string | null {
      try {
        const event = normalizeDiagnostic({
          ...info,
          ...context,
          ...extra,
          ...detailsOf(failure),
          event_id: uuid(),
          installation,
          occurred_at: new Date().toISOString(),
          breadcrumbs,
        });
        persist?.(event);
        enqueue({ actor, event }).catch(() => undefined);
        return event.event_id;
      } catch {
        return null;
      }
    },

    identify(user: string | null) {
      actor = user;
    },

    /** Where the captain is and what runs; what is no safe word keeps the value before. */
    context(next: Partial<Record<keyof Breadcrumb, unknown>>) {
      context = {
        operation: safeToken(next.operation, context.operation),
        route: safeToken(next.route, context.route),
      };
      breadcrumbs = [...breadcrumbs, context].slice(-BREADCRUMBS);
    },

    stop() {
      isStopped = true;
      clearTimeout(retry);
      stopListening?.();
    },

    status: () => ({ pending: queue.length, dropped, loaded: isLoaded }),
  };
}

export type DiagnosticReporter = ReturnType<typeof createReporter>;
