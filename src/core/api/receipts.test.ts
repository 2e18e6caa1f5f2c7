/*
 * Runs the receipt upload against a fake backend and checks which requests leave, in which order,
 * and how the upload ends. `uploadWith` answers the announcement and the confirmation and leaves
 * the storage's answer to the test. The file reader is mocked, so the tests also decide how many
 * bytes the photo has.
 */
import { fakeBackend, json } from '@/core/backend/fake-backend';
import { files } from '@/platform/files';

jest.mock('@/platform/files', () => ({ files: { readBytes: jest.fn() } }));

/**
 * The spaces around the name let a test see that it is announced as 'a.png'. Size 3 matches the
 * three bytes the mocked reader gives.
 */
const photo = { uri: 'file:///a.png', name: ' a.png ', mimeType: 'image/png', size: 3 };

const slot = { id: 's', bucket: 'notices', path: 'c/a.png', confirmed: false };

const uploadWith = (given: Partial<typeof slot>, storage: () => Response) => {
  const { api, sent } = fakeBackend(({ path }) => {
    if (path.startsWith('/storage')) return storage();
    // The announcement gets the slot with the test's changes; the confirmation gets { id: 's' }.
    return json(path.endsWith('intent') ? { ...slot, ...given } : { id: 's' });
  });
  return { sent, upload: () => api.uploadShippingReceipt('o', photo, 'updated', 'r') };
};

const stored = () => json({ Id: 'x', Key: 'notices/c/a.png' });

// Set anew before each test, because the last one replaces the answer with four bytes.
beforeEach(() => jest.mocked(files.readBytes).mockResolvedValue(new Uint8Array([1, 2, 3])));

test('announces, uploads and confirms a photo', async () => {
  const { sent, upload } = uploadWith({}, stored);
  expect(await upload()).toEqual({ id: 's' });
  expect(sent.map(({ path }) => path)).toEqual([
    '/rest/v1/rpc/shipping_receipt_intent',
    '/storage/v1/object/notices/c/a.png',
    '/rest/v1/rpc/shipping_receipt_confirm',
  ]);
  expect(sent[0]?.body).toMatchObject({ p_request: 'r', p_name: 'a.png', p_size: 3, p_kind: 'updated' });
  expect(sent[1]?.body).toEqual(new Uint8Array([1, 2, 3]));
  expect(sent[1]?.headers.get('content-type')).toBe('image/png');
  expect(sent[1]?.headers.get('x-upsert')).toBe('false');
});

test('a repeated upload ends like the first one', async () => {
  // The 409 in the body, not the HTTP status 400, marks the file as already stored, so the upload
  // goes on to confirm.
  const again = uploadWith({}, () => json({ statusCode: '409', error: 'Duplicate', message: 'exists' }, 400));
  expect(await again.upload()).toEqual({ id: 's' });
  const confirmed = uploadWith({ confirmed: true }, stored);
  expect(await confirmed.upload()).toEqual({ id: 's' });
  // Announcement and confirmation only: a confirmed slot skips the storage.
  expect(confirmed.sent).toHaveLength(2);
});

test('a broken upload reads like every lost connection', async () => {
  const { upload } = uploadWith({}, () => {
    throw new TypeError('Failed to fetch');
  });
  await expect(upload()).rejects.toThrow('تعذّر الاتصال بالخادم');
});

test('confirms nothing that did not arrive whole', async () => {
  const refused = uploadWith({}, () => json({ statusCode: '403', message: 'not allowed' }, 400));
  await expect(refused.upload()).rejects.toThrow('not allowed');
  jest.mocked(files.readBytes).mockResolvedValue(new Uint8Array(4));
  const changed = uploadWith({}, stored);
  await expect(changed.upload()).rejects.toThrow('تغيّر حجم الصورة؛ اختر الصورة من جديد.');
  // The refused photo got as far as the storage. The changed one, four bytes against an announced
  // 3, stopped after the announcement. Neither was confirmed.
  expect(refused.sent).toHaveLength(2);
  expect(changed.sent).toHaveLength(1);
});
