import { printToFileAsync } from 'expo-print';

const a4 = { width: 595, height: 842 };

/** Prints the page to a PDF file and gives its address. */
export const printPdf = async (html: string): Promise<string> =>
  (await printToFileAsync({ html, ...a4 })).uri;
