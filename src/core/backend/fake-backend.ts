/*
 * Joins the real `connect` and the real operations to a network and a device that live in memory.
 * The caller's `answer` plays the server, the `stored` map is the device, and requests and
 * reported failures are collected in arrays for the test to read.
 */
import { createApi } from '@/core/api/create-api';
import { createCalls } from './calls';
import { connect } from './connect';

export interface SentRequest {
  /** What follows the backend's address. */
  path: string;
  method: string;
  headers: Headers;
  body: unknown;
}

/** For tests: what a request is answered with, or a failure of the connection when it throws. */
export type Answering = (request: SentRequest) => Promise<Response> | Response;

export const json = (body: unknown, status = 200) =>
  new Response(JSON.stringify(body), { status, headers: { 'content-type': 'application/json' } });

const BACKEND = 'https://backend.test';
export const PUBLIC_KEY = 'public-key';

/**
 * The client's lock is named after the storage key and shared within the process, so a refresh
 * left hanging by one test would block the next under the same key.
 */
let connections = 0;

/** The real client and operations over a made-up network. */
export function fakeBackend(answer: Answering, stored: Map<string, string> = new Map()) {
  const sent: SentRequest[] = [];
  const reported: unknown[] = [];
  connections += 1;
  const storageKey = `session-${connections}`;

  const { client, currentSession, leaveLine } = connect({
    url: BACKEND,
    publicKey: PUBLIC_KEY,
    storageKey,
    storage: {
      // The map key stays `session` whatever `storageKey` is, so tests can fill and inspect it.
      getItem: async () => stored.get('session') ?? null,
      setItem: async (_, value) => void stored.set('session', value),
      removeItem: async () => void stored.delete('session'),
    },
    fetch: async (input, { method = 'GET', headers, body } = {}) => {
      const request = {
        path: String(input).slice(BACKEND.length),
        method,
        headers: new Headers(headers),
        body: typeof body === 'string' ? JSON.parse(body) : body,
      };
      // Recorded before the answer, so requests that fail or hang are counted too.
      sent.push(request);
      return answer(request);
    },
  });

  const api = createApi(createCalls(client, (failure) => reported.push(failure)));
  return { api, client, currentSession, leaveLine, sent, reported };
}
