import { files } from './files';
import { printPdf } from './printing';
import { share } from './share';

interface Titled {
  /** The file's name with its extension, in plain letters. */
  name: string;
  /** The share sheet's title. */
  title: string;
}

type Document = Titled & ({ html: string; isWide?: boolean } | { bytes: Uint8Array; type: string });

const pdf = 'application/pdf';

/** A document that another application gets to read. False when the phone has nothing to share files with. */
export async function shareDocument(document: Document): Promise<boolean> {
  const named = files.inCache(document.name);
  if ('bytes' in document) {
    await files.writeBytes(named, document.bytes);
    if (!(await share.canShareFiles())) return false;
    await share.file(named, { type: document.type, title: document.title });
    return true;
  }

  const printed = await printPdf(document.html, document.isWide);
  const isNamed = await files.move(printed, named).then(
    () => true,
    () => false,
  );
  if (!(await share.canShareFiles())) return false;
  await share.file(isNamed ? named : printed, { type: pdf, title: document.title });
  return true;
}
