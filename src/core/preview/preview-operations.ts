type Listener = () => void;

/** Counts the backend operations in flight: a preview update must not restart the application over them. */
export class PreviewOperations {
  count = 0;
  readonly listeners = new Set<Listener>();

  readonly snapshot = () => this.count;

  readonly subscribe = (listener: Listener) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  change(delta: number) {
    this.count += delta;
    for (const listener of this.listeners) listener();
  }

  async run<Result>(work: () => Promise<Result> | Result): Promise<Result> {
    this.change(1);
    try {
      return await work();
    } finally {
      this.change(-1);
    }
  }
}

export const previewOperations = new PreviewOperations();
