import { type ConfigPlugin, withAppBuildGradle } from 'expo/config-plugins';

const mark = '// Signing of releases';

// Read by the build itself, so that no password is written into the project.
const signing = `
${mark}: without a key of its own, a release carries the development key and cannot replace a real one.
def keystore = System.getenv('CAPTAIN_KEYSTORE')
if (keystore) {
    android {
        signingConfigs {
            release {
                storeFile rootDir.toPath().parent.resolve(keystore).toFile()
                storePassword System.getenv('CAPTAIN_KEYSTORE_PASSWORD')
                keyAlias System.getenv('CAPTAIN_KEY_ALIAS')
                keyPassword System.getenv('CAPTAIN_KEY_PASSWORD') ?: System.getenv('CAPTAIN_KEYSTORE_PASSWORD')
            }
        }
        buildTypes {
            release {
                signingConfig signingConfigs.release
            }
        }
    }
}
`;

/** Releases are signed with the key that the environment names. */
const withSigning: ConfigPlugin = (config) =>
  withAppBuildGradle(config, (mod) => {
    if (!mod.modResults.contents.includes(mark)) mod.modResults.contents += signing;
    return mod;
  });

export default withSigning;
