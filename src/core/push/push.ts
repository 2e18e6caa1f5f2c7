import { currentSession } from '@/core/backend/client';
import { config } from '@/core/config';
import { vault } from '@/core/vault/vault';
import { nativeInstaller } from '@/platform/native-installer';
import { notifications } from '@/platform/notifications';
import { random } from '@/platform/random';
import { createPush } from './create-push';

notifications.hideInForeground();

export const push = createPush({
  config,
  vault,
  currentSession,
  native: nativeInstaller,
  notifications,
  random,
  fetch: (input, init) => fetch(input, init),
});
