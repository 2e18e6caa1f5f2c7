import { NetworkError } from '@/core/backend/errors';
import { isRecord } from '@/domain/received-values';

type Fate = 'fine' | 'request lost' | 'answer lost';

/** Every way in which so many exchanges can go. */
export const everyFate = (exchanges: number): Fate[][] =>
  exchanges === 0
    ? [[]]
    : everyFate(exchanges - 1).flatMap((rest) =>
        (['fine', 'request lost', 'answer lost'] as const).map((fate) => [fate, ...rest]),
      );

/** A phone, a server that records each request once, and a line between them that a test breaks. */
export function createLine() {
  const line = {
    /** The draft on the device. */
    kept: null as unknown,
    user: 'samer' as string | null,
    /** Of the next exchanges; those after them are fine. */
    fates: [] as Fate[],
    refusal: null as Error | null,
    calls: [] as unknown[][],
    /** By request id. */
    recorded: new Map<string, unknown[]>(),
  };

  async function exchange<Answer>(work: () => Answer): Promise<Answer> {
    await Promise.resolve();
    const fate = line.fates.shift() ?? 'fine';
    if (fate === 'request lost') throw new NetworkError();
    const answer = work();
    if (fate === 'answer lost') throw new NetworkError();
    return answer;
  }

  const begun = () =>
    isRecord(line.kept) && isRecord(line.kept.pending) ? line.kept.pending.request : undefined;

  return Object.assign(line, {
    currentSession: () => exchange(() => (line.user === null ? null : { user: { id: line.user } })),

    record: (...call: unknown[]) =>
      exchange(() => {
        const request = String(call[1]);
        // Whatever reaches the server has been written down before.
        expect(begun()).toBe(request);
        line.calls.push(call);
        if (line.refusal) throw line.refusal;
        if (!line.recorded.has(request)) line.recorded.set(request, call);
      }),

    read: <Details>(id: string, details: Details) =>
      exchange(() => {
        if (![...line.recorded.values()].some(([known]) => known === id)) throw new Error('لا توجد عملية');
        return details;
      }),

    store: {
      readDraft: async <Draft>() => line.kept as Draft | null,
      saveDraft: async (owner: string, _: string, draft: unknown) => {
        if (owner !== line.user) throw new Error('تغيّر حساب الدخول. افتح العملية من الحساب الحالي.');
        line.kept = draft;
      },
    },
  });
}
