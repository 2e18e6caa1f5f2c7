/** Who is asked first when the captain presses back. */
const layers = ['card', 'menu', 'sheet', 'overlay', 'screen', 'host'] as const;

export type BackLayer = (typeof layers)[number];

/** Answers false to let the press pass on to the next in the list. */
export type BackHandler = () => unknown;

interface Entry {
  layer: BackLayer;
  handler: BackHandler;
}

export function createBackList() {
  let entries: Entry[] = [];

  return {
    add(layer: BackLayer, handler: BackHandler): () => void {
      const entry = { layer, handler };
      entries = [entry, ...entries];
      return () => {
        entries = entries.filter((other) => other !== entry);
      };
    },
    /** Whether anyone took the press. */
    press(): boolean {
      const asked = layers.flatMap((layer) => entries.filter((entry) => entry.layer === layer));
      return asked.some(({ handler }) => handler() !== false);
    },
  };
}
