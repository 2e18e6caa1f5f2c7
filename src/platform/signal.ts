/** Tells a value to everyone who listens at that moment, in the order in which they began. */
export function createSignal<T>() {
  const listeners = new Set<(value: T) => void>();

  return {
    send(value: T) {
      for (const listener of [...listeners]) listener(value);
    },
    listen(listener: (value: T) => void): () => void {
      const entry = (value: T) => listener(value);
      listeners.add(entry);
      return () => {
        listeners.delete(entry);
      };
    },
  };
}
