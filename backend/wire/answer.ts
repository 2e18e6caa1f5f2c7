/*
 * Offers a request to the services until one gives an endpoint, then serves it under the switches
 * set for its name. A call is recorded first, then held, then failed or given a canned answer, and
 * only otherwise really answered; what is thrown on the way becomes a failure reply.
 */
import { moveParcels } from '../rules/orders/parcels';
import { type Failure, Refusal } from '../world/refusal';
import type { Backend, Endpoint, Exchange, Reply, Service } from './exchange';

const procedureFailure = ({ code, message, details }: Failure) => ({ code, message, details, hint: null });

function failed(endpoint: Endpoint | undefined, failure: Failure): Reply {
  const body = endpoint?.failure ?? procedureFailure;
  return { status: failure.status, json: body(failure) };
}

function failureOf(error: unknown): Failure {
  if (error instanceof Refusal) return error;
  if (error instanceof SyntaxError || error instanceof URIError)
    return { status: 400, code: 'PGRST102', message: error.message, details: null };
  console.error(error);
  return { status: 500, code: 'XX000', message: String(error), details: null };
}

async function serve({ world, switches }: Backend, endpoint: Endpoint): Promise<Reply | null> {
  const { name, parameters } = endpoint;
  switches.calls.push({ name, parameters });
  await switches.endOfHold(name);

  const failure = switches.nextFailure(name);
  if (failure) return failed(endpoint, failure);
  const [canned, ...later] = switches.answers.get(name) ?? [];
  // A canned null counts as an answer too; only undefined means that none is left.
  if (canned !== undefined) {
    switches.answers.set(name, later);
    return { status: 200, json: canned };
  }

  moveParcels(world);
  const reply = await endpoint.answer();
  // The endpoint has already run, so a lost answer still leaves its changes in place.
  return switches.loses(name) ? null : reply;
}

/** Finds the service that a request is for and its answer; null when the answer is to be lost. */
export async function answer(
  backend: Backend,
  services: readonly Service[],
  exchange: Exchange,
): Promise<Reply | null> {
  // Declared outside the try so that catch can word the failure as the endpoint does; it stays
  // undefined if a service throws first.
  let endpoint: Endpoint | undefined;
  try {
    for (const service of services) endpoint ??= service(backend, exchange);
    if (!endpoint) return { status: 404, json: { message: `nothing at ${exchange.path}` } };
    return await serve(backend, endpoint);
  } catch (error) {
    return failed(endpoint, failureOf(error));
  }
}
