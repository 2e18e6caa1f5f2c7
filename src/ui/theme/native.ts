import { Platform } from 'react-native';

/** Moves on the phone's UI thread; a browser has no such driver and would warn. */
export const native = Platform.OS !== 'web';
