import {
  createClient,
  isAuthRetryableFetchError,
  processLock,
  type SupabaseClient,
} from '@supabase/supabase-js';
import type { AuthSession } from '@/core/session/auth-session';
import { claimsOf } from '@/core/session/token-claims';
import { isRecord } from '@/domain/received-values';
import { NetworkError } from './errors';
import { createTransport, REQUEST_LIMIT } from './transport';

/**
 * A refresh whose answer is near gets it: the token that it was asked with works once, and sent again it would sign the
 * captain out.
 */
const LAST_CHANCE = 3_000;

interface ConnectOptions {
  url: string;
  publicKey: string;
  storage: {
    getItem(key: string): Promise<string | null>;
    setItem(key: string, value: string): Promise<void>;
    removeItem(key: string): Promise<void>;
  };
  storageKey: string;
  fetch: typeof fetch;
}

export interface Connection {
  client: SupabaseClient;
  /**
   * The session, refreshed when it is about to expire. Without a connection this fails at once with
   * `NetworkError`, where the client itself would keep trying for half a minute. It does keep trying: a
   * refresh that succeeds later arrives as the event TOKEN_REFRESHED.
   */
  currentSession(): Promise<AuthSession | null>;
  /** The session as it lies on this device, without asking anybody. */
  storedSession(): Promise<AuthSession | null>;
  /** There is a new line: a refresh of the session that hangs on the one before begins anew. */
  leaveLine(): void;
}

function isTokenOf({ user }: AuthSession, token: string) {
  const claims = claimsOf(token);
  return isRecord(claims) && claims.sub === user.id;
}

export function connect({ url, publicKey, storage, storageKey, fetch }: ConnectOptions): Connection {
  const waiting = new Set<() => void>();
  let line = new AbortController();

  const client: SupabaseClient = createClient(url, publicKey, {
    auth: {
      storage,
      storageKey,
      persistSession: true,
      autoRefreshToken: true,
      detectSessionInUrl: false,
      lock: processLock,
    },
    global: {
      fetch: createTransport({
        fetch,
        publicKey,
        hasSession: async () => (await storage.getItem(storageKey)) !== null,
        async renewSession(refused) {
          const { data, error } = await answered(() => client.auth.refreshSession());
          // The server ended the session, or it is another captain's by now: the refusal stands.
          if (error || !data.session || !isTokenOf(data.session, refused)) return null;
          return data.session.access_token;
        },
        line: () => line.signal,
        onRefreshLost: () => {
          for (const giveUp of waiting) giveUp();
        },
      }),
    },
  });

  /** What the client says of its session, unless it cannot reach the backend. */
  async function answered<Result extends { error: unknown }>(ask: () => Promise<Result>): Promise<Result> {
    // The client answers from a remembered failure for a minute, even when the network is back.
    Object.assign(client.auth, { lastRefreshFailure: null });

    let giveUp = () => {};
    const lost = new Promise<never>((_, reject) => {
      giveUp = () => reject(new NetworkError());
    });
    const timer = setTimeout(giveUp, REQUEST_LIMIT);
    waiting.add(giveUp);
    try {
      const answer = await Promise.race([ask(), lost]);
      if (isAuthRetryableFetchError(answer.error)) throw new NetworkError();
      return answer;
    } finally {
      clearTimeout(timer);
      waiting.delete(giveUp);
    }
  }

  async function currentSession() {
    const { data, error } = await answered(() => client.auth.getSession());
    if (error) throw error;
    return data.session;
  }

  async function storedSession(): Promise<AuthSession | null> {
    const session = await storage.getItem(storageKey);
    return session === null ? null : JSON.parse(session);
  }

  function leaveLine() {
    const before = line;
    line = new AbortController();
    setTimeout(() => before.abort(), LAST_CHANCE);
  }

  return { client, currentSession, storedSession, leaveLine };
}
