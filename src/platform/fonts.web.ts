import { IBMPlexSansArabic_400Regular as regular } from '@expo-google-fonts/ibm-plex-sans-arabic/400Regular';
import { IBMPlexSansArabic_700Bold as bold } from '@expo-google-fonts/ibm-plex-sans-arabic/700Bold';
import { useFonts } from 'expo-font';
import type { fonts as nativeFonts, useFontsReady as nativeReady } from './fonts';

export const fonts: typeof nativeFonts = { regular: 'Arabic', bold: 'ArabicBold' };

export const useFontsReady: typeof nativeReady = () => {
  const [isLoaded, failure] = useFonts({ [fonts.regular]: regular, [fonts.bold]: bold });
  return isLoaded || failure !== null;
};
