import { spawn } from 'node:child_process';

/** Keeps the tools off the network: nothing they would fetch is needed. */
export const offline = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

/** Where a phone looks for the local backend: `adb reverse` leads from there to the port that it took. */
export const backendPort = 8100;

/** The settings of a browser build that finds the local backend at its own origin. */
export const localBackend = {
  // The file .env holds those of a release: with its domain nobody could sign in here.
  EXPO_NO_DOTENV: '1',
  CAPTAIN_PAGE_ORIGIN: '1',
  CAPTAIN_BACKEND_KEY: 'local-public-key',
  CAPTAIN_DOWNLOAD_ORIGIN: 'https://downloads.tavrel.test',
  DEVICE_CONSOLE: '1',
};

/** Runs a tool of the project to its end; what it says shows only when it fails. */
export function run(command: string, args: string[], env: Record<string, string> = {}): Promise<string> {
  return new Promise((resolve, reject) => {
    const child = spawn(command, args, { env: { ...process.env, ...offline, ...env } });
    let said = '';
    child.stdout.on('data', (chunk) => (said += chunk));
    child.stderr.on('data', (chunk) => (said += chunk));
    child.on('error', reject);
    child.on('close', (code) =>
      code === 0
        ? resolve(said)
        : reject(new Error(`${said}\n${command} ${args.join(' ')} ended with ${code}`)),
    );
  });
}

export const buildWeb = (folder: string, env: Record<string, string> = localBackend) =>
  run('npx', ['expo', 'export', '--platform', 'web', '--output-dir', folder], env);
