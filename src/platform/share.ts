/*
 * Hands texts to React Native's share sheet and files to expo-sharing.
 */
import { isAvailableAsync, shareAsync } from 'expo-sharing';
import { Share } from 'react-native';

/** The system's share sheet. */
export const share = {
  async text(message: string): Promise<void> {
    // The outcome is dropped, so callers can't tell what was chosen in the sheet.
    await Share.share({ message });
  },
  canShareFiles: (): Promise<boolean> => isAvailableAsync(),
  file: (uri: string, { type, title }: { type: string; title: string }): Promise<void> =>
    shareAsync(uri, { mimeType: type, dialogTitle: title }),
};
