import { setStringAsync } from 'expo-clipboard';

/** Whether the clipboard took the text. */
export const copyText = (text: string): Promise<boolean> => setStringAsync(text).catch(() => false);
