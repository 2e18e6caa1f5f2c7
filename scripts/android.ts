import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';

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

const build = spawnSync('npx', ['expo', 'run:android', ...process.argv.slice(2)], {
  stdio: 'inherit',
  env: { ...process.env, ANDROID_HOME: sdk },
});
process.exit(build.status ?? 1);
