/*
 * Checks the native Android project that the Expo configuration leads to, without building it.
 * Most tests go through `generate`, which runs `expo config` in a child process under chosen
 * environment variables and picks the manifest, the Gradle properties and the application's
 * identity out of its JSON. The last two read the native module's own manifest and sources as
 * text, and compare names that have to agree across Kotlin, TypeScript and XML. Tests share no
 * state, but each call of `generate` costs a whole process.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { AndroidConfig } from 'expo/config-plugins';
import { iconNames } from '@/core/brand/branding';

const root = join(__dirname, '..');
const native = join(root, 'modules/captain-native/android/src/main');
const code = join(native, 'java/com/tavrel/captain/device');
const read = (...path: string[]) => readFileSync(join(...path), 'utf8');

type Manifest = AndroidConfig.Manifest.AndroidManifest;

/** What the build would generate, without writing it. */
function generate(env: Record<string, string> = {}) {
  const options = ['expo', 'config', '--type', 'introspect', '--json'];
  // A test's own values come last in `env` and so win over inherited ones, while EXPO_NO_DOTENV
  // keeps a developer's .env files out of the result. The buffer is raised to 64 MiB because an
  // output beyond the limit makes the call fail. A non-zero exit throws, with the piped error
  // output in the message.
  const output = execFileSync('npx', options, {
    cwd: root,
    env: { ...process.env, EXPO_NO_DOTENV: '1', ...env },
    encoding: 'utf8',
    maxBuffer: 2 ** 26,
    stdio: 'pipe',
  });
  const { _internal, android, name, scheme } = JSON.parse(output);
  const { modResults, autolinkedModules } = _internal;
  const manifest: Manifest = modResults.android.manifest;
  const properties: AndroidConfig.Properties.PropertiesItem[] = modResults.android.gradleProperties;
  return { name, scheme, id: android.package, manifest, properties, modules: autolinkedModules };
}

test('the generated project holds the native module and one entry of the launcher for each icon', () => {
  const { manifest, modules } = generate();
  expect(modules).toContain('captain-native');

  const { activity, 'activity-alias': aliases = [] } =
    AndroidConfig.Manifest.getMainApplicationOrThrow(manifest);
  // An activity that kept its own launcher entry would show a further icon beside that of the
  // enabled alias.
  expect(JSON.stringify(activity)).not.toContain('LAUNCHER');
  const entries = aliases.map(({ $ }) => [$?.['android:name'], $?.['android:enabled']]);
  // The order counts too: the default entry first, then one for each name as `iconNames` lists
  // them. Just the default is enabled, so a fresh installation shows a single icon.
  expect(entries).toEqual([
    ['.icon_default', 'true'],
    ...iconNames.map((name) => [`.icon_${name}`, 'false']),
  ]);
  for (const name of iconNames) {
    const icon = `ic_launcher_${name}`;
    expect(aliases.map(({ $ }) => $?.['android:icon'])).toContain(`@mipmap/${icon}`);
    // Android 8 and later take the adaptive XML icon, older versions the PNG. A new name in
    // `iconNames` therefore needs both files.
    for (const file of [`mipmap-anydpi-v26/${icon}.xml`, `mipmap-xxxhdpi/${icon}.png`])
      expect(existsSync(join(native, 'res', file))).toBe(true);
  }
});

test('a preview is installed beside the published application, and every package is for phones only', () => {
  const { id, name, scheme, properties } = generate({
    CAPTAIN_PREVIEW: '1',
    CAPTAIN_GOOGLE_SERVICES: 'published.json',
  });
  expect([id, name, scheme]).toEqual(['com.tavrel.captain.preview', 'كابتن المعاينة', 'tavrel-preview']);
  const processors = { type: 'property', key: 'reactNativeArchitectures', value: 'armeabi-v7a,arm64-v8a' };
  // Filtering by key before comparing with a list of one also catches a second entry for the same
  // key, not just a wrong value.
  expect(properties.filter((item) => item.type === 'property' && item.key === processors.key)).toEqual([
    processors,
  ]);
});

test('a quick preview runs signed scripts only, and every other build those of its package', () => {
  const updates = {
    CAPTAIN_SCRIPTS_URL: 'https://previews.tavrel.test/scripts',
    CAPTAIN_SCRIPTS_VERSION: '7',
    // Any file does: nothing is signed here.
    CAPTAIN_SCRIPTS_CERTIFICATE: './package.json',
  };
  // Flattens the manifest's `meta-data` entries into one object from name to value; should a name
  // occur twice, the later entry wins.
  const settingsOf = (env: Record<string, string>) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(generate(env).manifest);
    const named = application['meta-data']?.map(({ $ }) => [$['android:name'], $['android:value']]);
    return Object.fromEntries(named ?? []);
  };
  expect(settingsOf({ ...updates, CAPTAIN_QUICK_PREVIEW: '1' })).toMatchObject({
    'expo.modules.updates.ENABLED': 'true',
    'expo.modules.updates.EXPO_UPDATE_URL': updates.CAPTAIN_SCRIPTS_URL,
    'expo.modules.updates.CODE_SIGNING_CERTIFICATE': expect.stringContaining('"captain"'),
  });
  // Each of the two environments lacks one condition: the first the flag for a quick preview, the
  // second a certificate. Either gap has to be enough to switch updates off.
  const unsigned = { ...updates, CAPTAIN_SCRIPTS_CERTIFICATE: '', CAPTAIN_QUICK_PREVIEW: '1' };
  for (const env of [updates, unsigned])
    expect(settingsOf(env)).toMatchObject({ 'expo.modules.updates.ENABLED': 'false' });
});

test('a build for a hosted backend needs the domain that captains sign in with', () => {
  const hosted = { CAPTAIN_BACKEND_URL: 'https://api.tavrel.test', EXPO_PUBLIC_LOGIN_DOMAIN: '' };
  // `toThrow` looks for the variable's name within the message, which holds what the child process
  // printed. The second call differs in the domain alone, which shows that the backend's address
  // is not what failed.
  expect(() => generate(hosted)).toThrow('EXPO_PUBLIC_LOGIN_DOMAIN');
  expect(generate({ ...hosted, EXPO_PUBLIC_LOGIN_DOMAIN: 'tavrel.test' }).id).toBe('com.tavrel.captain');
});

test('the module brings its permissions, and its own service for messages on the channel of the application', async () => {
  const manifest = await AndroidConfig.Manifest.readAndroidManifestAsync(join(native, 'AndroidManifest.xml'));
  expect(AndroidConfig.Permissions.getPermissions(manifest)).toEqual(
    expect.arrayContaining([
      'android.permission.POST_NOTIFICATIONS',
      'android.permission.REQUEST_INSTALL_PACKAGES',
    ]),
  );
  const [application] = manifest.manifest.application ?? [];
  const service = application?.service?.[0]?.$['android:name'] ?? '';
  // The service's name is relative to the package, so its dots become folders: `.push.Example`
  // would lead to `push/Example.kt` below `code`. Without a service the path ends in a bare `.kt`,
  // and reading it fails the test.
  expect(read(code, `${service.replaceAll('.', '/')}.kt`)).toContain('ExpoFirebaseMessagingService()');

  const channel = application?.['meta-data']?.[0]?.$['android:value'] ?? '';
  // Manifest, Kotlin and TypeScript each spell the channel out for themselves, so renaming it
  // means changing all three.
  expect(channel).toBe('delivery_updates');
  expect(read(code, 'push/NoticeBoard.kt')).toContain(`"${channel}"`);
  expect(read(root, 'src/core/push/create-push.ts')).toContain(`'${channel}'`);
});

test('the native module answers every operation that the application calls', () => {
  const names = (text: string, pattern: RegExp) =>
    Array.from(text.matchAll(pattern), ([, name]) => name).sort();
  // Exactly two spaces of indentation select the members declared at the first level; calls nested
  // deeper do not match.
  const called = names(read(root, 'src/platform/native-installer.ts'), /^ {2}(\w+)\(/gm);
  // Should the pattern stop matching, two empty lists would be equal and the comparison below
  // would pass without checking anything.
  expect(called).toContain('verifyApk');
  // The pattern also finds `AsyncFunction("…")`, as it is not tied to the start of a word. Both
  // lists are sorted, so the order of declaration is free.
  expect(names(read(code, 'InstallerModule.kt'), /Function\("(\w+)"/g)).toEqual(called);
});
