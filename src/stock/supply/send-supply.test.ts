/*
 * Checks that a supply request is recorded once even when the connection fails at a bad moment. A
 * small server is played in memory: it records by id, and it can lose either the request or the
 * answer. The attempt that the device would keep lives in a variable, so one send after another
 * behaves like separate visits to the screen. Time is faked, to get past the limit for retries.
 */
import { api } from '@/core/backend/client';
import { NetworkError } from '@/core/backend/errors';
import type { SupplyReport, SupplyRequest } from '@/domain/records/stock';
import { type SupplyAttempt, type SupplyWish, sendSupply } from './send-supply';

const soap = { product_id: 'soap', qty: 5 };
const comb = { product_id: 'comb', qty: 1 };
const wish: SupplyWish = { items: [soap, comb], note: '' };
/**
 * Equal to the first wish in spite of the other order and the blank in the note.
 */
const sameWish: SupplyWish = { items: [comb, soap], note: ' ' };
const otherWish: SupplyWish = { items: [soap], note: '' };

/** What the server has recorded, and whether its answers arrive. */
let recorded: SupplyRequest[];
/**
 * With either loss the sender sees the same NetworkError; the difference is whether the server has
 * recorded anything.
 */
let line: 'good' | 'loses requests' | 'loses answers';
let canLook: boolean;
let kept: SupplyAttempt | null;

/**
 * Built from what is recorded at the time of the call, so a report taken earlier plays a screen
 * that is out of date.
 */
const report = (): SupplyReport => ({
  schema: 1,
  warehouse: 'مستودع سامر',
  low: 3,
  counts: { urgent: 0, out: 0, low: 0, held_orders: 0 },
  rows: [],
  requests: recorded.map(({ items, ...request }) => ({ ...request, items: items.length })),
});

/**
 * An id that is already known gives back its first request, which is what makes sending again
 * under the same id harmless.
 */
function record(id: string): SupplyRequest {
  const before = recorded.find((one) => one.id === id);
  if (before) return before;
  const request: SupplyRequest = {
    id,
    request_no: recorded.length + 1,
    created_at: '2025-03-02T10:00:00Z',
    status: 'open',
    urgent: 0,
    captain_name: 'سامر',
    warehouse_name: 'مستودع سامر',
    items: [],
  };
  recorded.push(request);
  return request;
}

/** Each one from a screen that has just been opened. */
const send = (wanted: SupplyWish, seen = report()) =>
  sendSupply(wanted, {
    attempts: {
      read: async () => kept,
      save: async (attempt) => {
        kept = attempt;
      },
    },
    report: seen,
    // Undefined stands for a look that failed.
    look: async () => (canLook ? report() : undefined),
  });

/**
 * Leaves an unanswered attempt in kept, which the next send has to deal with.
 */
async function lose(where: typeof line) {
  line = where;
  await expect(send(wish)).rejects.toThrow(NetworkError);
  line = 'good';
}

beforeEach(() => {
  jest.useFakeTimers();
  recorded = [];
  line = 'good';
  canLook = true;
  kept = null;
  // Recording comes before the error, so that a lost answer still leaves its request behind.
  jest.mocked(api.supplyRequest).mockImplementation(async (id) => {
    const answer = line !== 'loses requests' && record(id);
    if (!answer || line === 'loses answers') throw new NetworkError();
    return answer;
  });
});

// The second send reuses the kept id and gets #1 back. Its success clears the attempt, so the
// third is a new request.
test('the same wish from another visit is recorded once, until it was answered', async () => {
  await lose('loses answers');
  expect(await send(sameWish)).toMatchObject({ request_no: 1 });
  expect(await send(wish)).toMatchObject({ request_no: 2 });
});

test('the same wish much later waits for the captain only where the first one shows in the list', async () => {
  const older = report();
  await lose('loses answers');
  jest.advanceTimersByTime(60 * 60_000);
  // The old report doesn't show #1, so the captain can't have known of it, and the wish goes out
  // under its first id even after an hour.
  expect(await send(wish, older)).toMatchObject({ request_no: 1 });

  await lose('loses answers');
  jest.advanceTimersByTime(60 * 60_000);
  // Here the report on screen lists #2, so the captain may want the same once more and is asked.
  // Asking clears the attempt, and the next send gets #3.
  await expect(send(wish)).rejects.toThrow('سُجّل طلبك السابق #2');
  expect(await send(wish)).toMatchObject({ request_no: 3 });

  await lose('loses requests');
  jest.advanceTimersByTime(60 * 60_000);
  expect(await send(wish)).toMatchObject({ request_no: 4 });
});

test('another wish waits for a look, and for the captain where the one before was recorded', async () => {
  await lose('loses answers');
  canLook = false;
  // Without a newer report nobody knows whether #1 was recorded. The attempt is kept, so the
  // question comes up again with the next send.
  await expect(send(otherWish)).rejects.toThrow(NetworkError);
  canLook = true;
  await expect(send(otherWish)).rejects.toThrow('سُجّل طلبك السابق #1');
  expect(recorded).toHaveLength(1);
  expect(await send(otherWish)).toMatchObject({ request_no: 2 });

  await lose('loses requests');
  // The lost wish shows in no list, so the other one goes out without asking.
  expect(await send(otherWish)).toMatchObject({ request_no: 3 });
});

test('another wish waits for the answer that is still on its way, and then for the captain', async () => {
  let answer = () => {};
  jest.mocked(api.supplyRequest).mockImplementationOnce(
    (id) =>
      new Promise((resolve) => {
        answer = () => resolve(record(id));
      }),
  );
  const first = send(wish);
  // Lets the pending promises run, so that the first request has reached the server before the
  // second send begins.
  await jest.advanceTimersByTimeAsync(0);
  const second = expect(send(otherWish)).rejects.toThrow('سُجّل طلبك السابق #1');
  await jest.advanceTimersByTimeAsync(0);
  // The second send is still waiting for the first answer and has sent nothing itself.
  expect(recorded).toHaveLength(0);
  answer();
  expect(await first).toMatchObject({ request_no: 1 });
  await second;
  expect(await send(otherWish)).toMatchObject({ request_no: 2 });
});

// The older report lacks #1, but its id is remembered as answered and counts as known to the
// failed attempt. Otherwise the last send would take #1 for that attempt and stop to ask.
test('a request that was answered while another form was open is not taken for the one sent from there', async () => {
  const older = report();
  await send(wish);
  line = 'loses requests';
  await expect(send(otherWish, older)).rejects.toThrow(NetworkError);
  line = 'good';
  expect(await send(wish)).toMatchObject({ request_no: 2 });
});
