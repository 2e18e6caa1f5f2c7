import { createSignal } from './signal';

interface Uncaught {
  error: unknown;
  isFatal: boolean;
}

const uncaught = createSignal<Uncaught>();
const rejections = createSignal<unknown>();

const handleByDefault = ErrorUtils.getGlobalHandler();
ErrorUtils.setGlobalHandler((error, isFatal) => {
  uncaught.send({ error, isFatal: isFatal === true });
  handleByDefault(error, isFatal);
});

// The script engine says nothing of rejections that nobody handles unless it is asked to.
const engine = typeof HermesInternal === 'undefined' ? null : HermesInternal;
if (engine && 'enablePromiseRejectionTracker' in engine) {
  const { enablePromiseRejectionTracker: track } = engine;
  if (typeof track === 'function')
    track({ allRejections: true, onUnhandled: (_id: number, reason: unknown) => rejections.send(reason) });
}

/** What went wrong in the scripts and was caught by nobody. */
export const failures = {
  onUncaught: (listener: (error: unknown, isFatal: boolean) => void): (() => void) =>
    uncaught.listen(({ error, isFatal }) => listener(error, isFatal)),
  onRejection: (listener: (reason: unknown) => void): (() => void) => rejections.listen(listener),
};
