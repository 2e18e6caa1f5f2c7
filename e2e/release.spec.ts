/*
 * Reads the built scripts from disk and checks that `window.device`, which the other specs steer
 * the device with, is set in the test build and absent from the release build.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from '@playwright/test';

function scripts(folder: string) {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' });
  return files.filter((file) => file.endsWith('.js')).map((file) => readFileSync(join(folder, file), 'utf8'));
}

test('only builds for development and tests hold what steers the device', () => {
  const steered = (folder: string) => scripts(folder).some((script) => script.includes('window.device='));
  // Shows that the searched text still occurs where it should; without this, a changed spelling
  // would let the check below pass unnoticed.
  expect(steered('dist/test')).toBe(true);
  expect(steered('dist/release')).toBe(false);
});
