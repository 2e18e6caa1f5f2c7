/*
 * Drives the application's one reporter from a captured failure to the request that delivers it.
 * The mocked `fetch` keeps what is posted to the diagnostics address and answers 503 elsewhere, so
 * a backend call is itself a failure to report. Both tests share the reporter and `server`;
 * `delivered` empties the list between steps, while the status set in the first test stays for the
 * second.
 */
import { render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { fakeBackend, json } from '@/core/backend/fake-backend';
import { DiagnosticBoundary } from './diagnostic-boundary';
import { diagnosticFetch } from './diagnostic-fetch';
import { attachDiagnosticClient, diagnosticContext, diagnostics } from './diagnostics';

jest.mock('@/platform/application', () => ({
  application: {
    manifest: {
      version: '2.4.1',
      versionCode: 31,
      extra: { delivery: { backendUrl: 'https://backend.test', backendKey: 'public-key' } },
    },
  },
}));

interface Delivery {
  headers: Record<string, string>;
  record: Record<string, unknown>;
}

const server = { deliveries: [] as Delivery[], status: 200 };

// Replaced on the global, where `diagnosticFetch` and `sendDiagnostic` look it up at call time.
jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, init) => {
  if (address !== 'https://backend.test/functions/v1/app-diagnostics')
    return new Response('', { status: 503 });
  // `Headers` gives names back in lower case, so `Authorization` is checked as `authorization`.
  const headers = Object.fromEntries(new Headers(init?.headers));
  server.deliveries.push({ headers, record: JSON.parse(String(init?.body)) });
  return new Response('', { status: server.status });
});

/**
 * The request is noted before its answer is handled, so an empty queue is awaited too. Taking the
 * records out lets the next count start from zero.
 */
const delivered = async (count: number) => {
  await waitFor(() => expect(server.deliveries).toHaveLength(count));
  await waitFor(() => expect(diagnostics.status().pending).toBe(0));
  return server.deliveries.splice(0);
};

test('a failed answer reaches the caller, and the backend as a record under the captain who met it', async () => {
  const session = {
    access_token: 'captain-token',
    refresh_token: 'r',
    expires_at: 9e9,
    user: { id: 'ahmad' },
  };
  const { client } = fakeBackend(() => json({}), new Map([['session', JSON.stringify(session)]]));
  attachDiagnosticClient(client);
  // `attachDiagnosticClient` does not wait for the session it asks for; this wait gives it time to
  // identify the captain before the failure.
  await client.auth.getSession();
  diagnosticContext('screen_orders', 'navigation');

  const answer = await diagnosticFetch('https://backend.test/rest/v1/rpc/captain_orders?x=1');
  expect(answer.status).toBe(503);
  const [{ headers, record } = {}] = await delivered(1);
  expect(headers).toMatchObject({ apikey: 'public-key', authorization: 'Bearer captain-token' });
  expect(record).toMatchObject({
    version: '2.4.1',
    build: 31,
    category: 'api_failure',
    error_type: 'ServerError',
    error_code: 'HTTP_503',
    operation: 'captain_orders',
    route: 'screen_orders',
    breadcrumbs: [
      { operation: 'navigation', route: 'screen_orders' },
      { operation: 'captain_orders', route: 'screen_orders' },
    ],
  });

  await client.auth.signOut({ scope: 'local' });
  // 413 is a refusal, which `sendDiagnostic` counts as done: `pending` falls to 0 although nothing
  // was accepted.
  server.status = 413;
  diagnostics.capture(new Error());
  const [anonymous] = await delivered(1);
  expect(anonymous?.headers).not.toHaveProperty('authorization');
});

let isBroken = false;

function Orders() {
  if (isBroken) throw new TypeError('the phone 0944111222 is wrong');
  return <Text>طلباتي</Text>;
}

test('what cannot be drawn gives way to a card that tries again', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  isBroken = true;
  render(
    <DiagnosticBoundary>
      <Orders />
    </DiagnosticBoundary>,
  );
  expect(screen.getByText('تعذّر عرض هذه الصفحة')).toBeVisible();
  const [{ record } = {}] = await delivered(1);
  expect(record).toMatchObject({ category: 'ui_render', severity: 'fatal', error_type: 'TypeError' });
  expect(JSON.stringify(record)).not.toContain('0944111222');

  // Mended before the press, or the second attempt would throw again.
  isBroken = false;
  await userEvent.press(screen.getByRole('button', { name: 'إعادة المحاولة' }));
  expect(screen.getByText('طلباتي')).toBeVisible();
});
