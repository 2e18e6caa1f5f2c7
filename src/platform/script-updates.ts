import * as Updates from 'expo-updates';

export interface ScriptState {
  /** Null while the scripts of the installed package run. */
  updateId: string | null;
  /** A downloaded update waits for the next start. */
  isPending: boolean;
  /** From 0 to 1 during a download. */
  progress: number | null;
}

/** New scripts for an installed application, without a new package. */
export const scriptUpdates = {
  isEnabled: (): boolean => Updates.isEnabled,
  async check(): Promise<{ isAvailable: boolean; isRollBack: boolean }> {
    const { isAvailable, isRollBackToEmbedded } = await Updates.checkForUpdateAsync();
    return { isAvailable, isRollBack: isRollBackToEmbedded };
  },
  async fetch(): Promise<{ isNew: boolean; isRollBack: boolean }> {
    const { isNew, isRollBackToEmbedded } = await Updates.fetchUpdateAsync();
    return { isNew, isRollBack: isRollBackToEmbedded };
  },
  reload: (): Promise<void> => Updates.reloadAsync(),
};

export function useScriptUpdates(): ScriptState {
  const { currentlyRunning, isUpdatePending, downloadProgress } = Updates.useUpdates();
  const { updateId, isEmbeddedLaunch } = currentlyRunning;
  return {
    updateId: isEmbeddedLaunch ? null : (updateId ?? null),
    isPending: isUpdatePending,
    progress: downloadProgress ?? null,
  };
}
