import { applicationId, nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import Constants from 'expo-constants';

const manifest = Constants.expoConfig;

/** The installed application, and the settings that its build was given. */
export const application = {
  id: applicationId ?? manifest?.android?.package ?? '',
  versionName: nativeApplicationVersion,
  buildNumber: nativeBuildVersion,
  manifest: {
    version: manifest?.version,
    versionCode: manifest?.android?.versionCode,
    extra: manifest?.extra ?? {},
  },
};
