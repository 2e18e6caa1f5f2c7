/*
 * Gathers the controls of the browser's modules into one object on `window`; importing it is
 * enough to put it there. Calls go on to the module that owns the state, and the application hears
 * of a change from that module, not from here.
 */
import { pressBack } from './back';
import { cameraPermission, cameraScene, scanCode } from './camera.web';
import { readFile } from './files.web';
import { setForeground } from './foreground.web';
import { setKeyboard } from './keyboard.web';
import { sendLink } from './links.web';
import { installerSettings, setInstaller } from './native-installer.web';
import { setNetwork } from './network.web';
import { launchPush, openPush, pushPermission, receivePush } from './notifications.web';
import { failing, requests } from './requests.web';
import { setScripts } from './script-updates.web';
import { fingerprint } from './secure-store.web';

window.device = {
  network: setNetwork,
  foreground: setForeground,
  keyboard: setKeyboard,
  back: pressBack,
  link: sendLink,
  fingerprint: fingerprint.set,
  camera: { permission: cameraPermission.set, scene: cameraScene.set, code: scanCode },
  push: { permission: pushPermission.set, receive: receivePush, open: openPush, launch: launchPush },
  scripts: setScripts,
  // Without an argument nothing changes, and the present settings come back.
  installer(change = {}) {
    setInstaller(change);
    return installerSettings();
  },
  // A camera that is already mounted does not report this through `onError`, since it looks at
  // `failing` only when it mounts.
  fail(ability, fails = true) {
    if (fails) failing.add(ability);
    else failing.delete(ability);
  },
  requests,
  file: readFile,
};
