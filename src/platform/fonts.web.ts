import { IBMPlexSansArabic_400Regular as regular } from '@expo-google-fonts/ibm-plex-sans-arabic/400Regular';
import { IBMPlexSansArabic_700Bold as bold } from '@expo-google-fonts/ibm-plex-sans-arabic/700Bold';
import { useEffect, useState } from 'react';
import type { fonts as nativeFonts, useFontsReady as nativeReady } from './fonts';
import icons from './icons.otf';

export const fonts: typeof nativeFonts = { regular: 'Arabic', bold: 'ArabicBold', icons: 'Icons' };

/** In a browser the bundler names a font by its address. */
function load(family: string, address: unknown) {
  const face = new FontFace(family, `url(${address})`);
  document.fonts.add(face);
  return face.load();
}

// They come while the rest of the application still begins.
const settled = Promise.allSettled([
  load(fonts.regular, regular),
  load(fonts.bold, bold),
  load(fonts.icons, icons),
]);

export const useFontsReady: typeof nativeReady = () => {
  const [isReady, setReady] = useState(false);
  useEffect(() => void settled.then(() => setReady(true)), []);
  return isReady;
};
