import Constants from 'expo-constants';
import type { application as native } from './application';

const manifest = Constants.expoConfig;

/** A page has no build number of its own: it counts as the first build, so that every release is newer. */
export const application: typeof native = {
  id: manifest?.extra?.packageName,
  versionName: manifest?.version ?? null,
  buildNumber: '1',
  manifest: { version: manifest?.version, versionCode: 1, extra: manifest?.extra ?? {} },
};
