import { brand, modelName, osVersion, platformApiLevel } from 'expo-device';

/** The phone itself and its system. */
export const phone = {
  brand,
  model: modelName,
  /** Name of the Android release, such as "14". */
  release: osVersion,
  apiLevel: platformApiLevel ?? 0,
};
