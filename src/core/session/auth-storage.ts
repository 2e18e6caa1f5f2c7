import { config } from '@/core/config';
import { storageNames } from '@/core/vault/storage-names';
import { vault } from '@/core/vault/vault';
import { nativeInstaller } from '@/platform/native-installer';
import { createAuthStorage } from './create-auth-storage';

/** The key under which the backend client asks for its session. */
export const { sessionKey } = storageNames(config.sessionNamespace);

export const authStorage = createAuthStorage({
  vault,
  backendUrl: config.backendUrl,
  olderBuild: config.preview ? null : nativeInstaller,
});
