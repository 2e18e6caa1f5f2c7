/*
 * Tries the patching on a tiny package in a temporary folder, whose one source file has a hard
 * link beside it in place of another checkout. The same patch runs twice, then come two that must
 * be refused.
 */
import { linkSync, mkdirSync, mkdtempSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

const { patchPackage } = require('./patch-package');

test('a package is patched once, and only in its own installation', () => {
  const modules = mkdtempSync(join(tmpdir(), 'modules-'));
  try {
    const file = join(modules, 'list/index.js');
    const shared = join(modules, 'shared.js');
    mkdirSync(join(modules, 'list'));
    writeFileSync(join(modules, 'list/package.json'), '{"version":"1.0.0"}');
    writeFileSync(file, 'throw one; throw two;');
    linkSync(file, shared);

    // In a plain string replacement `$&` would stand for the matched text; here it has to arrive
    // letter for letter.
    const change = { file: 'index.js', from: 'throw one', to: 'return $&' };
    const patch = { name: 'list', version: '1.0.0', changes: [change] };
    patchPackage(modules, patch);
    const { ino } = statSync(file);
    patchPackage(modules, patch);
    expect(readFileSync(file, 'utf8')).toBe('return $&; throw two;');
    // A write would have put a new file in place, so an unchanged inode shows that the second run
    // wrote nothing.
    expect(statSync(file).ino).toBe(ino);
    expect(readFileSync(shared, 'utf8')).toBe('throw one; throw two;');

    expect(() => patchPackage(modules, { ...patch, version: '1.0.1' })).toThrow(
      'is for 1.0.1, not for 1.0.0',
    );
    // Neither text occurs in the file, so it counts neither as patched already nor as fitting.
    const lost = { ...change, from: 'throw three', to: 'nothing' };
    expect(() => patchPackage(modules, { ...patch, changes: [lost] })).toThrow('does not fit index.js');
  } finally {
    rmSync(modules, { recursive: true });
  }
});
