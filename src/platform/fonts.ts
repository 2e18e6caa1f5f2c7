/** One family a weight, and one of drawings; all are part of the Android application. */
export const fonts = { regular: 'Arabic', bold: 'ArabicBold', icons: 'Icons' };

/** Whether texts can be drawn: the fonts are there, or will never be. */
export const useFontsReady = (): boolean => true;
