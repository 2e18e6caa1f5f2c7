import { diagnosticContext, diagnostics } from './diagnostics';

/** The procedure that a request calls, or the word for every other request. */
function operationOf(input: RequestInfo | URL): string {
  const address = typeof input === 'string' ? input : 'url' in input ? input.url : input.href;
  try {
    return new URL(address).pathname.split('/rpc/')[1] ?? 'backend.request';
  } catch {
    return 'backend.request';
  }
}

/** The platform's `fetch`, with the backend's failures reported on the way. */
export const diagnosticFetch: typeof fetch = async (input, init) => {
  const operation = operationOf(input);
  diagnosticContext(undefined, operation);
  try {
    const response = await fetch(input, init);
    if (response.status >= 500 || response.status === 408) {
      const failure = { name: 'ServerError', code: `HTTP_${response.status}` };
      diagnostics.capture(failure, { category: 'api_failure', operation });
    }
    return response;
  } catch (failure) {
    diagnostics.capture(failure, { category: 'api_failure', operation });
    throw failure;
  }
};
