import type { SupabaseClient } from '@supabase/supabase-js';
import type { BackendFailure } from './failure';

/** What the diagnostics see of the backend's traffic. */
export interface BackendObserver {
  /** Makes every request of the client. */
  fetch: typeof fetch;
  /** Takes the failures that no working day explains. */
  report(failure: BackendFailure): void;
  /** Told once about the client, to follow its signed-in user. */
  attach(client: SupabaseClient): void;
}

export const observer: BackendObserver = {
  fetch: (input, init) => fetch(input, init),
  report: () => {},
  attach: () => {},
};
