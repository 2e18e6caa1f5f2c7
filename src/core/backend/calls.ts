import type { SupabaseClient } from '@supabase/supabase-js';
import { type BackendFailure, expectedFailure, lacksFeature, toError } from './failure';

/** The answer to one request, as the client gives it. */
export interface Answer<T> {
  data: T;
  error: BackendFailure | null;
  status: number;
}

/** What the client resolves every request with; the data's shape is the server's promise. */
type Request = PromiseLike<Awaited<ReturnType<SupabaseClient['rpc']>>>;

type Query = Request & { retry(enabled: boolean): Request; abortSignal?(signal: AbortSignal): unknown };

type NamedParameters = Record<string, unknown>;

/** The ways in which the operations talk to the backend. */
export interface Calls {
  client: SupabaseClient;
  /** Calls a procedure and gives its answer; failures become the errors that the captain reads. */
  call<T>(procedure: string, parameters?: NamedParameters): Promise<T>;
  /** Like `call`, but undefined when the server lacks the procedure. */
  optional<T>(procedure: string, parameters?: NamedParameters): Promise<T | undefined>;
  /** Calls a procedure and gives success or failure, for `unwrap` or `unwrapOptional`. */
  ask<T>(procedure: string, parameters?: NamedParameters, signal?: AbortSignal): Promise<Answer<T>>;
  /** Reads rows of a table. The captain's saved copy waits behind it, so it is never repeated. */
  read<T>(query: Query, signal?: AbortSignal): Promise<Answer<T>>;
  unwrap<T>(answer: Answer<T>): T;
  unwrapOptional<T>(answer: Answer<T>): T | undefined;
}

async function answerTo<T>(request: Request): Promise<Answer<T>> {
  const { data, error, status } = await request;
  return { data, error, status };
}

export function createCalls(client: SupabaseClient, report: (failure: BackendFailure) => void): Calls {
  function unwrap<T>({ data, error, status }: Answer<T>): T {
    if (!error) return data;
    if (!expectedFailure(error, status)) report(error);
    throw toError(error);
  }

  const unwrapOptional = <T>(answer: Answer<T>) =>
    answer.error && lacksFeature(answer.error) ? undefined : unwrap(answer);

  const ask = <T>(procedure: string, parameters?: NamedParameters, signal?: AbortSignal) => {
    const request = client.rpc(procedure, parameters);
    return answerTo<T>(signal ? request.abortSignal(signal) : request);
  };

  return {
    client,
    ask,
    unwrap,
    unwrapOptional,
    read(query, signal) {
      if (signal) query.abortSignal?.(signal);
      return answerTo(query.retry(false));
    },
    call: async <T>(procedure: string, parameters?: NamedParameters) =>
      unwrap(await ask<T>(procedure, parameters)),
    optional: async <T>(procedure: string, parameters?: NamedParameters) =>
      unwrapOptional(await ask<T>(procedure, parameters)),
  };
}
