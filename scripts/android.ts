/*
 * Finds the Android SDK, passes the command's arguments on to `expo run:android` and exits with
 * its status. Without an SDK it prints what to install and builds nothing.
 */
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';
import { backendPort, localBackend } from './web-build';

const usual = ['Android/Sdk', 'Library/Android/sdk', 'AppData/Local/Android/Sdk'].map((path) =>
  join(homedir(), path),
);
const sdk = [process.env.ANDROID_HOME, process.env.ANDROID_SDK_ROOT, ...usual].find(
  (path) => path && existsSync(path),
);

if (!sdk) {
  console.error(`The Android SDK was not found.

Install Android Studio (https://developer.android.com/studio), open it once so that it fetches the SDK,
and set ANDROID_HOME to the SDK's folder. Then run this command again, with a phone connected or an
emulator running.`);
  process.exit(1);
}

const options = process.argv.slice(2);
/**
 * Matches the end of an argument, so `release` counts and so does a variant such as `demoRelease`.
 */
const isRelease = options.some((option) => /release$/i.test(option));
/**
 * On a phone this address means the phone itself, so the port has to be forwarded with `adb
 * reverse`.
 */
const local = {
  ...localBackend,
  CAPTAIN_PAGE_ORIGIN: '',
  CAPTAIN_BACKEND_URL: `http://127.0.0.1:${backendPort}`,
};
// While developing, the phone talks to the backend of `npm run dev`, unless the environment names another.
const isLocal = !isRelease && !process.env.CAPTAIN_BACKEND_URL;

const build = spawnSync('npx', ['expo', 'run:android', ...options], {
  stdio: 'inherit',
  env: { ...process.env, ...(isLocal ? local : {}), ANDROID_HOME: sdk },
});
// The status is null when the command could not start or was ended by a signal; that counts as
// failure.
process.exit(build.status ?? 1);
