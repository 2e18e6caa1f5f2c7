import {
  createClient,
  isAuthRetryableFetchError,
  processLock,
  type SupabaseClient,
} from '@supabase/supabase-js';
import type { AuthSession } from '@/core/session/auth-session';
import { NetworkError } from './errors';
import { createTransport } from './transport';

const SESSION_PATIENCE = 5_000;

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
}

export function connect({ url, publicKey, storage, storageKey, fetch }: ConnectOptions): Connection {
  const waiting = new Set<() => void>();

  const client = createClient(url, publicKey, {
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
        onRefreshLost: () => {
          for (const giveUp of waiting) giveUp();
        },
      }),
    },
  });

  async function currentSession() {
    // The client answers from a remembered failure for a minute, even when the network is back.
    Object.assign(client.auth, { lastRefreshFailure: null });

    let giveUp = () => {};
    const lost = new Promise<never>((_, reject) => {
      giveUp = () => reject(new NetworkError());
    });
    const timer = setTimeout(giveUp, SESSION_PATIENCE);
    waiting.add(giveUp);
    try {
      const { data, error } = await Promise.race([client.auth.getSession(), lost]);
      if (isAuthRetryableFetchError(error)) throw new NetworkError();
      if (error) throw error;
      return data.session;
    } finally {
      clearTimeout(timer);
      waiting.delete(giveUp);
    }
  }

  return { client, currentSession };
}
