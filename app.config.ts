import type { ExpoConfig } from 'expo/config';

const env = process.env;
const isOn = (name: string) => env[name] === '1';

const isPreview = isOn('CAPTAIN_PREVIEW');
const isQuickPreview = isOn('CAPTAIN_QUICK_PREVIEW');
// Firebase knows the published application only; previews take no notifications.
const googleServices = isPreview ? undefined : env.CAPTAIN_GOOGLE_SERVICES;

/**
 * Everything that differs between builds. `.env.example` says what each setting does; the commands for
 * development and tests fill them in for the local backend.
 */
const delivery = {
  backendUrl: env.CAPTAIN_BACKEND_URL ?? '',
  backendKey: env.CAPTAIN_BACKEND_KEY ?? '',
  appOrigin: env.CAPTAIN_APP_ORIGIN,
  downloadOrigin: env.CAPTAIN_DOWNLOAD_ORIGIN,
  releaseFeed: env.CAPTAIN_RELEASE_FEED,
  releaseRepository: env.CAPTAIN_RELEASE_REPOSITORY,
  trainingUrl: env.CAPTAIN_TRAINING_URL,
  trainingCode: env.CAPTAIN_TRAINING_CODE,
  preview: isPreview,
  quickPreview: isQuickPreview,
  sessionNamespace: env.CAPTAIN_SESSION_NAMESPACE,
  // In a browser the notifications come from the local backend.
  firebaseConfigured: Boolean(googleServices) || isOn('CAPTAIN_PAGE_ORIGIN'),
  /** Development and test builds in a browser find their backend at the page's own origin. */
  pageOrigin: isOn('CAPTAIN_PAGE_ORIGIN'),
};

/** What the phone knows the application by, and the release feeds its packages. A preview is installed beside it. */
const identity = isPreview
  ? { name: 'كابتن المعاينة', scheme: 'tavrel-preview', packageName: 'com.tavrel.captain.preview' }
  : { name: 'Tavrel', scheme: 'tavrel', packageName: 'com.tavrel.captain' };

/** Where quick previews get their scripts. Unsigned ones are never run, so without a certificate there are none. */
function scriptUpdates(): Pick<ExpoConfig, 'updates' | 'runtimeVersion'> {
  const { CAPTAIN_SCRIPTS_URL: url, CAPTAIN_SCRIPTS_VERSION, CAPTAIN_SCRIPTS_CERTIFICATE } = env;
  if (!isQuickPreview || !url || !CAPTAIN_SCRIPTS_VERSION || !CAPTAIN_SCRIPTS_CERTIFICATE) return {};
  return {
    runtimeVersion: CAPTAIN_SCRIPTS_VERSION,
    updates: {
      url,
      // The captain asks for them.
      checkAutomatically: 'NEVER',
      requestHeaders: { 'expo-channel-name': 'captain-preview' },
      codeSigningCertificate: CAPTAIN_SCRIPTS_CERTIFICATE,
      codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
    },
  };
}

const regularFont =
  './node_modules/@expo-google-fonts/ibm-plex-sans-arabic/400Regular/IBMPlexSansArabic_400Regular.ttf';
const boldFont =
  './node_modules/@expo-google-fonts/ibm-plex-sans-arabic/700Bold/IBMPlexSansArabic_700Bold.ttf';

const config: ExpoConfig = {
  name: identity.name,
  slug: 'captain',
  scheme: identity.scheme,
  version: env.CAPTAIN_VERSION ?? '1.0.0',
  orientation: 'portrait',
  icon: './assets/icon.png',
  userInterfaceStyle: 'automatic',
  android: {
    package: identity.packageName,
    versionCode: Number(env.CAPTAIN_VERSION_CODE ?? 1),
    allowBackup: false,
    googleServicesFile: googleServices,
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    adaptiveIcon: { foregroundImage: './assets/icon-foreground.png', backgroundColor: '#0f3d2e' },
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/icon.png', lang: 'ar' },
  plugins: [
    [
      'expo-splash-screen',
      { image: './assets/icon-foreground.png', imageWidth: 200, backgroundColor: '#0f3d2e' },
    ],
    ['expo-camera', { recordAudioAndroid: false }],
    [
      'expo-font',
      {
        android: {
          fonts: [
            { fontFamily: 'Arabic', fontDefinitions: [{ path: regularFont, weight: 400 }] },
            { fontFamily: 'ArabicBold', fontDefinitions: [{ path: boldFont, weight: 400 }] },
            { fontFamily: 'Icons', fontDefinitions: [{ path: './src/platform/icons.otf', weight: 400 }] },
          ],
        },
      },
    ],
    './plugins/android-manifest.ts',
    './plugins/android-signing.ts',
    './plugins/android-processors.ts',
  ],
  ...scriptUpdates(),
  experiments: { reactCompiler: true },
  extra: { delivery, packageName: identity.packageName, sourceCommit: env.CAPTAIN_SOURCE_COMMIT },
};

const isLocal = /^https?:\/\/(localhost|127\.0\.0\.1)(:|\/|$)/;

/** `npm run bundle:android` reads the file .env after this one, and then asks again. */
export default function configure(): ExpoConfig {
  const { CAPTAIN_BACKEND_URL: backend, EXPO_PUBLIC_LOGIN_DOMAIN: loginDomain } = env;
  if (backend && !isLocal.test(backend) && !loginDomain)
    throw new Error(
      'EXPO_PUBLIC_LOGIN_DOMAIN is missing: without the domain of their accounts no captain can sign in.',
    );
  return config;
}
