import { startActivityAsync } from 'expo-intent-launcher';

export interface Intent {
  action: string;
  data?: string;
  type?: string;
  flags?: number;
}

export const intents = {
  /** Opens a screen of another application or of the system, and waits until the captain has left it. */
  async start({ action, ...details }: Intent): Promise<void> {
    await startActivityAsync(action, details);
  },
};
