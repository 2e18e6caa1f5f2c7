import { BackHandler } from 'react-native';

/** An unhandled press sends the application to the background. */
export function listenToBackButton(press: () => boolean) {
  BackHandler.addEventListener('hardwareBackPress', press);
}

/** What an unhandled press does. */
export function leaveApplication() {
  BackHandler.exitApp();
}
