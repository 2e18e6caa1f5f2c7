import { getDocumentAsync } from 'expo-document-picker';

export interface PickedDocument {
  uri: string;
  name: string;
  mimeType?: string;
  size?: number;
}

/** Lets the captain choose one file of these types; null when none was chosen. */
export async function pickDocument(mimeTypes: readonly string[]): Promise<PickedDocument | null> {
  const { assets } = await getDocumentAsync({ type: [...mimeTypes], copyToCacheDirectory: true });
  const document = assets?.[0];
  return document
    ? { uri: document.uri, name: document.name, mimeType: document.mimeType, size: document.size }
    : null;
}
