/*
 * Runs the local backend in this process and the Expo bundler as its child. The backend comes
 * first, because the bundler's environment needs its address. When the bundler exits, this process
 * ends too, and the backend with it.
 */
import { spawn } from 'node:child_process';
import { seededSignIn } from '../backend/seed/people';
import { startServer } from '../backend/server';
import { freePort } from './free-port';
import { backendPort, localBackend, offline } from './web-build';

/** Where a phone looks for the bundler. */
const usualBundlerPort = 8081;

async function main() {
  const port = await freePort(backendPort, 'local backend');
  const bundlerPort = await freePort(usualBundlerPort, 'bundler');
  const { url } = await startServer({ port });
  // The phone keeps using the usual ports, and `adb reverse` leads them to those in use: with the
  // bundler on 8082, `tcp:8081` goes to `tcp:8082`.
  console.log(`
  Browser:        http://localhost:${bundlerPort}
  Android:        adb reverse tcp:${usualBundlerPort} tcp:${bundlerPort} && adb reverse tcp:${backendPort} tcp:${port}
  Mobile number:  ${seededSignIn.phone}
  Password:       ${seededSignIn.password}
`);
  const expo = ['--require', './scripts/loopback.js', 'node_modules/expo/bin/cli'];
  const bundler = spawn('node', [...expo, 'start', '--localhost', '--port', String(bundlerPort)], {
    stdio: 'inherit',
    env: {
      ...process.env,
      ...offline,
      ...localBackend,
      CAPTAIN_PAGE_ORIGIN: '',
      CAPTAIN_BACKEND_URL: url,
      CAPTAIN_RELEASE_FEED: `${url}/feed/latest.json`,
    },
  });
  bundler.on('exit', (code) => process.exit(code ?? 0));
  // Handling a signal replaces Node's own exit, so the process ends through the bundler's `exit`
  // event.
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => bundler.kill(signal));
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
