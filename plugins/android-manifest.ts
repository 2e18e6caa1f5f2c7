import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins';

/**
 * Every row of the application runs from the right by itself, so the platform's own mirroring stays off from
 * the first start: otherwise phones set to Arabic mirror twice.
 */
const withoutMirroring: ConfigPlugin = (config) =>
  withAndroidManifest(config, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.$['android:supportsRtl'] = 'false';
    return mod;
  });

export default withoutMirroring;
