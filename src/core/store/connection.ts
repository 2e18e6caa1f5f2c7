/** "unreachable": connected, but the phone's own check of the internet gets no answer. */
export type ConnectionReport = 'connected' | 'unreachable' | 'lost';

/**
 * Whether the backend can be asked, by what the phone says. Some networks block the phone's check and nothing else:
 * there an answer of the backend counts for more, until the phone is disconnected.
 */
export function createConnection() {
  let told: ConnectionReport = 'connected';
  /** Rises whenever the phone begins to doubt its connection. */
  let doubts = 0;
  let isProven = false;

  const isOnline = () => told === 'connected' || (told === 'unreachable' && isProven);

  return {
    isOnline,

    /** Gives whether the backend should be asked: the connection is back, or the phone has begun to doubt it. */
    tell(report: ConnectionReport): boolean {
      const wasOnline = isOnline();
      const isNewDoubt = report === 'unreachable' && told !== 'unreachable';
      if (isNewDoubt) doubts += 1;
      if (report === 'lost') isProven = false;
      told = report;
      return isOnline() ? !wasOnline : isNewDoubt;
    },

    /** Call it before asking the backend; call what it gives once that was answered. */
    beginProof() {
      const doubt = told === 'unreachable' ? doubts : null;
      return () => {
        if (told === 'unreachable' && doubt === doubts) isProven = true;
      };
    },
  };
}
