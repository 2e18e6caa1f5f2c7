/** One family a weight; both are part of the Android application. */
export const fonts = { regular: 'Arabic', bold: 'ArabicBold' };

/** Whether texts can be drawn: the fonts are there, or will never be. */
export const useFontsReady = (): boolean => true;
