/*
 * Shares from a browser and records each request. Both methods let failWhenTold throw first, so a
 * request that is told to fail leaves no record.
 */
import { readFile } from './files.web';
import { failing, failWhenTold, requests } from './requests.web';
import type { share as native } from './share';

function download(file: Blob, name: string) {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  // A page keeps an honest ending: "report.pdf" whose content is text/html is saved as
  // "report.html".
  link.download = file.type === 'text/html' ? name.replace(/\.pdf$/, '.html') : name;
  link.click();
  URL.revokeObjectURL(link.href);
}

/** Texts go to the clipboard where the browser has no share sheet, files to the downloads. */
export const share: typeof native = {
  async text(message) {
    failWhenTold('share');
    requests.shared.push({ text: message });
    if (typeof navigator.share === 'function') await navigator.share({ text: message });
    else await navigator.clipboard.writeText(message);
  },
  canShareFiles: async () => !failing.has('share'),
  async file(uri, { type, title }) {
    failWhenTold('share');
    requests.shared.push({ file: uri, type, title });
    download(await readFile(uri), uri.slice(uri.lastIndexOf('/') + 1));
  },
};
