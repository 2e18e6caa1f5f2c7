import { type ConfigPlugin, withGradleProperties } from 'expo/config-plugins';

const NAME = 'reactNativeArchitectures';

/**
 * Phones have ARM processors. Code for others would make the package too large for the release feeds; an emulator
 * still gets its own from `npm run android`.
 */
const withProcessors: ConfigPlugin = (config) =>
  withGradleProperties(config, (mod) => {
    mod.modResults = mod.modResults.filter((item) => item.type !== 'property' || item.key !== NAME);
    mod.modResults.push({ type: 'property', key: NAME, value: 'armeabi-v7a,arm64-v8a' });
    return mod;
  });

export default withProcessors;
