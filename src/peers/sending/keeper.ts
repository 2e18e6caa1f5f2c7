/** Keeps the newest state a moment after the last change, and at once when there may be no later. */
export function createKeeper(after: number, keep: () => Promise<void>) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const drop = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  const run = () => {
    drop();
    void keep();
  };
  return {
    soon() {
      drop();
      timer = setTimeout(run, after);
    },
    /** Nothing waits to be kept any more. */
    drop,
    /** Keeps what still waits. */
    flush() {
      if (timer !== undefined) run();
    },
  };
}
