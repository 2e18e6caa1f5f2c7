import { isRecord } from '@/domain/received-values';
import { createReportQueue, type DiagnosticStorage, type QueuedDiagnostic } from './create-report-queue';
import { BREADCRUMBS, type Breadcrumb, type DiagnosticEvent, normalizeDiagnostic } from './diagnostic-event';
import { newId } from './new-id';
import { safeToken } from './safe-token';

const LONGEST_PAUSE = 60_000;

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

export interface ReporterOptions {
  storage: DiagnosticStorage;
  /** Part of every record. */
  info: DiagnosticAppInfo;
  /** Tells when the device is online again. */
  events?: { onOnline: (listener: () => void) => () => void };
  /** Called with every new record before it is queued. */
  persist?: (event: DiagnosticEvent) => void;
  /** False or a failure: the record stays and is sent again later. */
  send: (event: DiagnosticEvent, actor: string | null) => Promise<boolean>;
}

export type DiagnosticExtra = Partial<Record<keyof DiagnosticEvent, unknown>>;

const detailsOf = (failure: unknown) => {
  const given = isRecord(failure) ? failure : {};
  return {
    error_type: given.name ?? given.error_type,
    error_code: given.code ?? given.error_code,
    stack: given.stack,
  };
};

/** Queues failures on the device and delivers them, oldest first. It never disturbs the application. */
export function createReporter({ storage, info, events, persist, send }: ReporterOptions) {
  const queue = createReportQueue(storage);
  let actor: string | null = null;
  let context: Breadcrumb = { operation: 'startup', route: 'startup' };
  let breadcrumbs: Breadcrumb[] = [];
  let failures = 0;
  let retry: ReturnType<typeof setTimeout> | undefined;
  let delivery: Promise<void> | null = null;
  let isStopped = false;

  async function isDelivered({ event, actor: owner }: QueuedDiagnostic) {
    try {
      return await send(event, owner === actor ? owner : null);
    } catch {
      return false;
    }
  }

  function retryLater() {
    failures += 1;
    const pause = Math.min(LONGEST_PAUSE, 1_000 * 2 ** Math.min(failures, 6));
    if (!isStopped) retry = setTimeout(flush, pause + Math.floor(Math.random() * 500));
  }

  async function deliver() {
    await queue.ready;
    await queue.written();
    clearTimeout(retry);
    for (let next = queue.oldest(); next && !isStopped; next = queue.oldest()) {
      if (!(await isDelivered(next))) return retryLater();
      failures = 0;
      await queue.remove(next.event.event_id);
    }
  }

  /** Completes when the running delivery has ended. */
  async function flush() {
    if (isStopped) return;
    delivery ??= deliver().finally(() => {
      delivery = null;
    });
    await delivery;
  }

  const stopListening = events?.onOnline(flush);
  void queue.ready.then(flush);

  return {
    ready: queue.ready,
    flush,

    /** Gives the new record's id; null when none could be made. */
    capture(failure: unknown, extra: DiagnosticExtra = {}): string | null {
      try {
        const event = normalizeDiagnostic({
          ...info,
          ...context,
          ...extra,
          ...detailsOf(failure),
          event_id: newId(),
          installation: queue.installation(),
          occurred_at: new Date().toISOString(),
          breadcrumbs,
        });
        persist?.(event);
        void queue.add({ actor, event }).then(flush);
        return event.event_id;
      } catch {
        return null;
      }
    },

    /** Whose records the next ones are. */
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

    status: queue.status,
  };
}

export type DiagnosticReporter = ReturnType<typeof createReporter>;
