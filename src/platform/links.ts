import * as Linking from 'expo-linking';

export const links = {
  /** The link that started the application. */
  initial: (): Promise<string | null> => Linking.getInitialURL(),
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
