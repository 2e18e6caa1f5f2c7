import { api } from '@/core/backend/client';
import { NetworkError } from '@/core/backend/errors';
import type { SupplyReport, SupplyRequest } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import { hasSameGoods } from '@/domain/traces';
import { clock } from '@/platform/clock';
import { random } from '@/platform/random';

/** Whoever asks for the same after this time, with the first request in the list, may want it once more. */
const LONGEST_RETRY = 10 * 60_000;

/** What is asked of the supply officer. */
export interface SupplyWish {
  items: { product_id: Id; qty: number }[];
  note: string;
}

/** A request that went out, and was not answered with success yet. */
export interface SupplyAttempt extends SupplyWish {
  request: Id;
  /** The recent requests that were there before it. */
  known: Id[];
  at: number;
}

/** Where the device keeps the captain's last attempt. */
export interface AttemptPlace {
  read: () => Promise<SupplyAttempt | null>;
  save: (attempt: SupplyAttempt | null) => Promise<void>;
}

interface Around {
  attempts: AttemptPlace;
  /** What the captain has on screen, and the way to a newer one. */
  report: SupplyReport;
  look: () => Promise<SupplyReport | undefined>;
}

const isSame = (one: SupplyWish, other: SupplyWish) =>
  hasSameGoods(one.items, other.items) && one.note.trim() === other.note.trim();

/** Recorded after the attempt was made, so most likely by it. */
const recordedSince = ({ known }: SupplyAttempt, { requests }: SupplyReport) =>
  requests.find(({ id }) => !known.includes(id));

/** A request that is on its way shows in no list. Gives what was recorded, if anything was. */
let lastOnItsWay: Promise<SupplyRequest | undefined> = Promise.resolve(undefined);

/** Recorded since the application began: a report on screen may be older than the last of them. */
const answered: Id[] = [];

/**
 * Records a request once, whatever became of the answer: the same wish goes out again under its id, also from another
 * visit to the screen. Another wish waits until it is known whether the one before it was recorded, and so does the
 * same one where the captain may want it twice.
 */
export async function sendSupply(
  wish: SupplyWish,
  { attempts, report, look }: Around,
): Promise<SupplyRequest> {
  const isRetry = (before: SupplyAttempt) =>
    clock.now() - before.at < LONGEST_RETRY || !recordedSince(before, report);

  async function begin(): Promise<Omit<SupplyAttempt, 'at'>> {
    const before = await attempts.read();
    if (before && isSame(before, wish) && isRetry(before)) return before;
    const recorded = before && (await lastOnItsWay);
    if (recorded) return askCaptain(recorded);
    const { requests } = before ? await lookFor(before) : report;
    return { ...wish, request: random.uuid(), known: [...requests.map(({ id }) => id), ...answered] };
  }

  async function lookFor(before: SupplyAttempt) {
    const newest = await look();
    if (!newest) throw new NetworkError();
    const recorded = recordedSince(before, newest);
    return recorded ? askCaptain(recorded) : newest;
  }

  /** Whoever sends something else may not know yet that the request before it was recorded. */
  async function askCaptain({ request_no }: Pick<SupplyRequest, 'request_no'>): Promise<never> {
    await attempts.save(null);
    throw new Error(`سُجّل طلبك السابق #${request_no}. راجع ما اخترته، ثم أرسله إن بقيت تحتاجه.`);
  }

  async function record({ request, items, note }: Omit<SupplyAttempt, 'at'>) {
    const sent = await api.supplyRequest(request, items, note);
    answered.push(sent.id);
    // Another wish may have gone out since, and nothing is kept for a captain who has signed out.
    const kept = await attempts.read().catch(() => null);
    if (kept?.request === request) await attempts.save(null).catch(() => undefined);
    return sent;
  }

  const attempt = await begin();
  await attempts.save({ ...attempt, at: clock.now() });
  const sending = record(attempt);
  lastOnItsWay = sending.catch(() => undefined);
  return sending;
}
