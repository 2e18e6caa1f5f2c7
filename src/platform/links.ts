import { requireOptionalNativeModule } from 'expo';
import * as Linking from 'expo-linking';

const launch = requireOptionalNativeModule<{ isRepeated(): boolean }>('CaptainLaunch');

export const links = {
  /** The link that started the application, unless Android only restores what a link started once. */
  async initial(): Promise<string | null> {
    const link = await Linking.getInitialURL();
    return launch?.isRepeated() ? null : link;
  },
  /** Links that reach the application while it runs. */
  onArrive(listener: (link: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  /** Whether another application can take the link. */
  canOpen: (link: string): Promise<boolean> => Linking.canOpenURL(link),
  async open(link: string): Promise<void> {
    await Linking.openURL(link);
  },
  /** The application's own page in the phone's settings. */
  openSettings: (): Promise<void> => Linking.openSettings(),
};
