import { printToFileAsync } from 'expo-print';

const a4 = { width: 595, height: 842 };
const wideA4 = { width: a4.height, height: a4.width };

/** Prints the document on upright or on wide pages to a PDF file and gives its address. */
export const printPdf = async (html: string, isWide = false): Promise<string> =>
  (await printToFileAsync({ html, ...(isWide ? wideA4 : a4) })).uri;
