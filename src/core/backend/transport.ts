import { isRecord } from '@/domain/received-values';
import { clock } from '@/platform/clock';
import { NetworkError } from './errors';
import { within } from './time-limit';

export const REQUEST_LIMIT = 60_000;
const UPLOAD_LIMIT = 180_000;
/** After this long the client takes a failed refresh of the session for final, and tries no more by itself. */
const REFRESH_LIMIT = 30_000;
const SHORTEST_PAUSE = 200;
const LONGEST_PAUSE = 3_000;

type Fetch = typeof fetch;

interface TransportOptions {
  fetch: Fetch;
  publicKey: string;
  /** Whether this device holds a session, valid or not. */
  hasSession(): Promise<boolean>;
  /**
   * Asks for a new session, whatever the phone's clock says of the old one; gives the token that replaces the refused
   * one, or null.
   */
  renewSession(refused: string): Promise<string | null>;
  /** Aborted soon after there is a new line. */
  line(): AbortSignal;
  /** Told about every attempt to refresh the session that got no usable answer. */
  onRefreshLost(): void;
}

const addressOf = (input: RequestInfo | URL) => (input instanceof Request ? input.url : String(input));

const isStorage = (address: string) => address.includes('/storage/v1/');

const isUpload = (address: string) =>
  address.includes('/storage/v1/object/') && !address.includes('/storage/v1/object/sign/');

const isRefresh = (address: string) => address.includes('/auth/v1/token?grant_type=refresh_token');

const isNewSession = (address: string) => address.includes('/auth/v1/token');

const isSessionWork = (address: string) => address.includes('/auth/v1/');

/**
 * Statuses that say nothing about the request itself. A refresh that is put off for any reason must not
 * end the session, which the client would do after a 429.
 */
function isNoAnswer(response: Response, address: string) {
  const { status } = response;
  if (isRefresh(address)) return status >= 500 || status === 429;
  // Gateways and a restarting database send JSON too.
  return status >= 502 && (status <= 504 || !response.headers.get('content-type')?.includes('json'));
}

/** The storage answers 400 to everything, and writes what it means into the body. */
async function isExpired(response: Response, address: string) {
  if (response.status !== 400 || !isStorage(address)) return response.status === 401;
  const answer: unknown = await response
    .clone()
    .json()
    .catch(() => null);
  return isRecord(answer) && String(answer.statusCode) === '401';
}

/**
 * The client compares the end of a session with the phone's clock. One that is fast by more than a session lasts would
 * find every new session ended: without the server's time, the client counts from its own.
 */
function withoutServerTime(body: string) {
  const { expires_at: _, ...session } = JSON.parse(body);
  return JSON.stringify(session);
}

/** The client takes a 404 without words for a success, so a delivery that went nowhere would read as done. */
const withWords = (body: string, status: number) =>
  status === 404 && (body === '' || body === '[]') ? '{"code":"404"}' : body;

/** An answer whose body was read already: written into it and read once more, a long one would hold up the screen. */
function answerWith(body: string, { ok, status, statusText, headers }: Response) {
  if (!ok) return new Response(body || null, { status, statusText, headers });
  const answer = new Response(null, { status, statusText, headers });
  return Object.assign(answer, { text: async () => body, json: async () => JSON.parse(body) });
}

/**
 * The `fetch` of the backend client. Every request ends in time, and one that got no answer fails with
 * words that every reader of failures takes for a lost connection.
 */
export function createTransport({
  fetch,
  publicKey,
  hasSession,
  renewSession,
  line,
  onRefreshLost,
}: TransportOptions): Fetch {
  const anonymous = `Bearer ${publicKey}`;
  let renewal: { refused: string; token: Promise<string | null> } | undefined;

  /** While a session cannot be refreshed, the client falls back to the public key: a stranger's request. */
  async function refuseStranger(init: RequestInit) {
    const isStranger = new Headers(init.headers).get('authorization') === anonymous;
    if (isStranger && (await hasSession())) throw new NetworkError();
  }

  const exchange = (address: string, input: RequestInfo | URL, init: RequestInit) =>
    within(isUpload(address) ? UPLOAD_LIMIT : REQUEST_LIMIT, init.signal, async (signal) => {
      const response = await fetch(input, { ...init, signal });
      if (isNoAnswer(response, address)) throw new Error(`HTTP ${response.status}`);
      // The body can stall too, so it is read within the limit.
      const text = await response.text();
      const isSession = response.ok && isNewSession(address);
      return answerWith(isSession ? withoutServerTime(text) : withWords(text, response.status), response);
    });

  /**
   * Begins anew on a new line, unknown to the client: a failure would count for all who wait for the session. The
   * pauses are our own too: the client's grow to 13 seconds, whatever becomes of the line.
   */
  async function refreshSession(address: string, input: RequestInfo | URL, init: RequestInit) {
    const end = clock.monotonic() + REFRESH_LIMIT;
    for (let pause = SHORTEST_PAUSE; ; pause = Math.min(2 * pause, LONGEST_PAUSE)) {
      // Whoever has signed out needs none: the client would go on trying, and the next captain would wait for it.
      if (!(await hasSession()))
        return new Response('{"error_code":"refresh_token_not_found"}', { status: 400 });
      const signal = line();
      try {
        return await exchange(address, input, { ...init, signal });
      } catch (failure) {
        if (signal.aborted) continue;
        if (clock.monotonic() >= end) throw failure;
        onRefreshLost();
        await new Promise((resolve) => setTimeout(resolve, pause));
      }
    }
  }

  async function renew(refused: string) {
    let token: string | null = null;
    try {
      token = await renewSession(refused);
      return token;
    } finally {
      if (!token) renewal = undefined;
    }
  }

  /** The token that follows a refused one: all who were refused with it share one renewal. */
  function tokenAfter(refused: string) {
    if (renewal?.refused !== refused) renewal = { refused, token: renew(refused) };
    return renewal.token;
  }

  /**
   * A phone whose clock is slow goes on with a token that has expired for the server. So the server's word counts:
   * the session is renewed, and the request goes out once more.
   */
  async function signedIn(address: string, input: RequestInfo | URL, init: RequestInit) {
    const response = await exchange(address, input, init);
    const headers = new Headers(init.headers);
    const refused = headers.get('authorization');
    if (!refused || refused === anonymous || !(await isExpired(response, address))) return response;
    const token = await tokenAfter(refused);
    if (!token) return response;
    headers.set('authorization', `Bearer ${token}`);
    return exchange(address, input, { ...init, headers });
  }

  return async (input, init = {}) => {
    const address = addressOf(input);
    try {
      if (isRefresh(address)) return await refreshSession(address, input, init);
      if (isSessionWork(address)) return await exchange(address, input, init);
      await refuseStranger(init);
      return await signedIn(address, input, init);
    } catch (cause) {
      if (isRefresh(address)) onRefreshLost();
      // The client hands on the words alone, and by them it is known again.
      throw new Error('network request failed', { cause });
    }
  };
}
