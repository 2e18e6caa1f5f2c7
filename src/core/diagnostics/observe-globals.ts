import { failures } from '@/platform/failures';
import type { DiagnosticReporter } from './create-reporter';

/** Reports what nobody caught, until what it gives is called. */
export function observeGlobals(
  reporter: Pick<DiagnosticReporter, 'capture'>,
  target: typeof failures = failures,
): () => void {
  const endings = [
    target.onUncaught((error, isFatal) => {
      // A picture or script that did not load raises an event without an error.
      reporter.capture(error ?? { name: 'ResourceError' }, {
        category: 'js_unhandled',
        severity: isFatal ? 'fatal' : 'error',
      });
    }),
    target.onRejection((reason) => {
      reporter.capture(reason, { category: 'js_unhandled' });
    }),
  ];
  return () => {
    for (const end of endings) end();
  };
}
