import type { Id } from '@/domain/records/vocabulary';
import type { ChosenCategory } from './chosen-category';

/** How the captain left the stock list; it lasts as long as the process. */
export interface StockViewMemory {
  /** Whose view it is. */
  owner: Id;
  category: ChosenCategory | null;
  grouped: boolean;
  /** The groups folded, by the names of their categories. */
  collapsed: readonly string[];
  /** Whether the server gives pages of the stock; null until it has answered. */
  server: boolean | null;
}

const untouched = (owner: Id): StockViewMemory => ({
  owner,
  category: null,
  grouped: false,
  collapsed: [],
  server: null,
});

let memory = untouched('');

/** Another captain finds nothing of the last one's view. */
export function stockMemory(owner: Id): Readonly<StockViewMemory> {
  if (memory.owner !== owner) memory = untouched(owner);
  return memory;
}

export function rememberStock(owner: Id, change: Partial<Omit<StockViewMemory, 'owner'>>) {
  memory = { ...stockMemory(owner), ...change };
}
