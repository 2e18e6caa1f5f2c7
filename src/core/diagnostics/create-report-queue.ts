import { isRecord } from '@/domain/received-values';
import { type DiagnosticEvent, normalizeDiagnostic } from './diagnostic-event';
import { newId } from './new-id';

const KEY = 'olvessa-diagnostics-v1';
const LONGEST = 40;
const LIFE_MS = 7 * 24 * 60 * 60_000;

export interface QueuedDiagnostic {
  /** Who was signed in when it happened. */
  actor: string | null;
  event: DiagnosticEvent;
}

export interface DiagnosticStorage {
  get: (key: string) => Promise<string | null>;
  set: (key: string, text: string) => Promise<unknown>;
}

/** An entry of an earlier run, cleaned once more; none when it is too old or has no name. */
function readEntry(entry: unknown): QueuedDiagnostic[] {
  if (!isRecord(entry) || !isRecord(entry.event)) return [];
  const isRecent = Date.now() - Date.parse(String(entry.event.occurred_at)) < LIFE_MS;
  const event = normalizeDiagnostic(entry.event);
  if (!isRecent || event.event_id === null) return [];
  return [{ actor: typeof entry.actor === 'string' ? entry.actor : null, event }];
}

function readStored(text: string | null) {
  const stored: unknown = JSON.parse(text ?? '{}');
  const { installation, queue } = isRecord(stored) ? stored : {};
  return {
    installation:
      typeof installation === 'string' && /^[0-9a-f-]{36}$/i.test(installation) ? installation : undefined,
    entries: Array.isArray(queue) ? queue.slice(-LONGEST).flatMap(readEntry) : [],
  };
}

/** The records that wait on the device, oldest first; they outlive the process. */
export function createReportQueue(storage: DiagnosticStorage) {
  let installation = newId();
  let entries: QueuedDiagnostic[] = [];
  let dropped = 0;
  let isLoaded = false;
  let writes: Promise<unknown> = Promise.resolve();

  function write() {
    writes = writes
      .then(() => storage.set(KEY, JSON.stringify({ installation, queue: entries, dropped })))
      .catch(() => undefined);
    return writes;
  }

  async function load() {
    try {
      const stored = readStored(await storage.get(KEY));
      installation = stored.installation ?? installation;
      entries = stored.entries;
    } catch {
      // A queue that cannot be read is overwritten.
    }
    isLoaded = true;
    await write();
  }
  const ready = load();

  return {
    ready,
    installation: () => installation,
    oldest: () => entries[0],
    /** Completes with the writes that were asked for so far. */
    written: () => writes,

    async add({ actor, event }: QueuedDiagnostic) {
      await ready;
      entries.push({ actor, event: { ...event, installation } });
      if (entries.length > LONGEST) {
        entries.shift();
        dropped += 1;
      }
      await write();
    },

    async remove(id: string | null) {
      entries = entries.filter(({ event }) => event.event_id !== id);
      await write();
    },

    status: () => ({ pending: entries.length, dropped, loaded: isLoaded }),
  };
}
