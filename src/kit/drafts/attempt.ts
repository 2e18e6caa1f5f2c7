type Outcome = { done: true } | { done: false; failure: unknown };

/** Runs the work to its end, however it ends. */
export async function attempt(work: () => Promise<unknown>): Promise<Outcome> {
  try {
    await work();
    return { done: true };
  } catch (failure) {
    return { done: false, failure };
  }
}
