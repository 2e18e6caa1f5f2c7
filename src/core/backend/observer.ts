import { diagnosticFetch } from '@/core/diagnostics/diagnostic-fetch';
import { attachDiagnosticClient, diagnostics } from '@/core/diagnostics/diagnostics';
import type { BackendFailure } from './failure';

/** What the diagnostics see of the backend's traffic. */
export const observer = {
  /** Makes every request of the client. */
  fetch: diagnosticFetch,

  /** Takes the failures that no working day explains. */
  report: (failure: BackendFailure): void => {
    diagnostics.capture(failure, { category: 'api_failure' });
  },

  /** Told once about the client, to follow its signed-in user. */
  attach: attachDiagnosticClient,
};
