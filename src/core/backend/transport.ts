import { within } from './time-limit';

const REQUEST_LIMIT = 60_000;
const UPLOAD_LIMIT = 180_000;

type Fetch = typeof fetch;

interface TransportOptions {
  fetch: Fetch;
  publicKey: string;
  /** Whether this device holds a session, valid or not. */
  hasSession(): Promise<boolean>;
  /** Told about every attempt to refresh the session that got no usable answer. */
  onRefreshLost(): void;
}

const addressOf = (input: RequestInfo | URL) => (input instanceof Request ? input.url : String(input));

const isUpload = (address: string) =>
  address.includes('/storage/v1/object/') && !address.includes('/storage/v1/object/sign/');

const isRefresh = (address: string) => address.includes('/auth/v1/token?grant_type=refresh_token');

const isSessionWork = (address: string) => address.includes('/auth/v1/');

/**
 * Statuses that say nothing about the request itself. A refresh that is put off for any reason must not
 * end the session, which the client would do after a 429.
 */
function isNoAnswer(response: Response, address: string) {
  const { status } = response;
  if (isRefresh(address)) return status >= 500 || status === 429;
  return status >= 502 && !response.headers.get('content-type')?.includes('json');
}

/** The client takes a 404 without words for a success, so a delivery that went nowhere would read as done. */
const withWords = (body: string, status: number) =>
  status === 404 && (body === '' || body === '[]') ? '{"code":"404"}' : body;

/**
 * The `fetch` of the backend client. Every request ends in time, and one that got no answer fails with
 * words that every reader of failures takes for a lost connection.
 */
export function createTransport({ fetch, publicKey, hasSession, onRefreshLost }: TransportOptions): Fetch {
  /** While a session cannot be refreshed, the client falls back to the public key: a stranger's request. */
  async function refuseStranger(address: string, init: RequestInit) {
    const isStranger = new Headers(init.headers).get('authorization') === `Bearer ${publicKey}`;
    if (isStranger && !isSessionWork(address) && (await hasSession())) {
      throw new Error('network request failed: the session is not refreshed yet');
    }
  }

  const exchange = (address: string, input: RequestInfo | URL, init: RequestInit) =>
    within(isUpload(address) ? UPLOAD_LIMIT : REQUEST_LIMIT, init.signal, async (signal) => {
      const response = await fetch(input, { ...init, signal });
      if (isNoAnswer(response, address)) throw new Error(`HTTP ${response.status}`);
      // The body can stall too, so it is read within the limit.
      const { status, statusText, headers } = response;
      const body = withWords(await response.text(), status);
      return new Response(body || null, { status, statusText, headers });
    });

  return async (input, init = {}) => {
    const address = addressOf(input);
    await refuseStranger(address, init);
    try {
      return await exchange(address, input, init);
    } catch (lost) {
      if (isRefresh(address)) onRefreshLost();
      throw lost;
    }
  };
}
