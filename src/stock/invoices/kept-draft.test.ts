/*
 * Tests what becomes of a kept draft around a sending whose answer is late or lost. `serve`
 * decides what the server has recorded and `device` stands for the storage, so each test sets both
 * and then checks what is left in `place.kept`. The first two tests open a draft through
 * `beginInvoice`; the last two send through `useSaving`, one of them after the screen is gone.
 */
import { act, renderHook } from '@testing-library/react-native';
import { api } from '@/core/backend/client';
import { NetworkError } from '@/core/backend/errors';
import type { StockInvoice, StockInvoiceDetails } from '@/domain/records/stock';
import type { StockInvoiceDraft } from '@/domain/stock/stock-invoice';
import { useSaving } from './composer/use-saving';
import { beginInvoice } from './kept-draft';

const goods = (quantities: Record<string, string>) =>
  Object.entries(quantities).map(([id, quantity]) => ({ id, name: id, quantity }));

const draft: StockInvoiceDraft = {
  id: 'ab12cd34-5678-4abc-8def-000000000000',
  reference: '',
  source: '',
  receivedOn: '2024-01-01',
  note: '',
  items: goods({ soap: '2', oil: '3' }),
};

/**
 * `sent` is what marks a draft as possibly arrived; without it `beginInvoice` asks nobody.
 */
const marked = { ...draft, sent: [{ product_id: 'soap', qty: 2 }] };

/**
 * The reference has to match the one derived from `draft.id`, since a sent draft is found in the
 * list by it.
 */
const invoice: StockInvoice = {
  id: 'recorded',
  reference: 'ذاتية-AB12CD34',
  status: 'approved',
  submitted_by_admin: false,
  warehouse_name: '',
  lines: 1,
  source: '',
  received_on: '2024-01-01',
};

/** What the server lists, and the pieces of soap and oil on it. */
function serve(rows: StockInvoice[], soap = 0, oil = 0) {
  // Goods with 0 pieces are left off, as if never recorded.
  const items = [
    { product_id: 'soap', name: '', qty: soap },
    { product_id: 'oil', name: '', qty: oil },
  ].filter(({ qty }) => qty > 0);
  const details: StockInvoiceDetails = { ...invoice, items };
  jest.mocked(api.stockInvoices).mockResolvedValue({ rows, total: rows.length });
  jest.mocked(api.stockInvoice).mockResolvedValue(details);
}

function device(kept: StockInvoiceDraft | null) {
  const place = { kept };
  return {
    place,
    read: async () => place.kept,
    // Keeps the very object it is given, so `toBe` can tell whether a draft was replaced.
    save: async (next: StockInvoiceDraft | null) => {
      place.kept = next;
    },
  };
}

const saving = {
  warehouse: 'w',
  readonly: false,
  tellLate: jest.fn(),
  recorded: () => {},
  saved: () => {},
  setBusyState: () => {},
};

test('a draft that was never sent opens without asking', async () => {
  // The list fails for both drafts, yet only the marked one notices.
  jest.mocked(api.stockInvoices).mockRejectedValue(new NetworkError());
  expect(await beginInvoice(device(draft))).toEqual({ draft });
  await expect(beginInvoice(device(marked))).rejects.toThrow('لم نعرف بعد');
});

test('a sent draft opens as it was only if it did not arrive', async () => {
  // The list loads but holds another reference, so the draft comes back unchanged, mark included.
  serve([{ ...invoice, reference: 'MAIN-1' }]);
  expect(await beginInvoice(device(marked))).toEqual({ draft: marked });

  // Of 2 soap and 3 oil the server holds 2 and 1: soap drops out and 2 oil go on in a new draft
  // with its own id and today's date.
  serve([invoice], 2, 1);
  const drafts = device(marked);
  const { draft: rest, arrived } = await beginInvoice(drafts);
  expect(arrived).toBe(true);
  expect(rest).toMatchObject({ items: goods({ oil: '2' }) });
  expect(rest.id).not.toBe(draft.id);
  expect(rest.receivedOn > '2024-01-01').toBe(true);
  expect(drafts.place.kept).toEqual(rest);

  // With all 3 oil recorded nothing is left, and a draft without goods is stored as null.
  serve([invoice], 2, 3);
  const settled = device(marked);
  expect(await beginInvoice(settled)).toMatchObject({ draft: { items: [] }, arrived });
  expect(settled.place.kept).toBeNull();
});

test('goods that wait until it is known whether the ones before arrived are kept', async () => {
  jest.mocked(api.stockInvoices).mockRejectedValue(new NetworkError());
  const drafts = device(null);
  // The mark names soap only while the draft also holds oil, so the goods differ and `send` has to
  // look first; that look fails.
  const { result } = renderHook(() => useSaving(marked, () => {}, { ...saving, drafts }));
  await act(async () => result.current.save(true));
  expect(drafts.place.kept).toBe(marked);
});

test('a success that comes after the screen was left is told, and takes no newer draft along', async () => {
  let answer = () => {};
  // Stays pending until `answer` is called, which leaves time to unmount or to keep another draft.
  jest.mocked(api.submitStockInvoice).mockImplementation(() => new Promise<void>((done) => (answer = done)));
  const drafts = device(null);
  const leaveWhileSending = async () => {
    const { result, unmount } = renderHook(() => useSaving(draft, () => {}, { ...saving, drafts }));
    await act(async () => result.current.save(true));
    unmount();
  };
  await leaveWhileSending();
  await act(async () => answer());
  expect(saving.tellLate).toHaveBeenCalledWith(`أُرسلت الفاتورة ${invoice.reference} للمراجعة.`, false);
  expect(drafts.place.kept).toBeNull();

  await leaveWhileSending();
  const more = { ...marked, items: goods({ soap: '2', oil: '9' }) };
  // Kept while the answer is on its way, so the storage no longer equals what was sent and
  // `settle` leaves it alone.
  await drafts.save(more);
  await act(async () => answer());
  expect(drafts.place.kept).toBe(more);
});
