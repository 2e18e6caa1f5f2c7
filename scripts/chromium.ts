/*
 * Looks for a Chromium in the setting CHROMIUM, on the PATH, among Debian's packages and at last
 * in Playwright's own download. The search ends at the first success; only the download yields no
 * path.
 */
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/** The first one is the same browser without its windows: it starts in half the time. */
const names = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];

function onPath(): string | undefined {
  // Folders outrank names: a `chrome` in the first folder wins over a `chromium` in the second.
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    const found = names.map((name) => join(folder, name)).find(existsSync);
    if (found) return found;
  }
}

function installFromDebian(): string | undefined {
  // Windows has no `getuid`, so the comparison ends the function there as well.
  if (!existsSync('/etc/debian_version') || process.getuid?.() !== 0) return;
  console.log('Installing Chromium from Debian…');
  const quiet = { stdio: 'ignore' } as const;
  spawnSync('apt-get', ['update'], quiet);
  for (const name of names.slice(0, 2)) {
    // The exit status is not looked at; whether the browser now turns up on the PATH decides.
    spawnSync('apt-get', ['install', '-y', '--no-install-recommends', name], quiet);
    const found = onPath();
    if (found) return found;
  }
}

/** The browser for tests and pictures; undefined means the one that Playwright keeps for itself. */
export function findChromium(): string | undefined {
  const chosen = process.env.CHROMIUM;
  if (chosen) {
    // Falling back to another browser would hide a mistyped setting.
    if (!existsSync(chosen)) throw new Error(`CHROMIUM names a file that does not exist: ${chosen}`);
    return chosen;
  }
  const found = onPath() ?? installFromDebian();
  if (found) return found;
  console.log("Fetching Playwright's own Chromium…");
  try {
    execFileSync('npx', ['playwright', 'install', 'chromium'], { stdio: 'inherit' });
  } catch {
    throw new Error('No Chromium was found. Install one, or name it in the setting CHROMIUM.');
  }
}
