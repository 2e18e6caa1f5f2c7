/*
 * Runs all checks of the project and ends with one sum of passed and failed. Types, lint, unit
 * tests and browser builds run side by side; the browser tests follow only if the builds
 * succeeded. Each goes through `step`, which adds to the two shared counters, taking numbers from
 * a JSON report where the tool writes one. The exit code follows from the failures counted.
 */
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { findChromium } from './chromium';
import { buildWeb, localBackend, run } from './web-build';

const reports = 'dist/report';
let passed = 0;
let failed = 0;

/** Runs one step beside the others; a step that fails counts, unless its own report says how many tests did. */
async function step(
  name: string,
  work: () => Promise<unknown>,
  count?: () => { passed: number; failed: number },
) {
  const start = Date.now();
  // Turns a failure into a message instead of passing it on, so the steps beside it run to their
  // end.
  const problem = await work().then(
    () => undefined,
    (error: Error) => error.message,
  );
  const counted = count?.() ?? { passed: 0, failed: 0 };
  passed += counted.passed;
  // A failed step counts at least once: lint without a report adds 1, a test run that reports 3
  // failures adds 3, and one that broke off before its report adds 1.
  failed += problem === undefined ? counted.failed : Math.max(1, counted.failed);
  console.log(`${problem === undefined ? '✓' : '✗'} ${name} (${((Date.now() - start) / 1000).toFixed(0)} s)`);
  if (problem !== undefined) console.error(problem);
  return problem === undefined;
}

const report = (file: string) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : undefined);

function countUnitTests() {
  const found = report(`${reports}/unit.json`);
  // A test file that could not even run has no failed tests to its name, so such files are added
  // separately.
  return {
    passed: found?.numPassedTests ?? 0,
    failed: (found?.numFailedTests ?? 0) + (found?.numRuntimeErrorTestSuites ?? 0),
  };
}

function countBrowserTests() {
  const stats = report(`${reports}/browser.json`)?.stats;
  // A flaky test, one that passed only when repeated, counts as failed.
  return { passed: stats?.expected ?? 0, failed: (stats?.unexpected ?? 0) + (stats?.flaky ?? 0) };
}

async function main() {
  // What the shell still holds of a release is not for the tests.
  for (const name of Object.keys(process.env))
    if (/^(CAPTAIN|EXPO_PUBLIC)_/.test(name)) delete process.env[name];
  // A report left from an earlier run would otherwise be counted if a tool stopped before writing
  // its own.
  rmSync(reports, { recursive: true, force: true });
  mkdirSync(reports, { recursive: true });
  const chromium = findChromium();

  // Only the fourth result matters here: the browser tests need the builds, whatever types, lint
  // and unit tests said.
  const [, , , built] = await Promise.all([
    step('types', () => run('npx', ['tsc', '--noEmit'])),
    step('lint', () => run('npx', ['biome', 'ci', '--error-on-warnings', '--colors=off'])),
    step(
      'unit tests',
      () => run('npx', ['jest', '--ci', '--json', `--outputFile=${reports}/unit.json`]),
      countUnitTests,
    ),
    step('browser builds', async () => {
      await buildWeb('dist/test');
      await buildWeb('dist/gallery', { ...localBackend, START: 'gallery/start.ts' });
      // As a release is built: without what steers the device.
      await buildWeb('dist/release', { ...localBackend, DEVICE_CONSOLE: '' });
    }),
  ]);
  if (built) {
    // Without a Chromium found, the spread adds nothing and the variable stays as the environment
    // has it.
    const env = {
      PLAYWRIGHT_JSON_OUTPUT_NAME: `${reports}/browser.json`,
      ...(chromium && { CHROMIUM: chromium }),
    };
    await step(
      'browser tests',
      () => run('npx', ['playwright', 'test', '--reporter=line,json'], env),
      countBrowserTests,
    );
  }
  console.log(`${passed} passed, ${failed} failed`);
  process.exit(failed > 0 ? 1 : 0);
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
