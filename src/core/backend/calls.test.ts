/*
 * Checks how failures of the backend become errors, by running operations against a fake backend.
 * A table fixes the class, the text and whether the failure is reported. The tests after it cover
 * lost connections, unreadable answers, servers without a procedure, and prices that are refused
 * before a request is made.
 */
import { AccessError, ConflictError, NetworkError, RefusalError } from './errors';
import type { BackendFailure } from './failure';
import { fakeBackend, json } from './fake-backend';

/**
 * Details in this form make a conflict, but not when the code already means no access.
 */
const conflict = '{"code":"revision_changed","revision":4}';
const unreachable = 'تعذّر الاتصال بالخادم';
const failed = 'تعذّر تنفيذ العملية';

// Some rows carry two signs at once and fix which one wins: 'Fetch failed' counts as a lost
// connection despite the code OV403, and 42501 means no access despite the conflict in its
// details. The last column says whether the failure also goes to the reporter.
test.each<[string, BackendFailure, number, Error, 'expected' | 'reported']>([
  [
    'words of a lost connection',
    { message: 'Fetch failed', code: 'OV403' },
    400,
    new NetworkError(),
    'expected',
  ],
  ['no access', { message: 'denied', code: '42501', details: conflict }, 403, new AccessError(), 'expected'],
  ['an expired token', { message: 'JWT expired', code: 'PGRST303' }, 401, new AccessError(), 'expected'],
  [
    'a conflict',
    { message: '', code: 'OV409', details: conflict },
    400,
    new ConflictError('', {}),
    'expected',
  ],
  [
    'a stale record',
    { message: 'قديم', code: 'OV409', details: 'x' },
    400,
    new RefusalError('قديم', 'OV409'),
    'expected',
  ],
  [
    'a refusal without words',
    { message: '', code: 'OV403' },
    400,
    new RefusalError(failed, 'OV403'),
    'expected',
  ],
  ['a rule of the server', { message: 'لا يمكن', code: 'P0001' }, 400, new Error('لا يمكن'), 'expected'],
  ['a missing page', { message: 'nothing here', code: '404' }, 404, new Error('nothing here'), 'expected'],
  ['a fault of the server', { message: 'bad key', code: '23505' }, 409, new Error('bad key'), 'reported'],
  ['a failure without words', {}, 400, new Error(failed), 'reported'],
])('%s', async (_, failure, status, expected, fate) => {
  const { api, reported } = fakeBackend(() => json(failure, status));
  // Turns the rejection into a value to examine. If the call succeeded, its answer would fail the
  // class check below.
  const error = await api.resumeOrder('o').catch((thrown: unknown) => thrown);
  expect(error).toBeInstanceOf(expected.constructor);
  // A subclass would also pass as an `Error`, so the name is compared too.
  expect(error).toMatchObject({ name: expected.name, message: expected.message });
  // The expected error in the table has an empty detail; the real one has to be parsed from the
  // JSON text in `details`.
  if (error instanceof ConflictError) expect(error.detail).toEqual({ code: 'revision_changed', revision: 4 });
  if (error instanceof RefusalError) expect(error.code).toBe(failure.code);
  expect(reported).toHaveLength(fate === 'reported' ? 1 : 0);
});

test.each<[string, Response]>([
  ['the page of a gateway', new Response('<html>Bad gateway</html>', { status: 502 })],
  ['an empty 504', new Response('', { status: 504 })],
  ['a database that restarts', json({ code: 'PGRST002', message: 'Could not query the database' }, 503)],
  ['a gateway that waited too long', json({ message: 'The upstream server is too slow' }, 504)],
])('takes %s for a lost connection', async (_, answer) => {
  // The statuses are 502, 503 and 504, with HTML, nothing or JSON as the body, and the captain
  // reads the same text for them.
  const { api } = fakeBackend(() => answer);
  await expect(api.resumeOrder('o')).rejects.toThrow(unreachable);
});

test.each([
  ['the page of a broken server is not shown', '<html>Oops</html>', 500],
  ['an empty 404 is no success', '', 404],
  ['an empty list with a 404 is no success', '[]', 404],
])('%s', async (_, body, status) => {
  const { api } = fakeBackend(() => new Response(body, { status }));
  // The captain gets the general text, not the HTML. A 404 has to reject even when its body is
  // empty or an empty list, or the operation would seem to have worked.
  await expect(api.resumeOrder('o')).rejects.toThrow(failed);
});

describe('a server without a procedure', () => {
  // PostgREST's code for a function that it cannot find.
  const missing = { code: 'PGRST202', message: 'Could not find the function public.x' };

  test('hides the feature instead of failing', async () => {
    const { api, reported } = fakeBackend(() => json(missing, 404));
    // The two operations show the absence differently, one as null and the other as undefined.
    // Neither is reported as a failure.
    await expect(api.clubRewards()).resolves.toBeNull();
    await expect(api.stockPage({})).resolves.toBeUndefined();
    expect(reported).toEqual([]);
  });

  test('still delivers, once and without the revision', async () => {
    // Only the first procedure is missing. The path of the second ends in '/deliver_order', which
    // does not match, so it succeeds with null.
    const { api, sent } = fakeBackend(({ path }) =>
      path.endsWith('captain_deliver_order') ? json(missing, 404) : json(null),
    );
    await api.deliver('o', 3, '');
    // Comparing the whole list also shows that neither procedure is called twice.
    expect(sent.map(({ path }) => path)).toEqual([
      '/rest/v1/rpc/captain_deliver_order',
      '/rest/v1/rpc/deliver_order',
    ]);
  });

  test('does not deliver past a changed order', async () => {
    const changed = { code: 'P0001', message: 'تغيّر الطلب', details: conflict };
    const { api, sent } = fakeBackend(() => json(changed, 400));
    // The conflict is recognised by its details, although the code is P0001. Trying the second
    // procedure here would deliver without the revision check, so exactly one request may leave.
    await expect(api.deliver('o', 3, '')).rejects.toThrow(ConflictError);
    expect(sent).toHaveLength(1);
  });
});

test('refuses prices without a reason or below zero before it asks the server', async () => {
  // The backend would accept everything, so a rejection can only come from the check made before
  // the request.
  const { api, sent } = fakeBackend(() => json(null));
  const refusal = 'تحقق من الأسعار واكتب سبب التعديل';
  // The price is valid here and only the reason is blank; the next case has a reason but a price
  // of -1.
  await expect(api.prices('o', [{ item_id: 'i', unit_price: 5 }], '  ')).rejects.toThrow(refusal);
  await expect(api.prices('o', [{ item_id: 'i', unit_price: -1 }], 'x')).rejects.toThrow(refusal);
  // A reason alone is not enough: an empty list of prices is refused as well.
  await expect(api.prices('o', [], 'x')).rejects.toThrow(refusal);
  expect(sent).toEqual([]);
});
