/*
 * Handles the authentication paths: a password or a refresh token is exchanged for a session, a
 * session is ended, and the current user is returned. The exact path selects the handler, and the
 * session store shared by the backend decides which tokens still count. Refusals use the error
 * shape of this service, both for replies built here and for errors that are thrown.
 */
import { record, text } from '../../procedures/parameters';
import type { Backend, Endpoint, Exchange, Reply } from '../exchange';
import { readJson } from '../exchange';
import { bearer, userRecord } from '../sessions';

const refused = (status: number, code: string, message: string): Reply => ({
  status,
  json: { code: status, error_code: code, msg: message },
});

const credentials = record({ email: text(), password: text(), gotrue_meta_security: () => undefined });
const renewal = record({ refresh_token: text() });

function token({ world, sessions }: Backend, exchange: Exchange): Reply {
  if (exchange.query.get('grant_type') === 'refresh_token') {
    // Refreshing uses the token up and continues the same session. A second try with the same
    // token gives null and so the 400 below.
    const session = sessions.refresh(renewal(readJson(exchange)).refresh_token, exchange.origin);
    return session
      ? { status: 200, json: session }
      : refused(400, 'refresh_token_not_found', 'Invalid Refresh Token: Refresh Token Not Found');
  }
  const { email, password } = credentials(readJson(exchange));
  const user = world.users.find((one) => one.email === email && one.password === password);
  return user
    ? { status: 200, json: sessions.open(user, exchange.origin) }
    : refused(400, 'invalid_credentials', 'Invalid login credentials');
}

function logout({ sessions }: Backend, { headers }: Exchange): Reply {
  // Only renewal stops: the access token itself is accepted until it expires.
  sessions.end(bearer(headers));
  return { status: 204 };
}

function user({ sessions }: Backend, { headers }: Exchange): Reply {
  // Uses `userOf` and not `caller`, which would throw its own `JWT expired` refusal for a bad
  // token; here null leads to this service's 401.
  const caller = sessions.userOf(bearer(headers));
  return caller
    ? { status: 200, json: userRecord(caller) }
    : refused(401, 'no_authorization', 'This endpoint requires a valid Bearer token');
}

const calls = new Map([
  ['/auth/v1/token', token],
  ['/auth/v1/logout', logout],
  ['/auth/v1/user', user],
]);

export function signIn(backend: Backend, exchange: Exchange): Endpoint | undefined {
  const call = calls.get(exchange.path);
  return (
    call && {
      name: 'auth',
      answer: () => call(backend, exchange),
      failure: ({ status, code, message }) => ({ code: status, error_code: code, msg: message }),
    }
  );
}
