import { hide, preventAutoHideAsync } from 'expo-splash-screen';

/** The start picture, which otherwise goes as soon as anything is drawn. */
export const splash = {
  hold(): void {
    preventAutoHideAsync().catch(() => undefined);
  },
  hide,
};
