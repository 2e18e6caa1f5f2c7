/*
 * Compiles the Kotlin sources together with their checks, then runs the checks as a program and
 * looks for a tick in what it prints. Both steps go through `run`, which turns a failing exit into
 * an error carrying the output. On a machine without Java a skipped test stands in, so the suite
 * still passes there.
 */
import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { delimiter, join } from 'node:path';

const root = join(__dirname, '..');
const home = join(__dirname, 'captain-native');
/**
 * Joins the jars with the platform's own path separator, as a Java class path requires.
 */
const kotlin = (...jars: string[]) =>
  jars.map((jar) => join(root, 'node_modules/kotlin-compiler/lib', `${jar}.jar`)).join(delimiter);

const { JAVA_HOME } = process.env;
const java = JAVA_HOME ? join(JAVA_HOME, 'bin/java') : 'java';

/** Gives what the program printed; fails with it when the program does. */
function run(...options: string[]): string {
  // These runs are too short for the slower, thorough compilation of the virtual machine to pay.
  const quick = ['-XX:TieredStopAtLevel=1', '-XX:+UseSerialGC', '-Dfile.encoding=UTF-8'];
  const { status, stdout, stderr } = spawnSync(java, [...quick, ...options], { encoding: 'utf8' });
  if (status !== 0) throw new Error(stdout + stderr);
  return stdout;
}

/**
 * A program that cannot be started gives a null status and no exception, so absent Java simply
 * counts as false.
 */
const hasJava = spawnSync(java, ['-version']).status === 0;

if (hasJava) {
  test('the native code compiles, and its decisions hold', () => {
    const classes = mkdtempSync(join(tmpdir(), 'captain-native-'));
    const compiler = ['compiler', 'stdlib', 'script-runtime', 'reflect'].map((jar) => `kotlin-${jar}`);
    const libraries = kotlin('kotlin-stdlib', 'kotlin-test');
    try {
      // -Werror makes a mere compiler warning fail this test.
      run(
        ...['-cp', kotlin(...compiler, 'kotlinx-coroutines-core-jvm', 'annotations-13.0')],
        'org.jetbrains.kotlin.cli.jvm.K2JVMCompiler',
        ...['-no-stdlib', '-no-reflect', '-Werror', '-cp', libraries, '-d', classes],
        ...[join(home, 'android/src/main/java'), join(home, 'checks')],
      );
      const report = run(
        ...['-cp', [classes, libraries].join(delimiter)],
        'com.tavrel.captain.device.DecisionsKt',
      );
      expect(report).toContain('✓');
    } finally {
      // Runs even when compiling or checking throws, so no class files stay behind.
      rmSync(classes, { recursive: true });
    }
  });
} else {
  test.skip('the native code is not checked: there is no Java on this machine', () => undefined);
}
