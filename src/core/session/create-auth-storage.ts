import type { Vault } from '@/core/vault/create-vault';
import { defaultSessionKey } from '@/core/vault/storage-names';
import type { LegacyState } from '@/platform/native-installer';
import { legacySession } from './legacy-session';

interface AuthStorageOptions {
  vault: Vault;
  backendUrl: string;
  /** Reaches what the older build left behind; absent where there was none. */
  olderBuild: { legacyState(): Promise<LegacyState>; clearPushBinding(): Promise<unknown> } | null;
}

/** Where the backend client keeps its session. */
export interface AuthStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  /** Deletes every stored session of this build. */
  clear(): Promise<void>;
}

const MIGRATED = 'legacy-migrated';
const LOGGED_OUT = 'logged-out';
const entry = (key: string) => `auth:${key}`;

export function createAuthStorage({ vault, backendUrl, olderBuild }: AuthStorageOptions): AuthStorage {
  let migration: Promise<void> | undefined;
  /** This build has a session of its own, or had one. */
  let isOwn = false;

  async function takeOver(build: NonNullable<AuthStorageOptions['olderBuild']>) {
    const state = await build.legacyState();
    if (!state.read || isOwn) return;
    if (state.signedOut) {
      await vault.set(LOGGED_OUT, true);
      await build.clearPushBinding();
    } else {
      const session = legacySession(state, backendUrl);
      if (session) await vault.set(entry(defaultSessionKey), session);
    }
    await vault.set(MIGRATED, true);
  }

  async function migrate() {
    if (!olderBuild || (await vault.get(MIGRATED)) || (await vault.get(LOGGED_OUT))) return;
    // What failed is tried again when the session is next read.
    await takeOver(olderBuild).catch(() => {});
  }

  function migrateLegacySession() {
    migration ??= migrate().finally(() => {
      migration = undefined;
    });
    return migration;
  }

  /** From now on this build's own session counts, also over one that is just being taken over. */
  async function endMigration(key: string) {
    if (key !== defaultSessionKey) return;
    isOwn = true;
    await migration;
    await vault.set(MIGRATED, true);
  }

  return {
    async getItem(key) {
      if (await vault.get(LOGGED_OUT)) return null;
      const session = await vault.get<string>(entry(key));
      if (session !== null || key !== defaultSessionKey) return session;
      await migrateLegacySession();
      return (await vault.get(LOGGED_OUT)) ? null : vault.get<string>(entry(key));
    },
    async setItem(key, value) {
      await endMigration(key);
      await vault.set(entry(key), value);
    },
    async removeItem(key) {
      await endMigration(key);
      await vault.remove(entry(key));
    },
    clear: () => vault.removeAll('auth:'),
  };
}
