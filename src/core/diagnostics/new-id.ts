import { random } from '@/platform/random';

/** Names a record or an installation. A page from an insecure address has no facility for it. */
export function newId(): string {
  try {
    return random.uuid();
  } catch {
    const digit = (kind: string) => Math.floor(kind === 'x' ? Math.random() * 16 : 8 + Math.random() * 4);
    return 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (kind) => digit(kind).toString(16));
  }
}
