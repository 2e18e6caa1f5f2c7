import { writeFile } from './files.web';
import type { printPdf as native } from './printing';
import { failWhenTold } from './requests.web';

let printed = 0;

/** Scripts cannot make a PDF of a page in a browser: the file holds the page itself, and says so by its type. */
export const printPdf: typeof native = async (html) => {
  failWhenTold('printing');
  const uri = `cache:///print-${++printed}.html`;
  writeFile(uri, new Blob([html], { type: 'text/html' }));
  return uri;
};
