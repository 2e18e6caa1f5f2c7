import { BackHandler } from 'react-native';

let current: { remove(): void } | undefined;

/**
 * The press goes to the listener that was added last, and the router has one too: ours is put in front of it
 * whenever something new can be closed. An unhandled press sends the application to the background.
 */
export function listenToBackButton(press: () => boolean) {
  current?.remove();
  current = BackHandler.addEventListener('hardwareBackPress', press);
}
