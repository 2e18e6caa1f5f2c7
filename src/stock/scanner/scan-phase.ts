/** What a screen makes of a scanned code. */
export type ScanAnswer =
  /** The screen has closed the scanner. */
  { kind: 'close' } | { kind: 'added' | 'missing'; title: string; detail: string };

/** What the scanner shows. */
export type ScanPhase =
  | { kind: 'scanning' }
  | { kind: 'looking'; code: string }
  | { kind: 'added' | 'missing'; code: string; title: string; detail: string }
  | { kind: 'failed'; code: string; message: string };
