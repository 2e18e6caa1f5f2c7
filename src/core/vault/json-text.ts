import { isRecord } from '@/domain/received-values';
import { createPause } from '@/platform/pause';

/** The entry, the saved day, and the parts that hold lists of their own. */
const DEPTH = 3;

/** The text that `JSON.stringify` gives, written in pieces: a whole day in one go would freeze the screen. */
export async function jsonText(value: unknown): Promise<string> {
  const pause = createPause('now');

  // Texts are added one by one: joining the long ones copies them each time.
  async function written(part: unknown, depth: number): Promise<string | undefined> {
    await pause();
    if (Array.isArray(part)) {
      let text = '';
      for (const item of part) text += `${text && ','}${(await written(item, depth - 1)) ?? 'null'}`;
      return `[${text}]`;
    }
    if (depth <= 0 || !isRecord(part) || 'toJSON' in part) return JSON.stringify(part);
    let text = '';
    for (const [name, item] of Object.entries(part)) {
      const own = await written(item, depth - 1);
      if (own !== undefined) text += `${text && ','}${JSON.stringify(name)}:${own}`;
    }
    return `{${text}}`;
  }

  return (await written(value, DEPTH)) ?? 'null';
}
