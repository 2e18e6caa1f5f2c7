import { randomUUID } from 'node:crypto';
import type { IncomingHttpHeaders } from 'node:http';
import { Refusal } from '../world/refusal';
import type { User } from '../world/rows';
import type { World } from '../world/world';
import { readToken, writeToken } from './tokens';

/** Shorter lives make the client refresh without end. */
const USUAL_LIFE = 3600;

export const userRecord = (user: Readonly<User>) => ({
  id: user.id,
  email: user.email,
  aud: 'authenticated',
  role: 'authenticated',
  app_metadata: {},
  user_metadata: {},
  created_at: '2024-01-01T00:00:00Z',
});

export function createSessions(world: World) {
  const usedUp = new Set<unknown>();
  const ended = new Set<unknown>();
  let generation = 0;
  let life = USUAL_LIFE;

  const now = () => Math.floor(world.clock.now() / 1000);

  function open(user: Readonly<User>, origin: string, session: unknown = randomUUID()) {
    const claims = { iss: `${origin}/auth/v1`, sub: user.id, session, generation, iat: now() };
    const expires = now() + life;
    const access = {
      ...claims,
      email: user.email,
      aud: 'authenticated',
      role: 'authenticated',
      exp: expires,
    };
    return {
      access_token: writeToken(access),
      token_type: 'bearer',
      expires_in: life,
      expires_at: expires,
      refresh_token: writeToken({ ...claims, refresh: randomUUID() }),
      user: userRecord(user),
    };
  }

  /** The user of an access token; null when it is expired, revoked or not ours. */
  function userOf(token: string): Readonly<User> | null {
    const claims = readToken(token);
    if (claims?.generation !== generation || typeof claims.exp !== 'number' || claims.exp <= now())
      return null;
    return world.users.get(String(claims.sub)) ?? null;
  }

  return {
    open,
    userOf,
    refresh(token: string, origin: string) {
      const claims = readToken(token);
      const user = world.users.get(String(claims?.sub));
      const isVoid =
        !claims?.refresh ||
        claims.generation !== generation ||
        usedUp.has(claims.refresh) ||
        ended.has(claims.session);
      if (isVoid || !user) return null;
      usedUp.add(claims.refresh);
      return open(user, origin, claims.session);
    },
    /** The access token lives on until it expires, but it cannot be renewed. */
    end(token: string) {
      ended.add(readToken(token)?.session);
    },
    /** Ends every session at once. */
    revoke() {
      generation += 1;
    },
    /** How many seconds new access tokens live. */
    setLife(seconds: number = USUAL_LIFE) {
      life = seconds;
    },
    /** Who sends a request: nobody when only the public key comes along. */
    caller(headers: IncomingHttpHeaders): Readonly<User> | null {
      const token = bearer(headers);
      if (!token || token === headers.apikey) return null;
      const user = userOf(token);
      if (!user) throw new Refusal(401, 'PGRST301', 'JWT expired');
      return user;
    },
  };
}

export type Sessions = ReturnType<typeof createSessions>;

export const bearer = (headers: IncomingHttpHeaders): string =>
  (headers.authorization ?? '').replace(/^Bearer /, '');
