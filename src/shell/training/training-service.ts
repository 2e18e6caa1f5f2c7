/*
 * Sends training actions as JSON and gives back the reply as a record. call() puts a time limit
 * around post() and sorts failures into two kinds: no usable answer is a plain Error, a refusal is
 * a TrainingError with its status.
 */
import { within } from '@/core/backend/time-limit';
import { config } from '@/core/config';
import { isRecord } from '@/domain/received-values';

const REQUEST_LIMIT = 20_000;
const unreachable = 'تعذر الاتصال بالتدريب.';

/** A refusal of the training service, with the status that it came with. */
export class TrainingError extends Error {
  constructor(
    message: string,
    readonly status: number,
  ) {
    super(message);
  }
}

export type TrainingRequest = { action: string } & Record<string, string | number>;
export type TrainingCall = (request: TrainingRequest) => Promise<Record<string, unknown>>;

async function post(request: TrainingRequest, signal: AbortSignal) {
  const response = await fetch(`${config.trainingUrl ?? ''}/api/training`, {
    method: 'POST',
    signal,
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(request),
  });
  // Read within the same time limit as the request. A body that is not JSON rejects here and ends
  // as the "unreachable" message, whatever its status.
  const reply: unknown = await response.json();
  return { status: response.status, isAccepted: response.ok, reply: isRecord(reply) ? reply : {} };
}

/** Posts one action to the training service. */
export const call: TrainingCall = async (request) => {
  const { status, isAccepted, reply } = await within(REQUEST_LIMIT, null, (signal) =>
    post(request, signal),
  ).catch(() => {
    // Carries no status, so a lost connection is never taken for an ended session.
    throw new Error(unreachable);
  });
  // A refusal without a text of its own shows the general message.
  if (!isAccepted) throw new TrainingError(String(reply.error || unreachable), status);
  return reply;
};
