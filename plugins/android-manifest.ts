import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

type Manifest = AndroidConfig.Manifest.AndroidManifest;
type Application = AndroidConfig.Manifest.ManifestApplication;

/** The launcher icons; the backend chooses one of the others for an occasion. */
const icons = {
  default: '@mipmap/ic_launcher',
  ramadan: '@mipmap/ic_launcher_ramadan',
  eid: '@mipmap/ic_launcher_eid',
  mothers: '@mipmap/ic_launcher_mothers',
  newyear: '@mipmap/ic_launcher_newyear',
};

/** What other applications open for a captain: calls, maps and messages. Web links are in the manifest already. */
const schemes = ['tel', 'geo', 'whatsapp'];

const MAIN = 'android.intent.action.MAIN';
const VIEW = 'android.intent.action.VIEW';
const LAUNCHER = 'android.intent.category.LAUNCHER';

const named = (name: string) => ({ $: { 'android:name': name } });

/**
 * An icon belongs to an entry of the launcher, and entries can be turned on and off while the application is
 * installed. So each icon gets an entry of its own, and the main screen itself gets none.
 */
function addLauncherIcons(application: Application) {
  const screen = application.activity?.find(({ $ }) => $['android:name'] === '.MainActivity');
  if (!screen) throw new Error('The manifest has no main screen.');
  screen['intent-filter'] = screen['intent-filter']?.filter(
    ({ category }) => !category?.some(({ $ }) => $['android:name'] === LAUNCHER),
  );
  application['activity-alias'] = Object.entries(icons).map(([name, icon]) => ({
    $: {
      'android:name': `.icon_${name}`,
      'android:targetActivity': '.MainActivity',
      'android:icon': icon,
      'android:enabled': name === 'default' ? 'true' : 'false',
      'android:exported': 'true',
    },
    'intent-filter': [{ action: [named(MAIN)], category: [named(LAUNCHER)] }],
  }));
}

/** Since Android 11 an application only sees those others that it names. */
function addQueries({ manifest }: Manifest) {
  const intents = manifest.queries.flatMap(({ intent = [] }) => intent);
  const known = intents.flatMap(({ data = [] }) => data.map(({ $ }) => $['android:scheme']));
  const intent = schemes
    .filter((scheme) => !known.includes(scheme))
    .map((scheme) => ({ action: [named(VIEW)], data: [{ $: { 'android:scheme': scheme } }] }));
  if (intent.length > 0) manifest.queries.push({ intent });
}

const withManifest: ConfigPlugin = (config) =>
  withAndroidManifest(config, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    // Every row of the application runs from the right by itself: otherwise phones set to Arabic mirror twice.
    application.$['android:supportsRtl'] = 'false';
    addLauncherIcons(application);
    addQueries(mod.modResults);
    return mod;
  });

export default withManifest;
