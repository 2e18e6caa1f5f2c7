/*
 * Runs named procedures for POST requests and supplies the rule, used by other services too, for
 * which user counts as an active captain. A call passes through lookup, session and captain checks
 * before the work starts, and each failed check throws a `Refusal`.
 */
import { procedures } from '../../procedures/all';
import { forbidden, Refusal } from '../../world/refusal';
import type { User } from '../../world/rows';
import type { World } from '../../world/world';
import type { Backend, Endpoint, Exchange } from '../exchange';
import { below, readJson } from '../exchange';

/** The active captain that a user is. */
export function captainOf(world: World, user: Readonly<User> | null) {
  const captain = user && world.captains.find((one) => one.auth_user_id === user.id);
  return captain?.active ? captain : undefined;
}

function call({ world, sessions, switches }: Backend, exchange: Exchange, name: string): unknown {
  // `hasOwn` keeps inherited names such as `toString` from counting as procedures. A name switched
  // to missing gets the same 404 as an unknown one.
  const procedure =
    Object.hasOwn(procedures, name) && !switches.isMissing(name) ? procedures[name] : undefined;
  if (!procedure)
    throw new Refusal(404, 'PGRST202', `Could not find the function public.${name} in the schema cache`);

  const user = sessions.caller(exchange.headers);
  const parameters = readJson(exchange);
  // Public procedures get the parameters alone and run outside the journal's attempt. The session
  // was read before this, so an expired token is refused even here.
  if (procedure.isPublic) return procedure.answer(parameters);
  if (!user) throw new Refusal(401, '42501', `permission denied for function ${name}`);
  const captain = captainOf(world, user);
  if (!captain) throw forbidden(`function ${name}`);
  // If the procedure throws, its journalled changes are undone; otherwise they are announced after
  // it returns.
  return world.journal.attempt(() =>
    procedure.answer(parameters, { name, world, captain, user, origin: exchange.origin }),
  );
}

export function remoteProcedures(backend: Backend, exchange: Exchange): Endpoint | undefined {
  const name = below('/rest/v1/rpc/', exchange);
  if (!name || exchange.method !== 'POST') return;
  return {
    name,
    parameters: readJson(exchange),
    // A procedure that returns undefined is answered with JSON null.
    answer: () => ({ status: 200, json: call(backend, exchange, name) ?? null }),
  };
}
